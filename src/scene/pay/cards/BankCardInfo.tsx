import { action, observable, observableRef } from 'mobx';
import { Text, View } from 'react-native';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { BaseScreen } from '@/components/BaseScreen';
import { demand } from '@/components/form/demand';
import { FormPage } from '@/components/form/FormPage';
import { alike, row } from '@/components/form/row';
import { IconButton } from '@/components/form/rows/IconButton';
import { HelpCenterEnum } from '@/config/enums/agreements';
import { PayImages } from '@/config/pictures/images';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions, type SceneKey } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { LoginStore } from '@/stores/account/LoginStore';
import { wideButton } from '../formParts';
import { bankWithCode, type Bank } from './banks';
import { binding, fieldsOfCard, type PersonalCard } from './binding';

interface BankCardInfoProps {
  /** With `bankCode` its bank is chosen already. */
  param: PersonalCard & { bankCode?: string; bankName?: string; screen?: SceneKey };
}

declare module '@/platform/router' {
  interface SceneProps {
    BankCardInfo: BankCardInfoProps;
  }
}

const explainPhone = () => Toast.info(text('appLogisticsHint:toast.pleasecontactthebankcustomer'), 5);

const Agreement = () => (
  <View style={styles.agreement}>
    <Text style={styles.words}>{text('pay.ban_72')}</Text>
    <OnceTouch
      style={styles.link}
      onPress={() => Actions.open('ComAgreement', { TypeId: HelpCenterEnum.BankAgreement })}
    >
      <Text style={[styles.words, styles.name]}>《{text('pay.ban_77')}》</Text>
    </OnceTouch>
  </View>
);

/** Completes a person's card with its bank and the phone that the bank knows, and binds it. */
export class BankCardInfo extends BaseScreen<BankCardInfoProps> {
  protected override readonly takesBackKey = true;

  @observableRef private accessor picked: Bank | undefined;
  @observable private accessor phone = LoginStore.userInfo.accountName ?? '';

  private get bank(): Bank | undefined {
    return this.picked ?? bankWithCode(this.props.param.bankCode);
  }

  override onBack = () => this.showModal({ content: text('pay.ban_46'), onSubmit: this.close });

  private submit = () => {
    const { param } = this.props;
    const { bank, phone } = this;
    if (!demand(!!bank, 'appLogisticsHint:toast.pleaseselectthecardtype') || !bank || !Regular.phone(phone)) return;
    const bankName = this.picked?.name ?? param.bankName ?? bank.name;
    return binding({ ...fieldsOfCard(param), phoneNumber: phone, bankName, bankCode: bank.BankNo }, param.screen);
  };

  private readonly rows = [
    ...alike({ labelWidth: 80 }, [
      row('comPicker', {
        label: 'pay.ban_163',
        placeholder: 'pay.ban_166',
        value: () => this.bank?.name,
        onPress: () => Actions.open('BankListSelect', { listener: action((bank: Bank) => void (this.picked = bank)) }),
      }),
      row('input', {
        serverName: 'phoneNumber',
        label: 'pay.ban_191',
        placeholder: 'pay.ban_194',
        maxLength: 11,
        keyboardType: 'numeric',
        regular: Regular.num,
        value: () => this.phone,
        onChange: action((phone: string) => (this.phone = phone)),
        endView: () => <IconButton label={text('pay.ban_explain')} icon={PayImages.explain} onPress={explainPhone} />,
      }),
    ]),
    row('custom', { render: () => <Agreement /> }),
    row('buttonGroup', { buttons: [{ ...wideButton, text: 'pay.ban_154_1', submit: this.submit }] }),
  ];

  override renderView() {
    return <FormPage title={text('pay.ban_55_2')} navigation={{ onBack: this.onBack }} rows={this.rows} />;
  }
}

const styles = StylesUtil.create({
  agreement: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  link: { height: 44, justifyContent: 'center' },
  words: { fontSize: 14, color: Colors.faintText },
  name: { color: Colors.theme },
});
