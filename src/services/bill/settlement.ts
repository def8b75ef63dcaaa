/*
 * Covers the payment of freights: the rows that wait for it, the accounts that can receive it, the
 * body that settles and pays, and the money received afterwards. `getWaitPayConsignmentList` gives
 * the rows and `getPayData` the accounts, and `saveAndPay` then takes the settlement and the
 * payment together in one body. Corrections to a freight go through a second client, which sends
 * changed price terms and extra fees at once. `feeId` is the key that recurs in rows, settlement
 * entries and adjustments.
 */
import type { CardTypeEnum } from '@/config/enums/bankCards';
import type { FlowAuthStatusEnum } from '@/config/enums/documents';
import type { FeeRateTypeEnum, ManagerFeeTypeEnum } from '@/config/enums/fees';
import type {
  BalanceTypeEnum,
  PayStatusEnum,
  SettlAccontStatusEnum,
  SettleAccountPayWayEnum,
  SettleTypeEnum,
  StatementSettlementStatusEnum,
  StepWeightTypeEnum,
} from '@/config/enums/settlement';
import { client, get, post } from '@/network/operation';
import type { LossChecks } from '../auth/goods';
import type { Page } from '../page';
import type { GoodsUnit, PriceUnit, RouteEnds, TaxTerms } from './order';
import type { TransportFee } from './transportFee';

/** A waybill's freight, as it is adjusted and paid. Weights are in tons, money is in yuan. */
export interface SettlementRow extends RouteEnds, GoodsUnit, PriceUnit, TaxTerms, LossChecks {
  consignmentId: string;
  /**
   * Always present, like `consignmentId`. Settlements and adjustments name a freight by this id,
   * not by the waybill's.
   */
  feeId: string;
  /** The waybill's number. */
  sysCode?: string;
  belong?: string;
  strategyId?: string;
  shipperId?: string;
  real_ShipperId?: string;
  shipperName?: string;
  driverId?: string;
  driverName?: string;
  driverPhone?: string;
  plateNumber?: string;
  trailerPlateNumber?: string;
  deliveryArea?: string;
  goodsCategoryId?: string;
  goodsName?: string;
  isDirectAssign?: boolean;
  settleStatus?: StatementSettlementStatusEnum;
  payStatus_Text?: string;
  authStatus?: FlowAuthStatusEnum;
  statusTime?: string;
  /** Set once the waybill is invoiced. */
  resuestNo?: string;

  planQty?: number;
  truck_UnitAmount?: number;
  sign_UnitAmount?: number;
  showTruck_Amount?: number;
  showSign_Amount?: number;
  truck_NetWeight?: number;
  sign_NetWeight?: number;
  realLossWeight?: number;

  calculateFeeType?: BalanceTypeEnum;
  stepWeightType?: StepWeightTypeEnum;
  transportPrice?: number;
  transportPriceType_Text?: string;
  goodsPrice?: number;
  realFee?: number;
  receivableFee?: number;
  increaseFee?: number;
  reduceFee?: number;
  /** The expenses that the driver has handed in. */
  submitExpense_Money?: number;
  /**
   * Paid and settled sums are kept apart, so one cannot stand in for the other. Each may be
   * missing, and adding undefined to a number gives NaN.
   */
  alreadyPayMoney?: number;
  alreadySettleMoney?: number;
  nonSettleMoney?: number;
  heXiao_RealFee?: number;
  smallChangeMoney?: number;
  taxMoney?: number;
  taxRateType?: FeeRateTypeEnum;
  isContainTax?: boolean;

  poundsWorseRate?: number;
  cargoDamageType_Text?: string;

  managerFee_ShipperId?: string;
  managerFee_CarrierOrgCode?: string;
  managerFeeType?: ManagerFeeTypeEnum;
  /** In percent. */
  managerFeeRate?: number;
  /**
   * An amount in yuan, while the rate above is in percent. A rate of 5 must be divided by 100
   * before it is applied: on 1000 yuan it comes to 50.
   */
  managerFee?: number;
  isContainManagerFee?: boolean;
}

/**
 * One entry of the `receiveList` that `getPayData` gives. Every field is optional, so check that
 * an account has its id and card number before copying them into a payment, where the matching
 * texts are required.
 */
export interface ReceivingAccount {
  isDefaultReceiver?: boolean;
  receiverId?: string;
  holderName?: string;
  phone?: string;
  companyName?: string;
  cardNumber?: string;
  cardType?: CardTypeEnum;
  cardType_Text?: string;
  bankId?: string;
  openedBankNodeName?: string;
  /** The driver's own account. */
  isBelongtoDriver?: boolean;
  /** The wallet of the driver's fleet captain. */
  isDriverCaptainWallet?: boolean;
}

export interface SettlementFee {
  statementId?: string;
  feeId: string;
  /** Before and after small change is dropped. */
  orgSettleMoney: number;
  settleMoney: number;
  /**
   * The part that is dropped: 1234.56 before and 1234 after leave 0.56 here.
   */
  smallChangeMoney: number;
  taxRate: number;
  taxMoney: number;
  realReceiverId: string;
  realReceiverName: string;
}

/** Saves the settlement of a driver's freight and pays it. */
export interface SettlementPayment {
  /**
   * The sums at this level stand beside those of each fee in `list`. Nothing in the types ties
   * them together, so a caller that changes one entry has to bring the totals in line itself.
   */
  settleInfo: {
    settleAccountType: SettleTypeEnum;
    settleMoney: number;
    smallChangeMoney: number;
    list: SettlementFee[];
    payWay: SettleAccountPayWayEnum;
    remark: string;
    isContainTax: boolean;
    /**
     * Optional here, but required in `payInfo` and in each entry of `list`, so leaving it out here
     * does not spare the caller the other two.
     */
    realReceiverId?: string;
    realReceiverName: string;
    teamReceiverId: string;
    teamReceiverName: string;
    /**
     * `payInfo` has a required field of the same name, so a change to the amount has to be made in
     * both halves.
     */
    driverCaptainMoney: number;
  };
  /**
   * Only `payPassword` may be left out. A way of paying that has no use for some of the other
   * fields must still send them, for instance as empty texts.
   */
  payInfo: {
    payCardId: string;
    jsId: string;
    remark: string;
    payWayCode: string;
    payWayCode_Text: string;
    payerBankName: string;
    payerName: string;
    payerBankCardNo: string;
    receiverName: string;
    receiverBankName: string;
    receiverBankCardNo: string;
    payMoney: number;
    payDate: string;
    bankTradeNo: string;
    isNeedPlatformHelpPay: boolean;
    /**
     * The name is part of the request body, as is `teamReveiverCardId`. Renaming either would send
     * a different key.
     */
    reveiverCardId: string;
    realReceiverId: string;
    realReceiverName: string;
    realReceiverPhone: string;
    teamReveiverCardId: string;
    teamReceiverId: string;
    teamReceiverName: string;
    driverCaptainMoney: number;
    isUseBalancePay: boolean;
    /** The digest of the pay password, never the password. */
    payPassword?: string;
  };
  keyId?: string;
  isBatchPay: boolean;
  isHeXiao: boolean;
}

export interface ReceivedMoney {
  /** 2 marks a payment, anything else a settlement. */
  PayStatus?: number;
  /**
   * Differs from `PayStatus` only in its first letter, and JavaScript keeps the two keys apart.
   * The capitalised one tells a payment from a settlement, so mixing them up takes the wrong
   * branch.
   */
  payStatus?: PayStatusEnum;
  settlAccontStatus?: SettlAccontStatusEnum;
  settleAccountNo?: string;
  receiptTime?: string;
  provideCompanyName?: string;
  receivingCompanyName?: string;
  goodsName?: string;
  truck_NetWeight?: number;
  transportPrice?: number;
  transportPriceType_Text?: string;
  mileage?: number;
  currentPayMoney?: number;
  nonPayMoney?: number;
  alreadyPayMoney?: number;
  settleMoney?: number;
  realFee?: number;
  payWayName?: string;
  payWay_Text?: string;
  driverName?: string;
  plateNumber?: string;
  isAdjustment?: boolean;
  /**
   * To be read together with `isAdjustment`, which marks the rows that are adjustments.
   */
  beforAdjustmentMoney?: number;
  adjustmentRemark?: string;
}

/**
 * Corrects the price terms and the extra fees in one request. No field of a `feeList` entry is
 * optional, so terms that stay the same have to be sent along with the changed ones.
 */
export interface FreightAdjustment {
  statementId: string;
  feeList: {
    feeId: string;
    feeType: BalanceTypeEnum;
    stepWeightType: StepWeightTypeEnum;
    transportPrice: number;
    goodsPrice: number;
    isRiseWeight: boolean;
  }[];
  /**
   * Extends the plain fee with a relation id and a deletion mark, so a removed fee can stay in the
   * list and be sent as deleted. `fee` may be a text on a new row, so convert it before summing:
   * "5" + 10 gives "510", not 15.
   */
  transportFeeList: (TransportFee & { transportFeeRelation_Id?: string; isDel?: boolean })[];
}

/**
 * Only some results have a type. `getAppReceiveMoneyList` gives pages of `ReceivedMoney`, while
 * the similar `getDriverAppReceiveMoneyList` names none, so its rows get no such checking.
 */
export const SettleAccountServiceProxy = client('Bill/SettleAccount', {
  saveAndPay: post().body<SettlementPayment>().result(),
  submitConsignmentPay: post().body().result(),
  getPayData: get(
    'PayWay',
    'ReceiverId',
    'ReceiverName',
    'ReceiverOrgCode',
    'ReceiverBusinessRole',
    'SettleAccountType',
    'IsUseReceiverName',
    'Belong',
    'IsOnlyDriverCaptionData',
    'DefaultReceiverId',
  ).result<{ receiveList?: ReceivingAccount[] }>(),
  getDriverAppPayerAccountList: get('Condition', 'SkipCount', 'MaxResultCount').result(),
  getDriverAppTotalMoney: get('PayerId').result(),
  getDriverAppSettleAccountList: get(
    'Condition.PayerId',
    'Condition.BeginPayDate',
    'Condition.EndPayDate',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getDriverAppReceiveMoneyList: get(
    'Condition.PayerId',
    'Condition.JsId',
    'Condition.Key',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getAppReceiveMoneyList: get('Condition.JsId', 'SkipCount', 'MaxResultCount').result<Page<ReceivedMoney>>(),
  getDriverAppFee: get('consignmentId').result(),
  getDriverAppFeeList: get('Condition.ConsignmnetId', 'SkipCount', 'MaxResultCount').result(),
  getWaitPayConsignmentList: get(
    'Condition.PayStatus',
    'Condition.KeyValue',
    'Condition.BeginDate',
    'Condition.EndDate',
    'Condition.IsOnlyCount',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<SettlementRow>>(),
});

/**
 * A client of its own, because adjustments lie under another path prefix than settlements.
 */
export const StatementServiceProxy = client('Bill/Statement', {
  saveAccountAdjustment: post().body<FreightAdjustment>().result(),
});
