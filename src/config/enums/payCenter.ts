/** The bank or service behind an enterprise's wallet */
export const EWalletChannel = {
  None: 'none',
  Brasmor: 'Brasmor',
  宝付: '宝付',
  浦发: '浦发',
  民生: '民生',
  网商: '网商',
  中信: '中信',
  农业银行: '农业银行',
  招商银行: '招商银行',
  建设银行: '建设银行',
  招商交易管家: '招商交易管家',
  中国银行: '中国银行',
  虚拟钱包: '虚拟钱包',
  平安钱包: '平安钱包',
  浦发E存管: '浦发E存管',
  平安银企直联: '平安银企直联',
  中信智能快付: '中信智能快付',
} as const;
/**
 * The type is a union of these exact texts. Apart from 'none', each value equals its key, capital
 * included.
 */
export type EWalletChannel = (typeof EWalletChannel)[keyof typeof EWalletChannel];

/** How a payment-centre node is presented */
export const EViewType = {
  None: 'none',
  /** By a screen of this app */
  Kiv: 'kiv',
  Url: 'url',
  /** A form posted in a web view */
  Form: 'form',
} as const;
export type EViewType = (typeof EViewType)[keyof typeof EViewType];

/** The nodes that the view service knows */
export const EPayCenterViewNode = {
  None: 'none',
  开通: '开通',
  支付中心管理: '支付中心管理',
  充值管理: '充值管理',
  充值: '充值',
  提现管理: '提现管理',
  提现: '提现',
  银行绑卡: '银行绑卡',
  设置支付密码: '设置支付密码',
  验证支付密码: '验证支付密码',
  充值明细: '充值明细',
  提现明细: '提现明细',
  支付明细: '支付明细',
  修改支付密码: '修改支付密码',
  重置密码: '重置密码',
  支付: '支付',
  银行卡管理: '银行卡管理',
  支付通道: '支付通道',
  免短签约: '免短签约',
  预绑银行卡: '预绑银行卡',
  解绑银行卡: '解绑银行卡',
} as const;
/**
 * `isValueOf(EPayCenterViewNode, node)` narrows a text to this type. It accepts 'none' as well, so
 * a caller that needs a real node must exclude that itself.
 */
export type EPayCenterViewNode = (typeof EPayCenterViewNode)[keyof typeof EPayCenterViewNode];

/**
 * A separate list from EPayCenterViewNode. Only 'none', 开通, 充值 and 提现 occur in both; 支付, for
 * example, is a view node but not a member here.
 */
export const EPayCenterNode = {
  None: 'none',
  开通: '开通',
  充值: '充值',
  提现: '提现',
  付款到平台: '付款到平台',
  平台支付到: '平台支付到',
  划拨支付: '划拨支付',
  点对点支付: '点对点支付',
  支付中心: '支付中心',
  支付查询相关: '支付查询相关',
  支付确认: '支付确认',
} as const;
export type EPayCenterNode = (typeof EPayCenterNode)[keyof typeof EPayCenterNode];

/**
 * 同步 is synchronous and 异步 asynchronous. There is no None, so one of the two must be chosen.
 */
export const EPayBackType = { 同步: '同步', 异步: '异步' } as const;
export type EPayBackType = (typeof EPayBackType)[keyof typeof EPayBackType];

/** Channel of a recharge */
export const PayChannel = {
  None: 'none',
  Ali: 'ali',
  WeChat: 'weChat',
  钱包: '钱包',
  银行卡: '银行卡',
  线下: '线下',
  电子油卡支付: '电子油卡支付',
} as const;
/**
 * The texts differ from those of OilCardDepositChannel: 'ali' and 'weChat' here, 'alipay' and
 * 'weChatPay' there. A channel has to be mapped when it passes between the two.
 */
export type PayChannel = (typeof PayChannel)[keyof typeof PayChannel];

/** State of a recharge or withdrawal */
export const ETransactionStatus = {
  None: 'none',
  待处理: '待处理',
  处理中: '处理中',
  成功: '成功',
  待确认: '待确认',
  部分已支付: '部分已支付',
  失败: '失败',
} as const;
/**
 * Besides 成功 (success) and 失败 (failure) there are open states and 部分已支付 (partly paid), so "not
 * successful" must not be read as failed.
 */
export type ETransactionStatus = (typeof ETransactionStatus)[keyof typeof ETransactionStatus];

/**
 * Recharge and Withdraw stand beside MoneyIn and MoneyOut, so an equality test for 'moneyIn'
 * leaves recharges out.
 */
export const BalanceTradeTypeEnum = {
  None: 'none',
  Recharge: 'recharge',
  Withdraw: 'withdraw',
  MoneyIn: 'moneyIn',
  MoneyOut: 'moneyOut',
} as const;
export type BalanceTradeTypeEnum = (typeof BalanceTradeTypeEnum)[keyof typeof BalanceTradeTypeEnum];

/** Source of a balance record */
export const DataSourceTypeEnum = {
  None: 'none',
  充值: '充值',
  提现: '提现',
  预付支付: '预付支付',
  结算支付: '结算支付',
  开票支付: '开票支付',
  挂账: '挂账',
} as const;
export type DataSourceTypeEnum = (typeof DataSourceTypeEnum)[keyof typeof DataSourceTypeEnum];

/**
 * 停用 (disabled) and 删除 (deleted) are distinct; testing for 启用 (enabled) rules out both.
 */
export const EWalletStatus = { None: 'none', 启用: '启用', 删除: '删除', 停用: '停用' } as const;
export type EWalletStatus = (typeof EWalletStatus)[keyof typeof EWalletStatus];

export const EWalletType = {
  None: 'none',
  平台钱包: '平台钱包',
  企业钱包: '企业钱包',
  个人钱包: '个人钱包',
  运营钱包: '运营钱包',
} as const;
export type EWalletType = (typeof EWalletType)[keyof typeof EWalletType];

/**
 * 全部 means all and replaces None. Keys and values differ in the first letter:
 * `isValueOf(WalletDataFromEnum, 'PC端')` is false, while 'pC端' gives true.
 */
export const WalletDataFromEnum = { 全部: '全部', PC端: 'pC端', APP端: 'aPP端' } as const;
export type WalletDataFromEnum = (typeof WalletDataFromEnum)[keyof typeof WalletDataFromEnum];

/**
 * 宝付 is also the beginning of 宝付_余额 (its balance), so compare whole values; a prefix test would
 * take both.
 */
export const CardModelEnum = {
  None: 'none',
  银行卡: '银行卡',
  支付宝: '支付宝',
  宝付: '宝付',
  宝付_余额: '宝付_余额',
} as const;
export type CardModelEnum = (typeof CardModelEnum)[keyof typeof CardModelEnum];

/**
 * Refunds have three states here, but AggregationPayTransactionStatusEnum has the single 'refund',
 * so neither status can simply be copied into the other.
 */
export const AggregationPayConsignmentStatusEnum = {
  None: 'none',
  Pay: 'pay',
  Paying: 'paying',
  Success: 'success',
  Fail: 'fail',
  Refunding: 'refunding',
  RefundSuccess: 'refundSuccess',
  RefundFail: 'refundFail',
} as const;
export type AggregationPayConsignmentStatusEnum =
  (typeof AggregationPayConsignmentStatusEnum)[keyof typeof AggregationPayConsignmentStatusEnum];

/**
 * Automatic and manual refunds are separate sources, so code looking for refunds has to test both.
 */
export const AggregationPayDataSourceTypeEnum = {
  None: 'none',
  RobConsignment: 'robConsignment',
  OrderConsignment: 'orderConsignment',
  AutoRefund: 'autoRefund',
  ManaulRefund: 'manaulRefund',
} as const;
export type AggregationPayDataSourceTypeEnum =
  (typeof AggregationPayDataSourceTypeEnum)[keyof typeof AggregationPayDataSourceTypeEnum];

export const AggregationPayTransactionStatusEnum = {
  None: 'none',
  Pay: 'pay',
  Paying: 'paying',
  Success: 'success',
  Fail: 'fail',
  Refund: 'refund',
} as const;
export type AggregationPayTransactionStatusEnum =
  (typeof AggregationPayTransactionStatusEnum)[keyof typeof AggregationPayTransactionStatusEnum];

export const DataPayChannelEnum = { None: 'none', GuiZhouDataPay: 'guiZhouDataPay' } as const;
export type DataPayChannelEnum = (typeof DataPayChannelEnum)[keyof typeof DataPayChannelEnum];

export const DataPayStatusEnum = { None: 'none', Enable: 'enable', Disable: 'disable' } as const;
export type DataPayStatusEnum = (typeof DataPayStatusEnum)[keyof typeof DataPayStatusEnum];

/**
 * The values are words: 'three' does not equal the number 3 or the text '3'.
 */
export const DataPayTypeEnum = { None: 'none', Three: 'three', Four: 'four' } as const;
export type DataPayTypeEnum = (typeof DataPayTypeEnum)[keyof typeof DataPayTypeEnum];

/** Signing of an entrusted payment */
export const SIGN_PAY_ENTRUSTEnum = {
  None: 'none',
  Sign_pay_entrust: 'sign_pay_entrust',
  Sign_pay_entrusting: 'sign_pay_entrusting',
  Sign_pay_entrusted: 'sign_pay_entrusted',
  Sign_pay_entrustfail: 'sign_pay_entrustfail',
} as const;
/**
 * 'sign_pay_entrust' is the beginning of the other three signing values, so only a comparison of
 * the whole text tells them apart.
 */
export type SIGN_PAY_ENTRUSTEnum = (typeof SIGN_PAY_ENTRUSTEnum)[keyof typeof SIGN_PAY_ENTRUSTEnum];
