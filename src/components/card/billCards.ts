import { AuditStatusEnum } from '@/config/enums/bankCards';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { text } from '@/i18n/TranslateFactory';
import type { ReceivedMoney } from '@/services/bill/settlement';
import { getImageUrl, ImageFileType } from '@/services/files';
import type { BalanceEntry, BankCard } from '@/services/payCenter/wallet';
import { BillPriceUtil } from './BillPriceUtil';
import { cloneAndAdd, getSendInfoData, infoRows, join, type Absent, type InfoRow } from './cardFields';

/** A card number with its middle hidden. */
export const replacepos = (cardNumber: string | Absent): string =>
  cardNumber ? cardNumber.slice(0, 4) + '*'.repeat(Math.max(0, cardNumber.length - 10)) + cardNumber.slice(-4) : '';

export function handleBankListCardCardData(card: BankCard | Absent) {
  if (!card) return undefined;
  const { id, bankName, pubCardType, bankCardType_Text } = card;
  return {
    id,
    bankName,
    pubCardType,
    bankIcon: getImageUrl(ImageFileType.Bank, card.bankIcon ?? ''),
    bankCardNumber: replacepos(card.cardNumber),
    bankAccount: card.pubCardType_Text,
    bankDescribe: bankCardType_Text === text('components.car_755') ? '' : bankCardType_Text,
    isNormal: card.auditStatus === AuditStatusEnum.Audited,
  };
}

/** The payment behind a movement of the balance. */
export function handleOrderinfo(entry: Partial<BalanceEntry> | Absent): InfoRow[] {
  if (!entry) return [];
  return getSendInfoData(
    infoRows([
      ['components.car_787', entry.id && entry.outTradeNo],
      ['components.car_788', entry.payerName],
      ['components.car_789', entry.transactionStatus_Text],
      ['components.car_790', entry.createTime && entry.createTime_str],
    ]),
  );
}

export const handleBillAddressCardCardData = (bill: ReceivedMoney | Absent) =>
  bill
    ? cloneAndAdd(bill, {
        codeNum: text(bill.PayStatus === 2 ? 'components.car_800' : 'components.car_800_1'),
        number: bill.settleAccountNo,
        provideAddress: bill.receivingCompanyName,
        returnTime: bill.receiptTime,
        weight: bill.truck_NetWeight,
        price: join(FormatDecimal.formatMoneyNumber(bill.transportPrice), bill.transportPriceType_Text),
      })
    : undefined;

/** The amounts of a bill: what one settlement brings in, or what is still to come. */
export function handleBillPriceCardCardData(bill: ReceivedMoney | Absent, current = false) {
  if (!bill) return undefined;
  const { toFloat } = BillPriceUtil;
  const asked = { ...bill, settleMoney: current ? bill.currentPayMoney : bill.nonPayMoney };
  const price = BillPriceUtil.toPrice(asked);
  return {
    price,
    color: BillPriceUtil.toPriceColor(price, asked),
    payName: BillPriceUtil.toPayName(price, asked),
    nonSettleMoney: toFloat(bill.nonPayMoney),
    realPaymen: toFloat(bill.realFee),
    alreadySettleMoney: toFloat(bill.beforAdjustmentMoney),
    carrierAlreadyPayMoney: toFloat(bill.alreadyPayMoney),
    payWayName: bill.payWayName,
    payWayStr: bill.payWay_Text,
  };
}

/** Who drove, with which vehicle, and what was changed afterwards. */
export function handleBillRemarksCardCardData(bill: ReceivedMoney | Absent) {
  if (!bill) return undefined;
  const { driverName, plateNumber, isAdjustment, beforAdjustmentMoney, adjustmentRemark } = bill;
  return {
    carrierRemark: join(
      driverName && `${driverName}·`,
      plateNumber && `${plateNumber.slice(0, 2)}·${plateNumber.slice(2)}; `,
      isAdjustment
        ? text('components.car_856') + BillPriceUtil.toFloat(beforAdjustmentMoney) + text('components.cre_9_1')
        : '',
      adjustmentRemark && `，${adjustmentRemark}`,
    ),
  };
}
