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
import { Actions } from '@/platform/router';
import type { TransportFeeKind } from '@/services/auth/transportFee';
import type { TransportFee } from '@/services/bill/transportFee';
import { AuthApi } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';

const KINDS_OFFERED = 50;

interface Draft {
  kind?: TransportFeeKind;
  adjustmentPrice: string;
  remark: string;
}

function rowsOf(draft: Draft, costList: readonly TransportFeeKind[]) {
  const field = fieldsOf(
    () => draft,
    action((changes: Partial<Draft>) => Object.assign(draft, changes)),
  );
  return alike({ labelWidth: 80 }, [
    row('picker', {
      ...field('kind'),
      label: 'pay.adj_96',
      placeholder: 'pay.adj_78',
      isRequired: true,
      entries: costList,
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
export async function askForFee(onAdd: (fee: TransportFee) => void): Promise<void> {
  const scene = Actions.stack.at(-1)?.id;
  const kinds = await AuthApi.getTransportFeeService().getCombox.byKey({ SkipCount: 0, MaxResultCount: KINDS_OFFERED });
  if (scene !== Actions.stack.at(-1)?.id) return;

  const draft = observable<Draft>({ kind: undefined, adjustmentPrice: '', remark: '' }, {}, { deep: false });
  let form: FormHandle | null = null;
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
        array={rowsOf(draft, kinds?.items ?? [])}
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
