import { action, observable } from 'mobx';
import { StyleSheet } from 'react-native';
import { ask } from '@/components/buttons/ask';
import { CommonRow } from '@/components/form/CommonRow';
import { shownRow } from '@/components/form/commonRows';
import { alike, fieldsOf, row } from '@/components/form/row';
import type { FormHandle } from '@/components/form/RowDescriptor';
import { TransportFeeTypeEnum } from '@/config/enums/fees';
import { isValueOf } from '@/config/enums/isValueOf';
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
    shownRow('pay.adj_100', () => draft.kind?.type_Text),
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
    fee: adjustmentPrice,
    remark,
    createTime: writeTime(now(), 'YYYY-MM-DD HH:mm:ss'),
    operInfo: [personName, accountName].filter(Boolean).join(' '),
  };
}

/** Asks in a dialog for a fee to add. It stays until what was entered is complete. */
export async function askForFee(onAdd: (fee: TransportFee) => void): Promise<void> {
  const isStillThere = Actions.noteScene();
  const kinds = await AuthApi.getTransportFeeService().getCombox.byKey({ SkipCount: 0, MaxResultCount: KINDS_OFFERED });
  if (!isStillThere()) return;

  const draft = observable<Draft>({ kind: undefined, adjustmentPrice: '', remark: '' }, {}, { deep: false });
  let form: FormHandle | null = null;
  const isComplete = await ask({
    title: text('pay.adj_32'),
    height: 300,
    width: 340,
    blankBackPress: false,
    content: (
      <CommonRow
        ref={(shown: FormHandle | null) => void (form = shown)}
        array={rowsOf(draft, kinds?.items ?? [])}
        containerStyle={styles.form}
      />
    ),
    checkParam: () => !!form?.checkParam(),
  });
  if (isComplete && draft.kind) onAdd(feeOf(draft.kind, draft));
}

const styles = StyleSheet.create({ form: { alignSelf: 'stretch' } });
