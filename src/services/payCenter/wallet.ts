/*
 * Declares the wallet's requests and answers, and the two tables that tie them to server
 * operations. The interfaces exist only for the compiler: nothing checks at run time that an
 * answer has the declared shape. The facades turn the wallet table into a client, whose methods
 * take a body or query values and resolve to the result type named here. Opening a wallet, binding
 * cards, moving money and resetting the pay password all go through that one table.
 */
import type { AuditStatusEnum, CardTypeEnum, PubCardTypeEnum } from '@/config/enums/bankCards';
import type {
  BalanceTradeTypeEnum,
  DataSourceTypeEnum,
  ETransactionStatus,
  PayChannel,
} from '@/config/enums/payCenter';
import { client, get, post } from '@/network/operation';
import type { Page } from '../page';

/** A card without a bank, a number or a holder sends none. */
export interface Recharge {
  payChannel: PayChannel;
  bank?: string;
  cardNo?: string;
  /** Yuan, as typed. */
  money: string;
  /** Digest of the pay password. */
  password: string;
  holderName?: string;
}

/**
 * The amount is a number here, while a recharge sends it as the typed string, so the two bodies
 * can't share a value without converting it.
 */
export interface Withdrawal {
  bank?: string;
  payee?: string;
  cardNo?: string;
  money: number;
  /** Digest of the pay password. */
  password: string;
}

/** A bank's yes or no, which the server passes on as a success either way. */
export interface BankAnswer {
  /**
   * False arrives in a promise that resolves, so catching rejections is not enough: callers must
   * read this field before they report success.
   */
  isOK: boolean;
  message?: string;
}

export interface WithdrawalAnswer extends BankAnswer {
  /** The trade id of the withdrawal. */
  belongId?: string;
}

/**
 * Only the id is certain. Any other field may be missing and needs a fallback before it is shown.
 */
export interface BankCard {
  id: string;
  bankName?: string;
  /** The bank's code, of which the icon's address is made. */
  bankIcon?: string;
  cardNumber?: string;
  holderName?: string;
  bankCardType_Text?: string;
  pubCardType?: PubCardTypeEnum;
  pubCardType_Text?: string;
  auditStatus?: AuditStatusEnum;
  bankPhone?: string;
  openedBankNodeCode?: string;
  certificateNo?: string;
  provName?: string;
  provCode?: string;
}

export interface NewBankCard {
  /** Whose card it is: a person's or an enterprise's. */
  cardType: CardTypeEnum;
  cardNumber: string;
  bankName: string;
  bankCode: string;
  holderName?: string;
  phoneNumber?: string;
  verifyCode?: string;
  pubCardType?: PubCardTypeEnum;
  openedBankNodeName?: string;
  openedBankNodeCode?: string;
  idCardPositive?: string;
  idCardSide?: string;
}

/**
 * The answer to this change may be a BankAnswer, a boolean or nothing. An object with isOK false
 * is still truthy, so a plain truth test would take a refusal for success.
 */
export interface BankCardChange {
  bankCardId: string;
  bankName: string;
  cardNumber: string;
  openedBankNodeCode: string;
  holderName: string;
  certificateNo: string;
  phoneNumber?: string;
  /**
   * Cards and provinces call their code provCode, but this body wants provinceCode, so spreading a
   * card into it doesn't fill the field.
   */
  provinceCode?: string;
}

/** One movement of the balance. */
export interface BalanceEntry {
  id: string;
  dataSourceType?: DataSourceTypeEnum;
  dataSourceTitle?: string;
  dataSourceId?: string;
  tradeType?: BalanceTradeTypeEnum;
  /**
   * A string, unlike the numeric amounts of Balance, so adding two of them joins text: '10' + '5'
   * gives '105'.
   */
  tradeMoney?: string;
  transactionStatus?: ETransactionStatus;
  transactionStatus_Text?: string;
  payerName?: string;
  receiverName?: string;
  outTradeNo?: string;
  createTime?: string;
  createTime_str?: string;
}

export interface BalancePage extends Page<BalanceEntry> {
  /** Of the whole month. */
  totalInfo?: { InMoney?: string; OutMoney?: string };
}

/**
 * The whole balance and the part that can be withdrawn are separate figures; a withdrawal has to
 * be measured against drowMoney.
 */
export interface Balance {
  balance: number;
  /** What can be withdrawn. */
  drowMoney: number;
  /** Fee of a withdrawal. */
  persion_Commission: number;
}

/**
 * What the results of a recharge and a withdrawal have in common. All of it is optional, so a
 * result can arrive with any of these details missing.
 */
interface TradeResult {
  bankName?: string;
  outTradeNo?: string;
  createTime?: string;
  serviceFee?: number;
  balance?: number;
  remark?: string;
}

/**
 * Fetched by trade id, which for a withdrawal is the belongId of its answer. The status comes as
 * an enum value here, while a recharge result carries only its text.
 */
export interface WithdrawalResult extends TradeResult {
  withdrawMoney?: number;
  transactionStatus?: ETransactionStatus;
  /** The bank's code. */
  icon?: string;
}

export interface RechargeResult extends TradeResult {
  rechargeMoney?: number;
  transactionStatus_Text?: string;
  /** The last digits of the card. */
  lastNo?: string;
}

export interface BankBranch {
  branchName?: string;
  branchNo?: string;
}

export interface BankProvince {
  provName?: string;
  provCode?: string;
}

/**
 * getWalletInfo may also answer null, so there are two cases to tell apart: no account at all, and
 * an account whose walletNo is still absent.
 */
export interface WalletAccount {
  platName?: string;
  /** Absent until the wallet is open. */
  walletNo?: string;
  balance?: number;
  /** The kind of owner. */
  belong?: string;
}

/** Each partner bank asks for its own choice of these. */
export interface WalletOpening {
  bankAccount: string;
  bankName: string;
  pufaHouseBankCode: string;
  customerName?: string;
  certificateNo?: string;
  lostPhone?: string;
  email?: string;
  contactName?: string;
  payPassword?: string;
  confirmPayPassword?: string;
  bankTypes?: string;
  bankNameProvCode?: string;
  belong?: string;
  /**
   * This contactName is separate from the one on the outer object; filling one leaves the other
   * empty.
   */
  enterprise_ChinaPay?: { legalPerson: string; cardHolderAddress?: string; contactName?: string };
}

/**
 * The old password is optional in the type, so the compiler won't notice when a caller that has
 * one forgets to pass it.
 */
export interface PayPasswordChange {
  oldPayPassword?: string;
  /** Digest. */
  newPayPassword: string;
  belong?: string;
}

/**
 * The walletId comes from getResetPayPasswordSmsPhoneData, which therefore has to be asked first.
 * The same id goes into sendResetPayPasswordSms and then into this body.
 */
export interface PayPasswordReset {
  walletId: string;
  newPayPassword: string;
  verifyCode: string;
}

/**
 * Operation names and query keys are part of the protocol: the name yields the last part of the
 * address, and keys are sent as spelled, so tidying either changes the request. The order of the
 * keys is the order of the arguments: getBankCardList('e', 0, 20) asks for
 * Condition.EnterpriceId=e&SkipCount=0&MaxResultCount=20. Inserting a key in the middle shifts the
 * arguments of every positional caller.
 */
export const WalletServiceProxy = client('PayCenter/Wallet', {
  recharge: post().body<Recharge>().result<BankAnswer>(),
  withdraw: post().body<Withdrawal>().result<WithdrawalAnswer>(),
  addBankCard: post().body<NewBankCard>().result<{ isSuccess: boolean; needSetPassword?: boolean }>(),
  deleteBankCard: post().body<string>().result(),
  updateBankCard: post().body<BankCardChange>().result<BankAnswer | boolean | undefined>(),
  getBankCardList: get('Condition.EnterpriceId', 'SkipCount', 'MaxResultCount').result<Page<BankCard>>(),
  getPaymentList: get('Condition.Date', 'Condition.TradeType', 'SkipCount', 'MaxResultCount').result<BalancePage>(),
  balance: get().result<Balance>(),
  getBalanceByBelong: get('belong').result<Balance>(),
  getWithdrawResult: get('tradeId').result<WithdrawalResult>(),
  getRechargeResult: get('tradeId').result<RechargeResult>(),
  getOrgList: get('Condition.branchName', 'SkipCount', 'MaxResultCount').result<Page<BankBranch>>(),
  c_PreBindCard: post().body().result(),
  getMyWalletList: get('Condition', 'SkipCount', 'MaxResultCount').result<Page<WalletAccount>>(),
  getProvCodeList: get().result<BankProvince[]>(),
  getCityCodeList: get('proviceCode!').result(),
  sign_Pay_Entrust: post().body().result(),
  onSign_Pay_Entrusted: post().body().result(),
  get_Sign_Pay_EntrustData: get('EnterpriseId').result(),
  upLoadCertificateNoData: post().body().result(),
  getBankList: get('BankName').result(),
  sign_Auth: post().body().result(),
  getBankCardDataWhenOfflinePay: get('ReceiverId', 'ReceiverBusinessRole').result(),
  getResetPayPasswordSmsPhoneData: get('Belong').result<{ sms_Phone?: string; walletId: string }>(),
  sendResetPayPasswordSms: post().as('login').body<{ walletId: string; verifyCode: string }>(),
  resetPayPassword: post().body<PayPasswordReset>().result(),
  setPayPassword: post().body<PayPasswordChange>().result<boolean>(),
  getBankReceiptFile: get('bankTradeNo'),
  open: post().body<WalletOpening>().result<BankAnswer>(),
  closeWallet: post().body().result(),
  hasWallet: get('EnterpriseId', 'Belong').result<boolean>(),
  getWalletInfo: get('EnterpriseId', 'PayWay', 'Belong', 'SettleAccountType').result<WalletAccount | null>(),
});

/**
 * A table with a path of its own, so its operations never share an address with the wallet's. The
 * operations test picks it up because it walks every export of this module.
 */
export const SpaBankWalletServiceProxy = client('PayCenter/SpaBankWallet', {
  getGlobalTypeData: get().result(),
  registerBehaviorRecordInfo: post().as('trifle').body().result(),
  getEJZBCustInformationQuery: get('WalletId').result(),
});
