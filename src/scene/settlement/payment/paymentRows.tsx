import { infoRows, join } from '@/components/card/cardFields';
import { InfoRows } from '@/components/card/InfoRows';
import { gapRow, yesNoRow } from '@/components/form/commonRows';
import { alike, fieldsOf, row } from '@/components/form/row';
import { TabSelector } from '@/components/modal/TabSelector';
import {
  financeNumberRow,
  payDateRow,
  payRemarkRow,
  payTypeRow,
  payWayRow,
  receivingAccountRow,
} from '@/components/payment/payRows';
import { SettleAccountPayWayEnum } from '@/config/enums/settlement';
import { givenInYuan } from '@/config/money/amounts';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { Regular } from '@/config/rules/Regular';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import type { PayForm } from '@/stores/settlement/PayForm';
import { Block, ExpandDetails } from '../freight/ExpandDetails';
import { serviceFeeText, waybillLines } from '../freight/waybillLines';
import { type AdjustmentPayStore, offersMode } from './AdjustmentPayStore';
import type { BankTransfer } from './paymentBody';

const { Balance, Bankcard, Oilcard } = SettleAccountPayWayEnum;

function serviceFeeMode(store: AdjustmentPayStore) {
  const modes = [true, false].map((withFee) => ({
    withFee,
    label: serviceFeeText(withFee),
    type: offersMode(withFee) ? undefined : [],
  }));
  return (
    <ExpandDetails title={text('pay.adj_54')} showText={serviceFeeText(store.withServiceFee)}>
      <TabSelector
        items={modes}
        selectIndex={modes.findIndex(({ withFee }) => withFee === store.withServiceFee)}
        changeTab={({ withFee }) => store.checkTaxMode(withFee)}
      />
    </ExpandDetails>
  );
}

function details({ itemData, settleAccountMoney, figures }: AdjustmentPayStore) {
  const amounts = infoRows([
    ['pay.adj_98_1', givenInYuan(itemData.realFee)],
    ['pay.adj_102', givenInYuan(itemData.alreadySettleMoney)],
    ['pay.adj_106', givenInYuan(itemData.nonSettleMoney)],
    ['pay.ban_121', !!settleAccountMoney?.isOpen && givenInYuan(figures.smallChange)],
    ['pay.rec_41', givenInYuan(figures.taxFee)],
    ['pay.adj_277', givenInYuan(figures.mFee)],
  ]);
  return (
    <Block>
      <InfoRows rows={[...waybillLines(itemData), ...amounts]} />
    </Block>
  );
}

const paymentAccount = ({ form, oilData }: AdjustmentPayStore) =>
  form.payWay === Balance
    ? text('stores.adj_127')
    : join(oilData?.agentName, text('stores.adj_127_1'), '：', oilData?.cardNum);

function receivingAccountName({ account, payWay }: PayForm) {
  if (!account) return '';
  if (payWay === Bankcard) return account.cardNumber;
  return join(account.phone, '  ', account.holderName, account.isBelongtoDriver ? text('stores.acc_182') : '');
}

function transferRows(store: AdjustmentPayStore) {
  const field = fieldsOf(() => store.transfer, store.setTransfer);
  const name = (key: keyof BankTransfer, label: TextKey, placeholder: TextKey) =>
    row('input', { ...field(key), label, placeholder, maxLength: 50, multiline: true });
  const number = (key: keyof BankTransfer, label: TextKey, placeholder: TextKey) =>
    row('input', {
      ...field(key),
      label,
      placeholder,
      maxLength: 30,
      keyboardType: 'numeric',
      submitReg: Regular.checkInt,
      submitTip: 'adjustment.stoa170',
    });
  return alike({ isShown: () => store.form.isBankTransfer }, [
    name('payerName', 'adjustment.stoa137', 'adjustment.stoa140'),
    name('payerBankName', 'adjustment.stoa149', 'adjustment.stoa152'),
    number('payerBankCardNo', 'adjustment.stoa161', 'adjustment.stoa164'),
    name('receiverName', 'adjustment.stoa175', 'adjustment.stoa178'),
    name('receiverBankName', 'adjustment.stoa187', 'adjustment.stoa190'),
    number('receiverBankCardNo', 'adjustment.stoa199', 'adjustment.stoa202'),
  ]);
}

export function paymentRows(store: AdjustmentPayStore) {
  const { form } = store;
  const gap = gapRow();
  const isToWallet = () => form.payWay === Balance;
  return alike({ labelWidth: 120 }, [
    row('custom', { render: () => serviceFeeMode(store) }),
    gap,
    row('custom', { render: () => details(store) }),
    gap,
    row('input', {
      name: 'paymentPrice',
      label: 'adjustment.stoa33',
      placeholder: 'adjustment.stoa36',
      unit: 'adjustment.stoa57',
      keyboardType: 'numeric',
      regular: FormatDecimal.moneyNumber,
      value: () => store.amount,
      onChange: store.setAmount,
    }),
    gap,
    row('createGoodsHeader', { label: 'adjustment.stoa52' }),
    payWayRow(form, {
      label: 'adjustment.stoa56',
      placeholder: 'adjustment.stoa59',
      entries: () => store.paymentMethod,
      onChange: (way) => way === Oilcard && store.getOilData(),
    }),
    row('input', {
      label: 'adjustment.stoa66',
      editable: false,
      multiline: true,
      isShown: () => isToWallet() || form.payWay === Oilcard,
      value: () => paymentAccount(store),
    }),
    receivingAccountRow(form, {
      label: () => text(isToWallet() ? 'adjustment.stoa78_1' : 'adjustment.stoa89'),
      placeholder: () => text(isToWallet() ? 'adjustment.stoa81' : 'adjustment.stoa92'),
      isShown: () => form.payWay && !form.isOffline,
      value: () => receivingAccountName(form),
    }),
    payTypeRow(form, { label: 'adjustment.stoa100', placeholder: 'adjustment.stoa103' }),
    payDateRow(form, { label: 'adjustment.stoa111', placeholder: 'adjustment.stoa114', format: 'YY/MM/DD HH:mm:SS' }),
    financeNumberRow(form, { label: 'adjustment.stoa125', placeholder: 'adjustment.stoa128' }),
    ...transferRows(store),
    payRemarkRow(form, { label: 'adjustment.stoa213', placeholder: 'adjustment.stoa216' }),
    yesNoRow({
      label: 'adjustment.stoa225',
      placeholder: 'adjustment.stoa228',
      isRequired: true,
      isShown: () => !form.isOffline,
      editable: () => !form.isPlatformPayForced,
      value: () => form.isPlatformPaymentAgent,
      onChange: (isWanted) => form.setPlatformPay(isWanted),
    }),
  ]);
}
