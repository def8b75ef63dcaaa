import { action, observable } from 'mobx';
import { StyleSheet } from 'react-native';
import { CommonRow } from '@/components/form/CommonRow';
import { alike, fieldsOf, row } from '@/components/form/row';
import type { FormHandle } from '@/components/form/RowDescriptor';
import { ModalEnum } from '@/components/modal/ModalConfig';
import { Modals } from '@/components/modal/Modals';
import { TransportFeeTypeEnum } from '@/config/enums/fees';
import { isValueOf } from '@/config/enums/isValueOf';
import { figure } from '@/config/money/decimal';
import { Regular } from '@/config/rules/Regular';
import { text } from '@/i18n/TranslateFactory';
import { now, writeTime } from '@/platform/chinaTime';
import type { TransportFeeKind } from '@/services/auth/transportFee';
import type { TransportFee } from '@/services/bill/transportFee';
import { AuthApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';

const KINDS_OFFERED = 50;

interface Draft {
  costList: readonly TransportFeeKind[];
  kind?: TransportFeeKind;
  adjustmentPrice: string;
  remark: string;
}

function rowsOf(draft: Draft, write: (changes: Partial<Draft>) => void) {
  const field = fieldsOf(() => draft, write);
  return alike({ labelWidth: 80 }, [
    row('picker', {
      ...field('kind'),
      label: 'pay.adj_96',
      placeholder: 'pay.adj_78',
      isRequired: true,
      entries: () => draft.costList,
      emptyShow: 'appLogisticsHint:toast.nodata',
    }),
    row('input', { label: 'pay.adj_100', placeholder: () => '', editable: false, value: () => draft.kind?.type_Text }),
    row('input', {
      ...field('adjustmentPrice'),
      label: 'pay.adj_104',
      placeholder: 'pay.adj_98',
      unit: 'pay.ban_52_1',
      isRequired: true,
      keyboardType: 'numeric',
      maxLength: 7,
      regular: Regular.oneDecimalPlace,
    }),
    row('input', { ...field('remark'), label: 'pay.pay_112', placeholder: 'pay.adj_111', maxLength: 200 }),
  ]);
}

function feeOf(kind: TransportFeeKind, { adjustmentPrice, remark }: Draft): TransportFee {
  const { personName, accountName } = LoginStore.userInfo;
  return {
    transportFeeId: kind.id,
    name: kind.name,
    m_Type: isValueOf(TransportFeeTypeEnum, kind.type) ? kind.type : TransportFeeTypeEnum.None,
    m_Type_Text: kind.type_Text,
    fee: figure(adjustmentPrice),
    remark,
    createTime: writeTime(now(), 'YYYY-MM-DD HH:mm:ss'),
    operInfo: [personName, accountName].filter(Boolean).join(' '),
  };
}

/** Asks in a dialog for a fee to add. It stays until what was entered is complete. */
export function askForFee(onAdd: (fee: TransportFee) => void): void {
  const draft = observable<Draft>(
    { costList: [], kind: undefined, adjustmentPrice: '', remark: '' },
    {},
    { deep: false },
  );
  const write = action((changes: Partial<Draft>) => void Object.assign(draft, changes));
  let form: FormHandle | null = null;

  AuthApi.getTransportFeeService()
    .getCombox.byKey({ SkipCount: 0, MaxResultCount: KINDS_OFFERED })
    .then(
      (page) => write({ costList: page?.items ?? [] }),
      () => {},
    );

  const modal = Modals.show({
    type: ModalEnum.Confirm,
    title: text('pay.adj_32'),
    height: 300,
    width: 340,
    btnAutoHide: false,
    blankBackPress: false,
    content: (
      <CommonRow
        ref={(shown: FormHandle | null) => void (form = shown)}
        array={rowsOf(draft, write)}
        containerStyle={styles.form}
      />
    ),
    onCancel: () => modal.hide(),
    onSubmit: () => {
      if (!form?.checkParam() || !draft.kind) return;
      onAdd(feeOf(draft.kind, draft));
      modal.hide();
    },
  });
}

const styles = StyleSheet.create({ form: { alignSelf: 'stretch' } });
