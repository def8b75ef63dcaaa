import { observer } from 'mobx-react';
import { Text } from 'react-native';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import type { PayWay } from '@/config/money/payWays';
import { paymentReminder } from '@/config/money/unitTexts';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { PayForm } from '@/stores/settlement/PayForm';
import { PayUtil } from '@/stores/settlement/PayUtil';
import { SettlementPayStore } from '@/stores/settlement/SettlementPayStore';
import { row } from '../form/row';
import type { LineSpec, PickerSpec, RowSpecs } from '../form/RowSpec';
import { ModalEnum } from '../modal/ModalConfig';
import { Modals } from '../modal/Modals';
import { Tick } from '../Tick';

/* The rows of a `PayForm`. Each shows while its pay way asks for it; a form gives it other words where it has its own. */

type Own<Kind extends keyof RowSpecs> = Partial<RowSpecs[Kind]>;

export const payWayRow = (
  form: PayForm,
  { onChange, ...own }: LineSpec & Pick<PickerSpec<PayWay>, 'entries' | 'onChange'>,
) =>
  row<PayWay>('picker', {
    name: 'payWay',
    serverName: 'payWay',
    label: 'stores.inv_59',
    placeholder: 'stores.inv_62',
    isRequired: true,
    text: PayUtil.getPayWayText,
    value: () => form.payWay,
    onChange: (payWay, index) => {
      const isOther = payWay !== form.payWay;
      form.choosePayWay(payWay);
      if (isOther) onChange?.(payWay, index);
    },
    ...own,
  });

/** The kinds are fetched when they are first wanted, and again if that has failed. */
async function choosePayType(form: PayForm) {
  const isStillThere = Actions.noteScene();
  if (SettlementPayStore.payTypeList.length === 0 && !(await SettlementPayStore.getPayType())) return;
  const types = SettlementPayStore.payTypeList;
  if (!isStillThere()) return;
  if (types.length === 0) return void Toast.fail(text('components.pic_75'));
  Modals.show({
    type: ModalEnum.PayMethod,
    modalData: types.map(({ label }) => label),
    selectIndex: types.findIndex(({ value }) => value === form.offline.payType?.value),
    onSubmit: (_, index) => form.setOffline({ payType: types[Number(index)] }),
  });
}

export const payTypeRow = (form: PayForm, own?: Own<'comPicker'>) =>
  row('comPicker', {
    name: 'payMode',
    serverName: 'payWayCode',
    label: 'stores.inv_72',
    placeholder: 'stores.inv_75',
    isRequired: true,
    isShown: () => form.isOffline,
    value: () => form.offline.payType?.label,
    onPress: () => choosePayType(form),
    ...own,
  });

export const payDateRow = (form: PayForm, own?: Own<'comTime'>) =>
  row('comTime', {
    name: 'payDate',
    serverName: 'payDate',
    label: 'stores.inv_85',
    placeholder: 'stores.inv_88',
    isRequired: true,
    isShown: () => form.isOffline,
    timeType: 's',
    format: 'YY-MM-DD HH:mm:SS',
    startTime: [1980],
    length: 50,
    value: () => form.offline.payDate,
    onChange: (payDate) => form.setOffline({ payDate }),
    ...own,
  });

export const financeNumberRow = (form: PayForm, own?: Own<'input'>) =>
  row('input', {
    name: 'bankTradeNo',
    serverName: 'bankTradeNo',
    label: 'stores.inv_97',
    placeholder: 'stores.inv_100',
    isRequired: true,
    isShown: () => form.isOffline,
    keyboardType: 'numeric',
    // Its hint is longer than a line.
    multiline: true,
    maxLength: 100,
    value: () => form.offline.bankTradeNo,
    onChange: (bankTradeNo) => form.setOffline({ bankTradeNo }),
    ...own,
  });

/** Shown whatever the pay way. */
export const payRemarkRow = (form: PayForm, own?: Own<'input'>) =>
  row('input', {
    name: 'remark',
    serverName: 'remark',
    label: 'stores.inv_111',
    placeholder: 'stores.inv_114',
    maxLength: 50,
    multiline: true,
    hasLines: true,
    isChineseInput: true,
    value: () => form.remark,
    onChange: (remark) => form.setRemark(remark),
    ...own,
  });

export const receivingAccountRow = (form: PayForm, own?: Own<'comPicker'>) =>
  row('comPicker', {
    name: 'collectionAccount',
    serverName: 'realReceiverId',
    label: 'stores.sup_137',
    placeholder: 'stores.sup_138',
    isRequired: true,
    isShown: () => !form.isOffline,
    numberOfLines: 2,
    value: () => form.account && PayUtil.getPayDataShowLabel(form.account).showLabel,
    onPress: () => form.chooseAccount(),
    ...own,
  });

/** The box with which an advance asks the platform to pay. */
export const platformPayRow = (form: PayForm, label: TextKey) =>
  row('custom', {
    isShown: () => form.offersPlatformPay,
    initValue: () => form.isPlatformPaymentAgent,
    render: () => <PaymentOnBehalf form={form} label={label} />,
  });

/** What the chosen account has received this month. */
export const proceedsRow = (form: PayForm) =>
  row('custom', {
    isShown: () => form.proceeds,
    render: () => <Proceeds proceeds={form.proceeds} />,
  });

export const Proceeds = ({ proceeds }: Pick<PayForm, 'proceeds'>) => (
  <Text style={styles.note}>{paymentReminder(proceeds)}</Text>
);

const PaymentOnBehalf = observer(function PaymentOnBehalf({ form, label }: { form: PayForm; label: TextKey }) {
  return (
    <Tick
      label={text(label)}
      isTicked={form.isPlatformPaymentAgent}
      style={styles.box}
      onPress={() => form.setPlatformPay(!form.isPlatformPaymentAgent)}
    />
  );
});

const styles = StylesUtil.create({
  box: {
    flexDirection: 'row-reverse',
    justifyContent: 'space-between',
    minHeight: 50,
    marginTop: 10,
    borderRadius: 8,
    paddingHorizontal: 12,
    backgroundColor: Colors.card,
  },
  note: { paddingHorizontal: 12, paddingVertical: 8, fontSize: 12, color: Colors.faintText, textAlign: 'right' },
});
