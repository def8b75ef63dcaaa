import type { InformationFeeTypeEnum, TaxCacluateTypeEnum } from '@/config/enums/fees';
import type { EWalletChannel } from '@/config/enums/payCenter';
import { PreMoneySplitPointEnum } from '@/config/enums/prepayment';
import type { SmallChangeRangeEnum } from '@/config/enums/settlement';
import type { ManagementExpense } from '@/services/auth/enterprise';
import type { ValuationStrategy } from '@/services/auth/valuation';
import type { LinePrice } from '@/services/bill/order';
import type { AppInfo, PatternSet } from '@/services/bill/patternSet';

import { accountWithPhone, enterpriseOf } from './accounts';
import type { Account, Enterprise } from './accounts';
import type { Document, Documents } from '../documents';
import type { Hub } from '../hub';
import { usualFields } from './fieldSettings';

/** What the operator of the platform switches for everybody. */
const platformDefaults = {
  login: {
    /** "0" password, "1" password and SMS code, "2" SMS code, "3" either. */
    validType: '3',
    /** Empty switches WeChat logins off. */
    wechatKey: 'wx-local-platform',
    promoterCodes: true,
    /** "IntegralMall" opens the points mall. */
    mall: '',
  },
  system: { clientID: 'local', sysVersion: '1.0.0', isOpenCreditRating: true, isOpenOilCard: true, isOpenWallet: true },
  translation: {
    languages: [
      { name: 'zh-CN', displayName: '中文', icon: null, isDefault: true, isDisabled: false, isRightToLeft: false },
    ],
    /** Texts by source and key, such as { appLogisticsUi: { 'app.tab_59': '计划' } }. Without any the app uses its own. */
    values: undefined as Record<string, Record<string, string>> | undefined,
  },
  /** A newer native app. */
  version: {
    code: 1,
    forceUpdate: false,
    isCanUpdate: false,
    downloadUrl: '',
    updateInfo: '',
    md5Sum: '',
    appVersion: '1.0.0',
  },
  /** Texts and validation rules that replace the app's own. A rule: { mobileNo: { regex: '^1…$', message: '…' } }. */
  appInfo: {
    app: {
      companyEmail: 'service@freight.local',
      companyAddress: '成都市高新区天府大道 1 号',
      serivceTel: '400-800-2026',
      wuliuRecordNumber: '示例ICP备00000000号',
    },
    reg: {},
  } as AppInfo,
  /** The decimals of each kind of quantity, "0" to "5". */
  decimals: {
    TonKeepNum: '4',
    VolumeKeepNum: '4',
    KmKeepNum: '2',
    AmountKeepNum: '0',
    MoneyKeepNum: '2',
    MeterKeepNum: '2',
  },
  /** Which data the certification forms ask for, in place of the app's own list. */
  fields: usualFields,
  /** "1" is on, unless a line says otherwise. */
  business: {
    CarLoadUpper: '99',
    ShipLoadUpper: '5000',
    DriverIcOrBzAudit: '0',
    CarIcOrBzAudit: '0',
    ValidTotalMass: '0',
    /** "0" no projects, "2" required, else optional. */
    ProjectManager: '0',
    DirverStatement: '0',
    /** Ends in ";". */
    DirverStatementKey: '',
    CustomStatisticsName: '',
    CustomStatisticsFields: '0',
    /** Digits: 0 direct grab, 1 appointment, 2 bidding price, 3 by telephone. */
    DriverScrambleAppointment: '0,1,2,3',
    DesensitizationData: '0',
    DriverExpired: '0',
    PrivateCompany: '0',
    ScrambleOnlyShowOrder: '0',
    CancellationUser: '1',
    BiddingProportion: '0',
    IsAcceptanceCodeOpen: '1',
    IsAcceptanceCodeMust: '0',
    DriverSubmitExpense: '1',
    PlatHelpPayManagement: '0',
    ForceReadAgreement: '0',
    /** "20" among them offers ships. */
    OpenedVehiclesType: '10,20',
    /** Pool by price "0", time "1" or distance "2". */
    DefaultBinddingPriceOrder: '0',
    ScrambleIntegralSet: '0',
    /** "2" skips the step. */
    GoingLoadNode: '1',
    /** "0" before loading, "1" on the road, or both with a comma. */
    CarEvaluate: '0,1',
    DriverScrambleCustomCount: '0',
    GuaCheRequired: '0',
    EnterpriseCarAgentment: '0',
    UpdateDriverAndCarData: '1',
    ScrambleAutoComfirm: '1',
    OrderPaymentSet: '1',
    DriverScrambleHistory: '1',
    OnlyScrambleEnd: '0',
    ScramblePrivacySettings: '0',
    IsOpenJBZXGG: '0',
    IsOpenQDZXGG: '0',
    OverWeightException_Allow: '0',
    AuthTypeCanChoiceAgent: '0',
    /** Who may evaluate cars: "1" shippers, "10" carriers, "30" the platform. */
    CarEvaluateTarget: '1,10',
    /** "2" is on. */
    AdvancePayOpened: '2',
    AdvancePayTransferNode: PreMoneySplitPointEnum.OnRoad,
  } as Record<string, string>,
  driver: {
    AuthTruckTeamWay: '1',
    /** "True" is on. */
    IsOpenAdvertise: 'False',
    /** "0" by time, else by distance. */
    DefaultFindGoodsOrder: '0',
  } as Record<string, string>,
  logistics: {
    AuthTypeForShipper: '1',
    AuthTypeForShipperAndCarrier: '1',
    AuthTypeForCarrier: '1',
    AuthTypeForNaturalPerson: '1',
    /** "5" among them asks for the commission agreement. */
    StartedAgreementItem: '',
    ReceivingIdCard: '0',
    IsShortAreaRequired: '0',
    /** 3 balance, 5 bank card, 4 oil card, 2 offline. */
    PaymentMethod: '2,3,4,5',
    BehalfOfPayMode: '4,5',
  } as Record<string, string>,
  /** The least and the most pictures of loading and of signing. */
  pictures: { loadable: '1,3', acceptance: '1,3' },
  /** 1 demands the pictures of a node. */
  requiredPictures: {
    requireGoingLoadPoundPic: 0,
    requireLoadPoundPic: 0,
    requireArrivedPoundPic: 0,
    requireUnLoadPoundPic: 0,
  },
  isOpenStorage: false,
  /** Trucks are tracked by a device: plans name a radius around each end. */
  hasTrackingDevice: false,
  /** Prices of plans that follow from the line: worked out, or fixed. */
  pricing: {
    auto: false,
    fixed: false,
    /** What every line costs while one of the two is on. A tenth is paid in advance. */
    line: {
      lineType: 'regular',
      freightPrice: 90,
      fareScope: 10,
      linePayable: 'scale',
      linePayableVal: 10,
      loadingQty: 30,
    } as LinePrice,
  },
  fees: {
    /** The service fee, in percent, and how it is reckoned. */
    taxRate: 6,
    taxCacluateType: 'taxFees' as TaxCacluateTypeEnum,
    /** "抹零小数位金额" drops the decimals of a payment, "抹零个位数及小数位金额" its units too. */
    smallChangeRange: 'none' as SmallChangeRangeEnum,
    /** "fixMoney" in yuan, "rate" in percent. */
    management: { managerFeeType: 'none', managementExpense: 0 } as ManagementExpense,
    /** What freight is charged by. */
    strategy: { carrierBalanceType: 'sign', shipperBalanceType: 'sign', isCargoDamange: true } as ValuationStrategy,
    /** For a strategy with `isStepMetering`. */
    stepRules: [
      { strRange: 9, endRange: 11, movement: 10 },
      { strRange: 29, endRange: 31, movement: 30 },
    ],
    /** Charged for each waybill of a matched business: yuan with "one", percent with "proportion". */
    information: { informationFeeType: 'one' as InformationFeeTypeEnum, informationFeeVal: 5 },
  },
};

export type PlatformSettings = typeof platformDefaults;

/** The pages of the app and what can be done on them. */
export const pages = {
  SourceOrderIndexForShipper: [
    'SourceOrderLimit.Create',
    'SourceOrderLimit.Edit',
    'SourceOrderLimit.Assign',
    'SourceOrderLimit.Dispatch',
    'SourceOrderLimit.Scrabmle',
    'SourceOrderLimit.Bidding',
    'SourceOrderLimit.CloseScrabmle',
    'SourceOrderLimit.CloseBidding',
    'SourceOrderLimit.CreateGoods',
    'SourceOrderLimit.CreateContactCompany',
    'CarrierOrderLimit.CreateSourceOrder',
  ],
  TransportOrderIndexForOrder: [
    'CarrierOrderLimit.AcceptCarrierOrder',
    'CarrierOrderLimit.DisallowCarrierOrder',
    'CarrierOrderLimit.AssignConsignments',
    'CarrierOrderLimit.UpdateStatusToEnd',
    'CarrierOrderLimit.ToEnd',
    'BiddingLimit.Bidding',
    'CarrierOrderLimit.PublicOrder',
    'CarrierOrderLimit.ClosePublicOrder',
    'TransportOrderIndexForOrderFormLimit.CreateGoods',
    'TransportOrderIndexForOrderFormLimit.CreateContactCompany',
  ],
  ReceiptIndexForOrder: [
    'ReceiptLimit.UpdateStatusToShipperConfirm',
    'ReceiptLimit.UpdateStatusToShipperRefusing',
    'ReceiptLimit.UpdateStatusToCarrierConfirm',
    'ReceiptLimit.UpdateStatusToCarrierRefusing',
  ],
  ConsignmentIndexForOrder: ['ConsignmentForOrderLimit.AddCarEvaluate', 'ConsignmentModelLimit.TrackNew'],
  ExceptionIndex: [
    'AbnormalLimit.DriverExceptionList',
    'AbnormalLimit.CarrierOrderList',
    'AbnormalLimit.ConsignmentList',
    'AbnormalLimit.UpdateExceptionToIgnore',
    'AbnormalLimit.UpdateExceptionToRebilling',
    'AbnormalLimit.UpdateExceptionToNoGoods',
    'AbnormalLimit.UpdateExceptionToShipperConfirm',
    'AbnormalLimit.UpdateStatusToBackout',
    'AbnormalLimit.AddCarrierAcceptance',
    'AbnormalLimit.UpdateConsignmentToCarrierBackout',
  ],
  RefusedIsCar: [],
  RefusedIsCarDetails: [],
  CarrierScrambleList: [],
  CarrierScrambleHistoryList: [],
} as const satisfies Record<string, readonly string[]>;

/** A carrier assigns too, when it splits an order. */
const shipperOnly = /^SourceOrder(?!Limit\.Assign$)|CreateSourceOrder|ToShipper/;
const carrierOnly = /^(TransportOrder|CarrierOrder|CarrierScramble|Bidding|RefusedIsCar)|ToCarrier|CarrierAcceptance/;

/** What an account may do and how its enterprise works, as far as its certification goes. */
const accountDefaults = (enterprise: Enterprise | undefined) => {
  const isShipper = enterprise?.shipper?.auditState === 'audited';
  const isCarrier = enterprise?.carrier?.auditState === 'audited';
  const isAllowed = (name: string) =>
    shipperOnly.test(name) ? isShipper : carrierOnly.test(name) ? isCarrier : isShipper || isCarrier;
  return {
    /** Page or action to whether this account may open or do it. */
    limits: Object.fromEntries(
      Object.entries(pages)
        .flat(2)
        .map((name) => [name, isAllowed(name)]),
    ) as Record<string, boolean>,
    patternSet: {
      sourceOrderSet: {
        delegatePlatform: isShipper,
        assignCarrier: isShipper,
        carrierBidding: isShipper,
        assignDrvier: isShipper && isCarrier,
        openDinas: false as boolean,
        cityDistribution: false as boolean,
        orderType_NetWorkGoods: true as boolean,
        orderType_MatchBusiness: false as boolean,
        orderType_OnlyShowSource: false as boolean,
        /** 1 opens the app on the order list. */
        shipperAppFirstPage: 0,
      },
      carrierOrderSet: { driverScramble: isCarrier, assignDriver: isCarrier },
    } satisfies PatternSet,
    /** "2" offers prices with the service fee, "1" without. A shipper's receipts need the time of leaving the works with "1". */
    role: { DriverDeliveryTimeSet: '0', SourceOrderTaxValMode: '1,2', DriverSettleType: '1,2' } as Record<
      string,
      string
    >,
    /** The bank behind the wallet. `opened` spares the bank's form. */
    wallet: { channel: 'Brasmor' as EWalletChannel, opened: false },
    /** Yuan. 0 is no credit account. */
    credit: 0,
  };
};

/** All that holds for one account: the platform's settings, which it may have switched for itself, and its own. */
export type AccountSettings = PlatformSettings & ReturnType<typeof accountDefaults>;

/** Any part of something, for changes. */
export type Part<Whole> = Whole extends readonly unknown[]
  ? Whole
  : Whole extends object
    ? { readonly [Name in keyof Whole]?: Part<Whole[Name]> }
    : Whole;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const merge = <Whole>(whole: Whole, part: unknown): Whole => {
  if (part === undefined) return whole;
  if (!isRecord(whole) || !isRecord(part)) return part as Whole;
  return Object.fromEntries(
    [...new Set([...Object.keys(whole), ...Object.keys(part)])].map((name) => [name, merge(whole[name], part[name])]),
  ) as Whole;
};

/** What was switched away from the defaults, under "platform" or an account's id. */
interface Switched extends Document {
  readonly changes: object;
}

const switchedOf = (documents: Documents, id: string) => documents.collection<Switched>('settings').get(id)?.changes;

/** What holds for whoever asks, a guest or an account. */
export const settingsOf = (documents: Documents, account?: Account): PlatformSettings =>
  merge(merge(platformDefaults, switchedOf(documents, 'platform')), account && switchedOf(documents, account.id));

export const accountSettingsOf = (documents: Documents, account: Account): AccountSettings =>
  merge(
    { ...accountDefaults(enterpriseOf(documents, account)), ...settingsOf(documents) },
    switchedOf(documents, account.id),
  );

/** What the apps hear when one of these changes. */
const events: Readonly<Partial<Record<string, string>>> = {
  business: 'Bill.SettingItems.Modify',
  driver: 'Bill.SettingItems.Modify',
  logistics: 'Bill.SettingItems.Modify',
  isOpenStorage: 'Bill.SettingItems.Modify',
  role: 'Bill.SettingItems.Modify',
  limits: 'Auth.EnterPrise.GetEnterpriseDetail',
  patternSet: 'Auth.EnterPrise.GetEnterpriseDetail',
  fields: 'System.FieldsConfig.Modify',
  version: 'System.Version.Push',
  wallet: 'Pay',
};

/** Switches settings of the platform or, by phone number, of one account, and tells the apps. */
export const createSettings = ({ documents, hub }: { documents: Documents; hub: Hub }) => {
  const change = (id: string, changes: Part<AccountSettings>) => {
    documents.collection<Switched>('settings').put({ id, changes: merge(switchedOf(documents, id) ?? {}, changes) });
    const heard = new Set(Object.keys(changes).map((name) => events[name] ?? 'System.ClientConfig.Modify'));
    for (const event of heard) {
      hub.send(id === 'platform' ? 'all' : id, event, event === events.fields ? changes.fields : undefined);
    }
  };
  return {
    platform: () => settingsOf(documents),
    account: (phone: string) => accountSettingsOf(documents, accountWithPhone(documents, phone)),
    changePlatform: (changes: Part<PlatformSettings>) => change('platform', changes),
    changeAccount: (phone: string, changes: Part<AccountSettings>) =>
      change(accountWithPhone(documents, phone).id, changes),
  };
};
