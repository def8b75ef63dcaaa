import { BusinessRoleEnum, SettleAccountPayWayEnum, SettleTypeEnum } from '@/config/enums/settlement';
import { type PayWay, payWays } from '@/config/money/payWays';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { text } from '@/i18n/TranslateFactory';
import type { ReceivingAccount } from '@/services/bill/settlement';
import { BillReview } from '@/services/facades';
import { LoginStore } from '../account/LoginStore';
import { JurisdictionNode } from '../pay/channels';
import { PayNodeStore } from '../pay/PayNodeStore';

const PLATFORM_ORG_CODE = 'O1E000';

/** The driver who is paid, and the organisation under which his waybill runs. */
export interface Payee {
  readonly driverId?: string;
  readonly belong?: string;
}

function typeOf({ isDriverCaptainWallet, isBelongtoDriver, cardType_Text }: ReceivingAccount): string {
  if (isDriverCaptainWallet) return text('pay.get_72');
  const type = isBelongtoDriver ? text('pay.get_78') : cardType_Text;
  return type ? `(${type})` : '';
}

/** What the payment forms ask about a pay way. */
export const PayUtil = {
  getPayWayText: (way: PayWay): string => text(payWays[way].text),

  /** The ways to pay an advance that the operator offers, without those that the wallet channel is known to lack. */
  getPrePayTypes: (): PayWay[] =>
    ServerConfigStore.preMethod.filter((way) => {
      const { prePaySwitch } = payWays[way];
      return !prePaySwitch || PayNodeStore.mayHave(prePaySwitch);
    }),

  isForceRepresentativePay(way: PayWay | undefined): boolean {
    const platformPays = way && payWays[way].platformPays;
    return platformPays === 'always' || (platformPays === 'withoutFuelCard' && !ServerConfigStore.oilCard);
  },

  /** Whether the form of an advance offers to have the platform pay. */
  isShowPlatHelpPay: (way: PayWay | undefined): boolean =>
    way !== SettleAccountPayWayEnum.Balance ||
    BusinessSettingStore.storeObj.isShowPlatHelpPay ||
    !PayNodeStore.getNodeJurisdiction(JurisdictionNode.SupportPlatHelpPay),

  /** The account spends the platform's own money. */
  isPlatformSharing: (): boolean =>
    LoginStore.userInfo.orgCode === PLATFORM_ORG_CODE || !!LoginStore.userInfo.isAgentCarrier,

  /** Where a driver can be paid in this way. */
  async getReceivingAccounts(payWay: PayWay, { driverId, belong }: Payee, name = ''): Promise<ReceivingAccount[]> {
    const answer = await BillReview.getSettleAccountService().getPayData.byKey({
      PayWay: payWay,
      ReceiverId: driverId ?? undefined,
      ReceiverName: name,
      ReceiverBusinessRole: BusinessRoleEnum.Driver,
      SettleAccountType: SettleTypeEnum.DriverSettle,
      IsUseReceiverName: true,
      Belong: belong ?? undefined,
      IsOnlyDriverCaptionData: false,
    });
    return answer?.receiveList ?? [];
  },

  /** Nothing where he has no default account. */
  async getDefaultPayData(payWay: PayWay | undefined, payee: Payee): Promise<ReceivingAccount | undefined> {
    if (!payWay || !payee.driverId) return undefined;
    const accounts = await PayUtil.getReceivingAccounts(payWay, payee);
    return accounts.find((account) => account.isDefaultReceiver);
  },

  /** What an account is called, whole and in pieces. */
  getPayDataShowLabel(account: ReceivingAccount) {
    const showNamePhone = [account.phone, account.companyName].filter(Boolean).join('/');
    const showType = typeOf(account);
    const showCardNumber = account.cardNumber ? ` | ${account.cardNumber}` : '';
    return { showNamePhone, showType, showLabel: showNamePhone + showType + showCardNumber };
  },
};
