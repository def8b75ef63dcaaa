import { action, computed, observableRef } from 'mobx';

/** Every scene that the app knows by name. */
export type SceneKey =
  | 'Gallery'
  | 'SplashScene'
  | 'MainScreen'
  | 'DocumentPDF'
  | 'MailList'
  | 'SelectDate'
  | 'SelectList'
  | 'LoginScreen'
  | 'ModifyPwd'
  | 'WXBindPhoe'
  | 'RegScreen'
  | 'ForgetPassword'
  | 'AccountSafety'
  | 'DeleteAccount'
  | 'CancelAccount'
  | 'SafetyCenter'
  | 'MessageScene'
  | 'MessageScene2'
  | 'MsgDetail'
  | 'JpushConfig'
  | 'RealTimeDetails'
  | 'Auth'
  | 'BrokerEnterpriseAuth'
  | 'CarrierEnterpriseAuth'
  | 'NaturalPersonAuth'
  | 'OrderSourceList'
  | 'HomeScene'
  | 'OrderHome'
  | 'Create'
  | 'AddGoods'
  | 'AddCompany'
  | 'AddUser'
  | 'ChooseCarrier'
  | 'SearchCerrier'
  | 'CarrierUnitList'
  | 'SourceDetail'
  | 'DelegatePlatform'
  | 'SelectGoods'
  | 'ShipperList'
  | 'SelectUnit'
  | 'SelectAddressLine'
  | 'SelectTemplate'
  | 'SeekGoods'
  | 'OrderQRCode'
  | 'PublicSource'
  | 'BiddingDetail'
  | 'Bidding'
  | 'BusinessBidding'
  | 'BiddingList'
  | 'SubscribePool'
  | 'SendCar'
  | 'ScramDetails'
  | 'HistoryListOrder'
  | 'GrabOrderConfirm'
  | 'GrabOrderResult'
  | 'ScramPublic'
  | 'ScramPublicList'
  | 'BiddingPublicity'
  | 'CarrierTabs'
  | 'Dispatch'
  | 'CarrierDetail'
  | 'ShiperDispatch'
  | 'ChooseDriver'
  | 'ChooseCar'
  | 'UpdateAddress'
  | 'WayBillProgress'
  | 'WayBillListTab'
  | 'Evaluate'
  | 'EvaluateTab'
  | 'WayBillDetail'
  | 'ReturnOrderListTab'
  | 'ReturnOrderEdit'
  | 'WaybillTrack'
  | 'ExceptionTabs'
  | 'CarrierExceptionDetail'
  | 'DriverExceptionDetail'
  | 'ConsignmentExceptionDetail'
  | 'ExceptiomSignOrder'
  | 'ExceptionDispatch'
  | 'GetPayData'
  | 'SettlementTab'
  | 'SelectOperatingOrganizationList'
  | 'ApplyOpenTicket'
  | 'SelectOrderList'
  | 'OpenTicketDetail'
  | 'InvoicingList'
  | 'PayInfo'
  | 'Pay'
  | 'SupplementList'
  | 'PrePaymentRecord'
  | 'SupplementDetails'
  | 'InformationFee'
  | 'Adjustment'
  | 'AdjustmentPay'
  | 'CommonWebPage'
  | 'PayManager'
  | 'CheckPayPwd'
  | 'CheckPhone'
  | 'OrderOfPayment'
  | 'BankList'
  | 'BankListSelect'
  | 'BankDetails'
  | 'AddBankCardTab'
  | 'BankCardInfo'
  | 'VerifyPhoneNumber'
  | 'CardExaminingPage'
  | 'BankCardOcr'
  | 'BalanceCash'
  | 'BalanceCashDetail'
  | 'BalanceCharge'
  | 'BalanceChargeResult'
  | 'BalanceList'
  | 'OilList'
  | 'OilCardList'
  | 'MineWallet'
  | 'BillReceivablesDetails'
  | 'RechargeDetail'
  | 'OpenWalletPF'
  | 'OpenWalletWS'
  | 'OpenWalletZX'
  | 'OpenWalletJS'
  | 'OpenWalletNX'
  | 'ChooseBankName'
  | 'ChooseBankAddress'
  | 'WalletInfo'
  | 'CarsScene'
  | 'QueueManager'
  | 'PlaceOfDelivery'
  | 'DriverScene'
  | 'RelationDriver'
  | 'AddRelationDriver'
  | 'CreateEnterpriseCar'
  | 'AddCardPage'
  | 'CreateEnterpriseDriver'
  | 'AddDriverPage'
  | 'VesselManagement'
  | 'ShipownerManagement'
  | 'AddVesselPage'
  | 'AddShipownerPage'
  | 'CreateVessel'
  | 'CreateShipowner'
  | 'SelectAscription'
  | 'RelationShipowner'
  | 'AddRelationShipowner'
  | 'VehicleEstimate'
  | 'VehicleEstimateDetails'
  | 'SelectDefaultCar'
  | 'MineScene'
  | 'AboutScene'
  | 'FeedbackList'
  | 'FeedbackCenter'
  | 'FeedbackProcess'
  | 'Feedback'
  | 'setScreenss'
  | 'ComAgreement'
  | 'AD'
  | 'ADWebview'
  | 'AgreementWebview'
  | 'CommonRNWebview';

/**
 * What a scene is opened with. A screen declares its own properties beside itself:
 *
 *   declare module '@/platform/router' {
 *     interface SceneProps { WayBillDetail: { id: string } }
 *   }
 *
 * A scene that declares none takes none.
 */
export interface SceneProps {
  SplashScene: object;
}

type PropsOf<Key extends SceneKey> = Key extends keyof SceneProps
  ? SceneProps[Key]
  : Readonly<Record<string, undefined>>;
type PropsArgument<Key extends SceneKey> =
  Partial<PropsOf<Key>> extends PropsOf<Key> ? [props?: PropsOf<Key>] : [props: PropsOf<Key>];

/** One scene on the stack. The same scene opened twice is two openings. */
export interface Opening {
  readonly id: number;
  readonly key: SceneKey;
  /** Handed over by reference: records and callbacks arrive as they are. */
  readonly props: object;
  /** What the back key does instead of closing it: the screen may ask first, or tell its opener. */
  readonly onBack?: () => void;
}

let lastId = 0;

/** The one stack of scenes. The router of the app draws it; stores and screens move it. */
class SceneRouter {
  @observableRef accessor stack: readonly Opening[] = [];
  private wish?: object;

  @computed get currentScene(): SceneKey | undefined {
    return this.stack.at(-1)?.key;
  }

  isOpen(id: number | undefined): boolean {
    return this.stack.some((opening) => opening.id === id);
  }

  /** For work that takes a while: what it returns tells whether the user is still on the scene where it began. */
  noteScene(): () => boolean {
    const id = this.stack.at(-1)?.id;
    return () => this.stack.at(-1)?.id === id;
  }

  /** The same for a press that opens a scene once its answer has come: of several, only the last one does. */
  noteWish(): () => boolean {
    const isStillHere = this.noteScene();
    const wish = (this.wish = {});
    return () => wish === this.wish && isStillHere();
  }

  /** Opens a scene on top. */
  open<Key extends SceneKey>(key: Key, ...[props]: PropsArgument<Key>) {
    this.change(key, props, (opening) => [...this.stack, opening]);
  }

  /** The scene takes the place of the top one. */
  replace<Key extends SceneKey>(key: Key, ...[props]: PropsArgument<Key>) {
    this.change(key, props, (opening) => [...this.stack.slice(0, -1), opening]);
  }

  /** The scene becomes the only one. */
  reset<Key extends SceneKey>(key: Key, ...[props]: PropsArgument<Key>) {
    this.change(key, props, (opening) => [opening]);
  }

  /** The top scenes leave; the bottom one stays. */
  @action pop(count = 1) {
    this.stack = this.stack.slice(0, Math.max(1, this.stack.length - count));
  }

  /** All scenes above the nearest one of that key leave. False, and nothing moves, when there is none. */
  @action popTo<Key extends SceneKey>(key: Key, props?: Partial<PropsOf<Key>>): boolean {
    const index = this.stack.findLastIndex((opening) => opening.key === key);
    const found = this.stack[index];
    if (!found) return false;
    this.stack = [...this.stack.slice(0, index), props ? { ...found, props: { ...found.props, ...props } } : found];
    return true;
  }

  /** Has the back key of this opening answered by its screen. */
  @action answerBack(id: number, onBack: () => void) {
    this.stack = this.stack.map((opening) => (opening.id === id ? { ...opening, onBack } : opening));
  }

  /** Closes this opening alone, wherever it stands; a screen that is already gone closes nothing. */
  @action close(id: number) {
    if (this.stack.length > 1) this.stack = this.stack.filter((opening) => opening.id !== id);
  }

  @action private change(key: SceneKey, props: object | undefined, place: (opening: Opening) => readonly Opening[]) {
    this.stack = place({ id: ++lastId, key, props: props ?? {} });
  }
}

export const Actions = new SceneRouter();
