/*
 * Maps each scene key to the component that draws it, and draws the one that the surrounding
 * opening names. The splash and main screens are imported directly; the others are import
 * functions that lazyScreen wraps once, when this module loads, together with their entry in
 * `forms`. OpenedScene then reads key and props from OpeningContext and looks the component up. A
 * new scene needs its loader in `screens`, which the compiler demands, and an entry in `forms` if
 * the user fills it in, which the compiler does not ask for.
 */
import { createElement, use, type ComponentType } from 'react';
import { lazyScreen, type Screen } from '@/components/lazyScreen';
import { OpeningContext } from '@/components/opening';
import type { Matter } from '@/network/take';
import type { SceneKey, SceneProps } from '@/platform/router';
import { MainScreen } from '@/scene/main/MainScreen';
import { SplashScene } from '@/scene/main/SplashScene';

/** The gallery is there for those who build the app. Written out, so that the bundler can leave it out of a release. */
const hasGallery = __DEV__ || process.env.EXPO_PUBLIC_WORKSHOP === 'true';

/** A screen must take what its scene is opened with. */
type ScreenOf<Key> = ComponentType<Key extends keyof SceneProps ? SceneProps[Key] : object>;
/**
 * Ties three spellings together: the key in SceneKey, the key in the table and the name of the
 * export. With `Auth`, for example, the module must export `Auth`, and that component must accept
 * SceneProps['Auth'], or any object if SceneProps has no such key. The Exclude in the table below
 * makes every other scene obligatory, while Gallery is Partial because its spread adds nothing
 * when hasGallery is false.
 */
type Loaders<Keys extends SceneKey> = { readonly [Key in Keys]: () => Promise<Readonly<Record<Key, ScreenOf<Key>>>> };

/** Which file exports the screen of a scene, under the scene's key. It is loaded when the scene is first opened. */
const screens: Loaders<Exclude<SceneKey, 'SplashScene' | 'MainScreen' | 'Gallery'>> & Partial<Loaders<'Gallery'>> = {
  ...(hasGallery && { Gallery: () => import('@/scene/gallery/Gallery') }),

  // Account
  LoginScreen: () => import('@/scene/account/login/LoginScreen'),
  // The paths are written out one by one because Metro resolves an import() from a literal string.
  // A path put together from the key would not be found by the bundler.
  RegScreen: () => import('@/scene/account/registration/RegScreen'),
  ForgetPassword: () => import('@/scene/account/password/ForgetPassword'),
  ModifyPwd: () => import('@/scene/account/password/ModifyPwd'),
  // Odd spellings in the keys are part of the contract with the router and the exporting module.
  // Correcting one here alone does not compile.
  WXBindPhoe: () => import('@/scene/account/wechat/WXBindPhoe'),
  AccountSafety: () => import('@/scene/account/safety/AccountSafety'),
  SafetyCenter: () => import('@/scene/account/safety/SafetyCenter'),
  DeleteAccount: () => import('@/scene/account/safety/DeleteAccount'),
  // Needs two answers before it opens, 'account' and 'certification', where DeleteAccount above
  // needs only the second. The lists stand in `forms`, under the same keys.
  CancelAccount: () => import('@/scene/account/safety/CancelAccount'),

  // Messages
  MessageScene: () => import('@/scene/message/MessageScene'),
  // A scene of its own beside MessageScene, with its own module and key; neither stands in for the
  // other.
  MessageScene2: () => import('@/scene/message/MessageScene2'),
  RealTimeDetails: () => import('@/scene/message/RealTimeDetails'),
  MsgDetail: () => import('@/scene/message/MsgDetail'),
  JpushConfig: () => import('@/scene/message/JpushConfig'),

  // Shared by all subjects
  DocumentPDF: () => import('@/scene/common/DocumentPDF'),
  MailList: () => import('@/scene/common/MailList'),
  SelectDate: () => import('@/scene/common/SelectDate'),
  SelectList: () => import('@/scene/common/SelectList'),

  // Certification
  Auth: () => import('@/scene/certification/Auth'),
  // This scene and the next two have their own entries in `forms`, as Auth does. An entry for Auth
  // does not cover the scenes that may be opened after it, since the lookup goes by the exact key.
  BrokerEnterpriseAuth: () => import('@/scene/certification/enterprise/BrokerEnterpriseAuth'),
  CarrierEnterpriseAuth: () => import('@/scene/certification/enterprise/CarrierEnterpriseAuth'),
  NaturalPersonAuth: () => import('@/scene/certification/person/NaturalPersonAuth'),

  // Home
  OrderSourceList: () => import('@/scene/home/plans/OrderSourceList'),
  OrderHome: () => import('@/scene/home/orders/OrderHome'),
  HomeScene: () => import('@/scene/home/dashboard/HomeScene'),

  // Cargo sources
  Create: () => import('@/scene/source/create/Create'),
  ShipperList: () => import('@/scene/source/pickers/ShipperList'),
  SelectGoods: () => import('@/scene/source/pickers/SelectGoods'),
  SelectUnit: () => import('@/scene/source/pickers/SelectUnit'),
  SelectAddressLine: () => import('@/scene/source/pickers/SelectAddressLine'),
  SelectTemplate: () => import('@/scene/source/pickers/SelectTemplate'),
  CarrierUnitList: () => import('@/scene/source/carriers/CarrierUnitList'),
  // One of four scenes in this group that `forms` lists, with Create, DelegatePlatform and
  // AddCompany. The others get undefined as their third argument to lazyScreen, which is not the
  // same as an empty list.
  ChooseCarrier: () => import('@/scene/source/carriers/ChooseCarrier'),
  SearchCerrier: () => import('@/scene/source/carriers/SearchCerrier'),
  AddUser: () => import('@/scene/source/carriers/AddUser'),
  DelegatePlatform: () => import('@/scene/source/delegation/DelegatePlatform'),
  AddCompany: () => import('@/scene/source/add/AddCompany'),
  AddGoods: () => import('@/scene/source/add/AddGoods'),
  SourceDetail: () => import('@/scene/source/detail/SourceDetail'),

  // Bidding
  PublicSource: () => import('@/scene/bidding/publishing/PublicSource'),
  BusinessBidding: () => import('@/scene/bidding/publishing/BusinessBidding'),
  SeekGoods: () => import('@/scene/bidding/bids/SeekGoods'),
  BiddingDetail: () => import('@/scene/bidding/bids/BiddingDetail'),
  Bidding: () => import('@/scene/bidding/bids/Bidding'),
  BiddingPublicity: () => import('@/scene/bidding/bids/BiddingPublicity'),
  // Loaded from the pool's folder, unlike the scenes above it, and listed in `forms` as Bidding
  // is.
  BiddingList: () => import('@/scene/bidding/pool/BiddingList'),

  // Carrier orders
  CarrierTabs: () => import('@/scene/dispatch/orders/CarrierTabs'),
  CarrierDetail: () => import('@/scene/dispatch/orders/CarrierDetail'),

  // Grab orders
  ScramDetails: () => import('@/scene/bidding/grab/offers/ScramDetails'),
  HistoryListOrder: () => import('@/scene/bidding/grab/offers/HistoryListOrder'),
  GrabOrderConfirm: () => import('@/scene/bidding/grab/confirm/GrabOrderConfirm'),
  GrabOrderResult: () => import('@/scene/bidding/grab/confirm/GrabOrderResult'),
  SubscribePool: () => import('@/scene/bidding/grab/pool/SubscribePool'),
  SendCar: () => import('@/scene/bidding/grab/pool/SendCar'),
  ScramPublic: () => import('@/scene/bidding/grab/publicity/ScramPublic'),
  ScramPublicList: () => import('@/scene/bidding/grab/publicity/ScramPublicList'),
  OrderQRCode: () => import('@/scene/bidding/grab/OrderQRCode'),

  // Dispatch
  Dispatch: () => import('@/scene/dispatch/truck/Dispatch'),
  ShiperDispatch: () => import('@/scene/dispatch/truck/ShiperDispatch'),
  // All three scenes from the truck folder are listed in `forms`; the two pickers below are not.
  ExceptionDispatch: () => import('@/scene/dispatch/truck/ExceptionDispatch'),
  ChooseDriver: () => import('@/scene/dispatch/pickers/ChooseDriver'),
  ChooseCar: () => import('@/scene/dispatch/pickers/ChooseCar'),

  // Waybills
  WayBillListTab: () => import('@/scene/home/waybill/WayBillListTab'),
  WayBillDetail: () => import('@/scene/home/waybill/WayBillDetail'),
  WayBillProgress: () => import('@/scene/home/waybill/progress/WayBillProgress'),
  WaybillTrack: () => import('@/scene/home/waybill/WaybillTrack'),
  ReturnOrderListTab: () => import('@/scene/home/waybill/receipt/ReturnOrderListTab'),
  ReturnOrderEdit: () => import('@/scene/home/waybill/receipt/ReturnOrderEdit'),
  Evaluate: () => import('@/scene/home/waybill/evaluation/Evaluate'),
  EvaluateTab: () => import('@/scene/home/waybill/evaluation/EvaluateTab'),
  // Also constructed directly by the permission test, so the class must stay exported under this
  // name and work without being loaded through this table.
  ExceptionTabs: () => import('@/scene/home/waybill/exception/ExceptionTabs'),
  DriverExceptionDetail: () => import('@/scene/home/waybill/exception/DriverExceptionDetail'),
  CarrierExceptionDetail: () => import('@/scene/home/waybill/exception/CarrierExceptionDetail'),
  ConsignmentExceptionDetail: () => import('@/scene/home/waybill/exception/ConsignmentExceptionDetail'),
  ExceptiomSignOrder: () => import('@/scene/home/waybill/exception/ExceptiomSignOrder'),
  UpdateAddress: () => import('@/scene/home/waybill/exception/UpdateAddress'),

  // Settlement
  GetPayData: () => import('@/scene/settlement/GetPayData'),
  SettlementTab: () => import('@/scene/settlement/freight/SettlementTab'),
  Adjustment: () => import('@/scene/settlement/adjustment/Adjustment'),
  AdjustmentPay: () => import('@/scene/settlement/payment/AdjustmentPay'),
  SupplementList: () => import('@/scene/settlement/advances/SupplementList'),
  // The only scene of the settlement group that has an entry in `forms`.
  SupplementDetails: () => import('@/scene/settlement/advances/SupplementDetails'),
  PrePaymentRecord: () => import('@/scene/settlement/advances/PrePaymentRecord'),
  InvoicingList: () => import('@/scene/settlement/invoices/InvoicingList'),
  SelectOperatingOrganizationList: () => import('@/scene/settlement/invoices/SelectOperatingOrganizationList'),
  SelectOrderList: () => import('@/scene/settlement/invoices/SelectOrderList'),
  ApplyOpenTicket: () => import('@/scene/settlement/invoices/ApplyOpenTicket'),
  OpenTicketDetail: () => import('@/scene/settlement/invoices/OpenTicketDetail'),
  Pay: () => import('@/scene/settlement/invoices/Pay'),
  PayInfo: () => import('@/scene/settlement/invoices/PayInfo'),
  InformationFee: () => import('@/scene/settlement/InformationFee'),

  // Payment centre
  CommonWebPage: () => import('@/scene/pay/CommonWebPage'),
  // Neither this group nor the wallets below have entries in `forms`, so lazyScreen gets no list
  // of answers for them.
  CheckPayPwd: () => import('@/scene/pay/password/CheckPayPwd'),
  CheckPhone: () => import('@/scene/pay/password/CheckPhone'),
  BankList: () => import('@/scene/pay/cards/BankList'),
  BankDetails: () => import('@/scene/pay/cards/BankDetails'),
  BankListSelect: () => import('@/scene/pay/cards/BankListSelect'),
  AddBankCardTab: () => import('@/scene/pay/cards/AddBankCardTab'),
  BankCardOcr: () => import('@/scene/pay/cards/BankCardOcr'),
  BankCardInfo: () => import('@/scene/pay/cards/BankCardInfo'),
  VerifyPhoneNumber: () => import('@/scene/pay/cards/VerifyPhoneNumber'),
  CardExaminingPage: () => import('@/scene/pay/cards/CardExaminingPage'),
  PayManager: () => import('@/scene/pay/manage/PayManager'),
  OrderOfPayment: () => import('@/scene/pay/manage/OrderOfPayment'),

  // Wallets
  MineWallet: () => import('@/scene/pay/wallet/MineWallet'),
  WalletInfo: () => import('@/scene/pay/wallet/WalletInfo'),
  BalanceCash: () => import('@/scene/pay/trade/BalanceCash'),
  BalanceCashDetail: () => import('@/scene/pay/trade/BalanceCashDetail'),
  BalanceCharge: () => import('@/scene/pay/trade/BalanceCharge'),
  BalanceChargeResult: () => import('@/scene/pay/trade/BalanceChargeResult'),
  RechargeDetail: () => import('@/scene/pay/trade/RechargeDetail'),
  BalanceList: () => import('@/scene/pay/ledger/BalanceList'),
  BillReceivablesDetails: () => import('@/scene/pay/ledger/BillReceivablesDetails'),
  OilCardList: () => import('@/scene/pay/fuel/OilCardList'),
  OilList: () => import('@/scene/pay/fuel/OilList'),
  OpenWalletPF: () => import('@/scene/pay/opening/OpenWalletPF'),
  OpenWalletWS: () => import('@/scene/pay/opening/OpenWalletWS'),
  OpenWalletZX: () => import('@/scene/pay/opening/OpenWalletZX'),
  OpenWalletJS: () => import('@/scene/pay/opening/OpenWalletJS'),
  OpenWalletNX: () => import('@/scene/pay/opening/OpenWalletNX'),
  // Two keys may share a module, as long as it exports a component under each name. This one and
  // the next both load bankPickers, which is evaluated once however many of its scenes are opened.
  ChooseBankName: () => import('@/scene/pay/opening/bankPickers'),
  ChooseBankAddress: () => import('@/scene/pay/opening/bankPickers'),

  // Cars
  CarsScene: () => import('@/scene/mine/cars/CarsScene'),
  CreateEnterpriseCar: () => import('@/scene/mine/cars/form/CreateEnterpriseCar'),
  AddCardPage: () => import('@/scene/mine/cars/AddCardPage'),
  SelectDefaultCar: () => import('@/scene/mine/cars/SelectDefaultCar'),
  RelationDriver: () => import('@/scene/mine/cars/RelationDriver'),
  AddRelationDriver: () => import('@/scene/mine/cars/AddRelationDriver'),

  // Queues and inspections
  PlaceOfDelivery: () => import('@/scene/mine/cars/queues/PlaceOfDelivery'),
  QueueManager: () => import('@/scene/mine/cars/queues/QueueManager'),
  VehicleEstimate: () => import('@/scene/mine/cars/inspection/VehicleEstimate'),
  VehicleEstimateDetails: () => import('@/scene/mine/cars/inspection/VehicleEstimateDetails'),

  // Drivers and ships
  DriverScene: () => import('@/scene/mine/drivers/DriverScene'),
  AddDriverPage: () => import('@/scene/mine/drivers/AddDriverPage'),
  CreateEnterpriseDriver: () => import('@/scene/mine/drivers/form/CreateEnterpriseDriver'),
  VesselManagement: () => import('@/scene/mine/ships/VesselManagement'),
  ShipownerManagement: () => import('@/scene/mine/ships/ShipownerManagement'),
  // Shares its module with AddShipownerPage, so moving either screen out means changing one path
  // here and leaving the other.
  AddVesselPage: () => import('@/scene/mine/ships/pools'),
  AddShipownerPage: () => import('@/scene/mine/ships/pools'),
  CreateVessel: () => import('@/scene/mine/ships/vessel/CreateVessel'),
  CreateShipowner: () => import('@/scene/mine/ships/owner/CreateShipowner'),
  // Shares its module with AddRelationShipowner. Each scene still gets its own component from
  // lazyScreen, because that is called once per key and not once per file.
  RelationShipowner: () => import('@/scene/mine/ships/relations'),
  AddRelationShipowner: () => import('@/scene/mine/ships/relations'),
  SelectAscription: () => import('@/scene/mine/ships/SelectAscription'),

  // Mine
  MineScene: () => import('@/scene/mine/MineScene'),
  AD: () => import('@/scene/mine/advertising/AD'),
  // Comes from the module that also exports CommonRNWebview, listed further down. That file must
  // keep both names exported.
  ADWebview: () => import('@/scene/mine/CommonRNWebview'),
  FeedbackCenter: () => import('@/scene/mine/feedback/FeedbackCenter'),
  Feedback: () => import('@/scene/mine/feedback/Feedback'),
  FeedbackList: () => import('@/scene/mine/feedback/FeedbackList'),
  FeedbackProcess: () => import('@/scene/mine/feedback/FeedbackProcess'),
  // The small first letter does no harm, because the component is looked up by key and passed to
  // createElement. Written as a JSX tag, such a name would be taken for a host element.
  setScreenss: () => import('@/scene/mine/settings/setScreenss'),
  AboutScene: () => import('@/scene/mine/settings/AboutScene'),
  ComAgreement: () => import('@/scene/mine/ComAgreement'),
  AgreementWebview: () => import('@/scene/mine/AgreementWebview'),
  CommonRNWebview: () => import('@/scene/mine/CommonRNWebview'),
};

/**
 * The forms: each waits a moment for what forms read, so that none changes under the user's fingers. Those that name
 * answers don't open without them, because a right or a lasting record would hang on a guess.
 */
const forms: Readonly<Partial<Record<SceneKey, readonly Matter[]>>> = {
  DeleteAccount: ['certification'],
  CancelAccount: ['account', 'certification'],
  Auth: ['certification'],
  BrokerEnterpriseAuth: ['certification'],
  CarrierEnterpriseAuth: ['certification'],
  NaturalPersonAuth: ['certification'],
  // It lists what waits for this side of the business.
  ExceptionTabs: ['certification'],

  ...asForms('CreateEnterpriseCar', 'CreateEnterpriseDriver', 'CreateVessel', 'CreateShipowner'),
  ...asForms('Create', 'AddCompany', 'ChooseCarrier', 'DelegatePlatform', 'PublicSource', 'BusinessBidding'),
  ...asForms('Bidding', 'BiddingList', 'SubscribePool', 'GrabOrderConfirm', 'SendCar'),
  ...asForms('Dispatch', 'ShiperDispatch', 'ExceptionDispatch', 'ReturnOrderEdit', 'ExceptiomSignOrder'),
  ...asForms('SupplementDetails'),
};

/**
 * Lists scenes as forms that require no answer: asForms('Create', 'AddCompany') gives { Create:
 * [], AddCompany: [] }. It has to stay a function declaration, since `forms` above calls it while
 * the module loads and a const would not be initialised yet. The spreads come after the entries
 * written out, so naming 'Auth' in one of them would replace its ['certification'] with an empty
 * list, without a compile error.
 */
function asForms(...keys: readonly SceneKey[]): Partial<Record<SceneKey, readonly Matter[]>> {
  return Object.fromEntries(keys.map((key) => [key, []]));
}

/** Scene key to screen. */
export const scenes: Readonly<Partial<Record<SceneKey, Screen>>> = {
  SplashScene,
  MainScreen,
  ...Object.fromEntries(
    Object.entries(screens).map(([key, load]) => [key, lazyScreen(load, key, forms[key as SceneKey])]),
  ),
};

/** The screen of the opening that it is drawn in. */
export function OpenedScene() {
  // Key and props both come from the nearest provider, so the component takes none itself and is
  // drawn again when the opening changes.
  const opening = use(OpeningContext);
  // Gives nothing to draw in two cases: outside an opening, and for a key that has no screen here,
  // such as 'Gallery' in a release without the workshop setting. The result below is then empty as
  // well, and React draws nothing.
  const screen = opening && scenes[opening.key];
  // The component must come from the table and not from a fresh lazyScreen call. React compares
  // component types by identity, so a new one on each drawing would mount the screen again and
  // lose its state. createElement is used because `<screen />` would mean a host element of that
  // name.
  return screen && createElement(screen, opening.props);
}
