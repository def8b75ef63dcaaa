import { action, type IObservableValue } from 'mobx';
import { observer } from 'mobx-react';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { ask, titled } from '@/components/buttons/ask';
import { demand } from '@/components/form/demand';
import { Tick } from '@/components/Tick';
import { AgreementTemplateTypeEnums } from '@/config/enums/agreements';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';

interface ContractModalProps {
  derverCount: number;
  /** The owner's, so that a tick outlasts the dialog. */
  isTicked: IObservableValue<boolean>;
}

const openContract = () =>
  Actions.open('ComAgreement', { TypeId: AgreementTemplateTypeEnums.CarrierTransferOrderAgreement, agreenMent: true });

const ContractModal = observer(({ derverCount, isTicked }: ContractModalProps) => (
  <>
    <Text style={styles.question}>
      {`${text('manage.con_38')}${derverCount}${text('manage.con_38_1')}，${text('manage.con_38_2')}！`}
    </Text>
    <View style={styles.line}>
      <Tick
        isTicked={isTicked.get()}
        label={text('manage.con_53')}
        style={styles.box}
        onPress={action(() => isTicked.set(!isTicked.get()))}
      />
      <OnceTouch role="link" style={styles.touch} onPress={openContract}>
        <Text style={styles.link}>{text('manage.con_53_1')}</Text>
      </OnceTouch>
    </View>
  </>
));

/** Whether the carrier agrees to the contract of carriage. The dialog waits in its scene while the contract is read. */
export const askConsent = (props: ContractModalProps) =>
  ask({
    ...titled('manage.con_37', <ContractModal {...props} />),
    cancelText: text('manage.car_455'),
    submitText: text('manage.con_69'),
    checkParam: () => demand(props.isTicked.get(), 'appLogisticsHint:toast.pleaseagreetothecontractfirst', 'plain'),
  });

const styles = StylesUtil.create({
  question: { fontSize: 15, lineHeight: 22, color: Colors.text },
  line: { flexDirection: 'row', marginTop: 4 },
  touch: { justifyContent: 'center' },
  box: { paddingLeft: 12, paddingRight: 2 },
  link: { paddingRight: 12, fontSize: 15, color: Colors.theme },
});
