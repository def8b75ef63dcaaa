import { SettleAccountPayWayEnum, SettleTypeEnum } from '@/config/enums/settlement';
import type { SettlementPayment } from '@/services/bill/settlement';
import type { AdjustmentPayStore } from './AdjustmentPayStore';

/** The two accounts of a transfer that was made at a bank. */
export const noTransfer = {
  payerName: '',
  payerBankName: '',
  payerBankCardNo: '',
  receiverName: '',
  receiverBankName: '',
  receiverBankCardNo: '',
};
export type BankTransfer = typeof noTransfer;

/** No part of a freight goes to a fleet captain from here. */
const noCaptain = { teamReceiverId: '', teamReceiverName: '', driverCaptainMoney: 0 };

/** The payment as it shows, but for the password. */
export function paymentBody(store: AdjustmentPayStore): SettlementPayment {
  const { form, itemData, taxRate } = store;
  const { account, offline, remark } = form;
  const { settled, paid, smallChange, taxFee } = store.figures;
  return {
    settleInfo: {
      settleAccountType: SettleTypeEnum.DriverSettle,
      settleMoney: settled,
      smallChangeMoney: smallChange,
      list: [
        {
          feeId: itemData.feeId,
          orgSettleMoney: settled,
          settleMoney: paid,
          taxRate,
          taxMoney: taxFee,
          smallChangeMoney: smallChange,
          realReceiverId: '',
          realReceiverName: '',
        },
      ],
      payWay: form.payWay ?? SettleAccountPayWayEnum.None,
      remark,
      isContainTax: store.withServiceFee,
      realReceiverName: '',
      ...noCaptain,
    },
    payInfo: {
      payCardId: '',
      jsId: '',
      remark,
      payWayCode: offline.payType?.value ?? '',
      payWayCode_Text: offline.payType?.label ?? '',
      ...(form.isBankTransfer ? store.transfer : noTransfer),
      payMoney: 0,
      payDate: offline.payDate,
      bankTradeNo: offline.bankTradeNo,
      isNeedPlatformHelpPay: form.isPlatformPaymentAgent,
      reveiverCardId: account?.bankId ?? '',
      realReceiverId: account?.receiverId ?? '',
      realReceiverName: account?.holderName ?? '',
      realReceiverPhone: account?.phone ?? '',
      teamReveiverCardId: '',
      ...noCaptain,
      isUseBalancePay: false,
    },
    isBatchPay: false,
    isHeXiao: form.isWriteOff,
  };
}
