type Ids<Words> = { readonly [Name in keyof Words]: string };

/** Names of controls for automated tests of the running app. The tests live elsewhere: no name may change. */
const idsOf = <Words extends Readonly<Record<string, string>>>(group: string, words: Words) =>
  Object.fromEntries(Object.entries(words).map(([name, word]) => [name, `testID_${group}_${word}`])) as Ids<Words>;

export const TestLogin = idsOf('登录', {
  loginPage: '登录界面',
  phoneInput: '手机号输入框',
  verifyCodeInput: '验证码输入框',
  passwordInput: '密码输入框',
  loginButton: '登录按钮',
  registerNowButton: '立即注册',
});

export const TestRegister = idsOf('注册', {
  registerPage: '注册界面',
  registerInputPhone: '手机号输入框',
  registerInputSmsCode: '验证码输入框',
  registerInputPwd: '密码输入框',
  registerInputPromotionCsode: '推广码输入框',
  registerSubmitButton: '注册',
  registerAgreeCheckButton: '协议勾选',
  registerAgreeSeeButton: '协议查看',
});

export const TestTabbar = idsOf('Tabbar', { sendTab: '发货', findTab: '找货', billTab: '单据', mineTab: '我的' });

export const TestMine = idsOf('我的', { dataAuth: '资料认证' });

export const TestAuthType = idsOf('认证类型', {
  ownerSend: '货主发货认证',
  ownerDispatch: '货主派车认证',
  carriageDispatch: '承运派车认证',
});

export const TestOwnerSendAuth = idsOf('货主发货认证', {
  businessLicenseImage: '营业执照',
  idCardFrontImage: '身份证正面',
  idCardBackImage: '身份证反面',
  contactNameInput: '联系人',
  contactPhoneInput: '联系电话',
  enterpriseNameInput: '企业名称',
  legalpersonNameInput: '法人姓名',
  operationOrganizationPicker: '运营机构',
  socialCreditCodeInput: '统一社会信用代码',
  enterpriseRegisterDatePicker: '注册日期',
  regionAddressPicker: '注册地区',
  detailAddressInput: '详细地址',
  enterpriseBankAccountInput: '银行账号',
  openAccountNetInput: '开户网点',
  submitOwnerSendAuthButton: '提交',
});

export const TestBill = idsOf('单据', {
  billPendingStatus: '待处理',
  billDispatchingStatus: '派车中',
  billAssistStatus: '已派车',
  billReceivedStatus: '已接单',
  billLoadingPointStatus: '已到装货点',
  billNotLoadedStatus: '未装货',
  billTransportStatus: '运输中',
  billSignedStatus: '已签收',
  billReturnRefuseStatus: '回单拒绝',
  billAreadyRefuseStatus: '已拒绝',
  billFinishedStatus: '已完结',
  billNotSureStatus: '未确认',
  billRefuseStatus: '拒绝',
  billAreadySureStatus: '已确认',
  billTrail: '运单轨迹',
});

export const TestMsg = idsOf('消息', { msgImgButton: '消息图标' });

export const TestSource = idsOf('计划', {
  createSource: '创建计划',
  createSourcePage: '创建计划界面',
  publishSource: '发布计划',
  goodsType: '选择货品',
  deliverUnit: '提货单位',
  receiveUnit: '收货单位',
  addReceiveUnit: '添加收货单位',
  contract: '货物委托合同',
  carrierList: '承运列表',
  assignCarrier: '指派承运',
  sourcePlanQty: '分配数量',
  sourcePrice: '运输单价',
  confirmCarrier: '承运确认',
  address: '地区',
});
