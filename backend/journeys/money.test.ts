import { Encrypt } from '@/network/aes';
import { ApiTokenService } from '@/network/ApiTokenService';
import type { CarrierCertification } from '@/services/auth/enterprise';
import { AuthApi, BillReview, PayCenter } from '@/services/facades';
import type { WalletOpening } from '@/services/payCenter/wallet';

import { chinaDay } from '../clock';
import { devSettings } from '../devSettings';
import { codesOf } from '../model/codes';
import { digestOf } from '../model/payPassword';
import { book, fuelCardOf, walletOf } from '../model/purses';
import { demoPayPassword } from '../seed/wallets';
import { filled, stage } from './stage.testing';

const wallet = PayCenter.getWalletService();
const fuel = BillReview.getOilCardService();
const enterprises = AuthApi.getEnterpriseService();

const balance = async () => (await wallet.balance()).balance;
const cards = async () => (await wallet.getBankCardList()).items ?? [];
const view = async (node: string) => Object.values(await PayCenter.getWalletViewService().getView(node));

/** As the app writes it: 2026-5. */
const thisMonth = () => chinaDay(Date.now()).slice(0, 7).replace('-0', '-');

const withdraw = async (money: number, password: string) => {
  const { bankName: bank = '', cardNumber: cardNo = '', holderName: payee = '' } = (await cards())[0]!;
  return wallet.withdraw({ bank, cardNo, payee, money, password: digestOf(password) });
};

test('a carrier is refused, then approved, binds a card, and has a withdrawal come back', async () => {
  const { actAs, staff, waiting, transfer, refusalOf } = stage();
  const heard = actAs('13800000006');
  const form = filled<CarrierCertification>({ name: '石家庄顺达运输有限公司', contactPhone: '13800000006' });
  expect(await refusalOf(() => enterprises.submitCarrier({ ...form, name: ' ' }))).toBe('请输入名称');

  const id = await enterprises.submitCarrier({ ...form, auditState: 'audited' });
  const standing = async () => (await enterprises.getEnterpriseDetail(id))?.carrierDetail;
  expect(waiting()).toContainEqual({ kind: 'enterprise', id, label: form.name });
  expect(await refusalOf(() => enterprises.reSubmitCarrier(form))).toBe('认证资料审核中，不能再次提交');
  expect(await refusalOf(() => AuthApi.getCarService().getNoUseCarList())).toBe('请先完成资料认证');
  staff({ id, refuse: '许可证已过期' });
  expect(await standing()).toMatchObject({ auditState: 'auditReject', refuseInfo: '许可证已过期' });
  expect(await wallet.hasWallet(id)).toBe(false);

  expect(await enterprises.reSubmitCarrier({ ...form, transportationlicenseNo: '130100300158' })).toBe(id);
  staff({ id });
  expect(heard).toEqual(['Auth.EnterPrise.GetEnterpriseDetail', 'Auth.EnterPrise.GetEnterpriseDetail']);
  expect(await AuthApi.getAccountService().getUserInfo()).toMatchObject({
    carrierState: 'audited',
    shipperState: 'none',
  });
  expect(await wallet.balance()).toEqual({ balance: 0, drowMoney: 0, persion_Commission: 2 });
  expect(await cards()).toEqual([]);

  const card = {
    cardType: 'enterprise',
    cardNumber: '6222020402038216741',
    bankName: '招商银行',
    bankCode: 'CMB',
  } as const;
  expect(await wallet.addBankCard({ ...card, pubCardType: 'generAccount' })).toEqual({
    isSuccess: true,
    needSetPassword: true,
  });
  expect(await refusalOf(() => wallet.addBankCard(card))).toBe('该银行卡已绑定');
  expect(await wallet.setPayPassword({ oldPayPassword: '246810', newPayPassword: digestOf('246810') })).toBe(true);
  expect(await wallet.setPayPassword({ oldPayPassword: digestOf('000000'), newPayPassword: digestOf('1') })).toBe(
    false,
  );

  transfer({ to: '13800000006', amount: 1000 });
  expect(await refusalOf(() => withdraw(998.01, '246810'))).toBe('余额不足');
  const { belongId = '' } = await withdraw(300, '246810');
  expect(await balance()).toBe(698);
  staff({ id: belongId, refuse: '收款账户异常' });
  expect(await balance()).toBe(1000);
  expect(await wallet.getWithdrawResult(belongId)).toMatchObject({
    withdrawMoney: 300,
    serviceFee: 2,
    transactionStatus: '失败',
    remark: '收款账户异常',
  });
});

test('only an approved natural person has the "P" in its code', async () => {
  const { actAs, staff } = stage();
  actAs('13800000006');
  const id = await enterprises.submitNaturalPerson(filled({ name: '李建国', contactPhone: '13800000006' }));
  const code = async () => (await enterprises.getEnterpriseDetail(id))?.enterpriseDetail?.orgcode;
  expect(await code()).not.toContain('P');
  staff();
  expect(await code()).toContain('P');
});

test('a payment stands in the ledger, and one by fuel card in its records', async () => {
  const platform = stage();
  const { documents } = platform;
  const heard = platform.actAs('13800000002');
  const payment = { source: '结算支付', sourceId: 'fee-1' } as const;
  const [payer, driver] = ['enterprise-carrier', 'driver-13800000005'];
  book(platform, { ...payment, from: walletOf(documents, payer)!, to: walletOf(documents, driver)!, amount: 1000 });
  book(platform, { ...payment, from: fuelCardOf(documents, payer)!, to: fuelCardOf(documents, driver)!, amount: 200 });

  expect(heard).toEqual(['Pay', 'Pay']);
  expect(await balance()).toBe(49_000);
  expect((await wallet.getPaymentList(thisMonth(), 'moneyOut')).items).toMatchObject([
    { tradeMoney: '-1000.00', receiverName: '陈师傅', dataSourceId: 'fee-1' },
  ]);
  expect((await wallet.getPaymentList(thisMonth(), 'moneyIn')).items).toEqual([]);

  const { cardNum = '', totalBalance } = await fuel.getMyOilCard({ isRefresh: false });
  const records = async (way: string) =>
    (await fuel.getMyOilCardOrderList(way, 'none', 'none', `${thisMonth()}-01`, `${thisMonth()}-31`, cardNum)).items;
  expect(totalBalance).toBe(4800);
  expect(await records('payOilCard')).toMatchObject([{ transferAmount: 200 }]);
  expect(await records('platformTransfer')).toEqual([]);
  expect(await fuel.validPayPassword(digestOf('000000'))).toEqual({ isSuccess: false, message: '支付密码错误' });
  expect(await fuel.validPayPassword(digestOf(demoPayPassword))).toEqual({ isSuccess: true });

  platform.actAs('13800000003');
  expect(await platform.refusalOf(() => records('payOilCard'))).toBe('油卡不存在');
});

const opening: WalletOpening = { bankAccount: '6217000010012345678', bankName: '成都分行', pufaHouseBankCode: '105' };

test.each([
  ['浦发', digestOf('654321'), '654321'],
  ['中信', digestOf('654321'), '654321'],
  ['建设银行', '654321', '654321'],
  ['网商', Encrypt('654321'), '654321'],
  ['农业银行', undefined, demoPayPassword],
] as const)('a wallet moves to %s with its money', async (channel, payPassword, password) => {
  const { actAs, settings, refusalOf } = stage();
  const heard = actAs('13800000001');
  settings.changeAccount('13800000001', { wallet: { channel } });
  expect(await view('支付中心管理')).toEqual(['Brasmor', 'kiv', '支付中心管理']);
  expect(await view('银行卡管理')).toEqual([channel, 'kiv', '开通']);

  expect(await wallet.open({ ...opening, payPassword })).toEqual({ isOK: true });
  expect(heard).toEqual(['Pay', 'Pay']);
  expect(await view('支付通道')).toEqual([channel, 'kiv', '支付通道']);
  expect(await view('银行卡管理')).toEqual([channel, 'kiv', '银行卡管理']);
  expect(await refusalOf(() => wallet.open({ ...opening, bankAccount: '1', payPassword }))).toBe(
    '钱包已开通，请勿重复开户',
  );

  const { id: bankCardId, cardNumber } = (await cards())[0]!;
  expect(cardNumber).toBe(opening.bankAccount);
  const change = { cardNumber: '6217000010019999', bankName: '中信银行成都分行', holderName: '张货主' };
  await wallet.updateBankCard({ ...change, bankCardId, openedBankNodeCode: '302', certificateNo: '' });
  expect((await cards())[0]).toMatchObject({ ...change, bankIcon: 'CITIC' });

  expect(await withdraw(100, password)).toMatchObject({ isOK: true });
  expect(await balance()).toBe(49_898);
});

test('网商 keeps a second wallet, which starts empty and may have the same account', async () => {
  const { actAs, refusalOf } = stage();
  actAs('13800000010');
  const wallets = async () =>
    (await wallet.getMyWalletList()).items?.map((one) => [one.belong, !!one.walletNo, one.balance]);
  expect(await refusalOf(() => wallet.open({ ...opening, payPassword: '654321' }))).toBe('支付密码须为6位数字');
  await wallet.open({ ...opening, payPassword: Encrypt('654321') });
  expect(await wallets()).toEqual([
    ['O1E000', true, 50_000],
    ['O1E001', false, 0],
  ]);
  const bound = (await cards()).length;
  await wallet.open({ ...opening, payPassword: Encrypt('654321'), belong: 'O1E001' });
  expect(await wallets()).toContainEqual(['O1E001', true, 0]);
  expect(await cards()).toHaveLength(bound);
  expect((await wallet.getBalanceByBelong('O1E001')).balance).toBe(0);
});

test('宝付 serves its places as a page, which books for whoever is logged in', async () => {
  stage().actAs('13800000014');
  expect(await view('支付中心管理')).toEqual(['宝付', 'kiv', '支付中心管理']);
  expect(await view('提现')).toEqual(['宝付', 'form', expect.stringContaining('onWithdrawSuccess')]);
  const [, , address] = await view('充值');
  expect(await (await fetch(address)).text()).toContain('onRechargeSuccess');
  expect((await fetch('/api/bank/page?token=x')).status).toBe(401);
  expect((await fetch('/api/bank/recharge', { method: 'POST' })).status).toBe(401);
  await fetch('/api/bank/recharge', {
    method: 'POST',
    headers: { Authorization: `Bearer ${ApiTokenService.getToken()}` },
  });
  expect(await balance()).toBe(50_100);
});

test('a shipper recharges, resets the pay password, withdraws and unbinds', async () => {
  const { actAs, staff, documents, refusalOf } = stage();
  actAs('13800000001');
  const [personal, company] = await cards();
  const recharge = (money: string) =>
    wallet.recharge(filled({ cardNo: personal!.cardNumber, money, password: digestOf(demoPayPassword) }));
  expect(await refusalOf(() => recharge('-5'))).toBe('金额格式输入有误，请重新输入');
  await recharge('100.50');
  expect(await balance()).toBe(50_100.5);

  const { walletId, sms_Phone } = await wallet.getResetPayPasswordSmsPhoneData();
  const verifyCode = Encrypt(`${Date.now()}&${devSettings.smsMarker}${sms_Phone?.slice(4)}`);
  await wallet.sendResetPayPasswordSms({ walletId, verifyCode });
  await wallet.resetPayPassword({ walletId, newPayPassword: '654321', verifyCode: codesOf(documents).list()[0]!.code });
  expect(await withdraw(100, demoPayPassword)).toEqual({ isOK: false, message: '支付密码错误' });
  const { belongId = '' } = await withdraw(100, '654321');
  staff({ id: belongId });
  expect(await wallet.getWithdrawResult(belongId)).toMatchObject({ transactionStatus: '成功', balance: 49_998.5 });

  const { items = [], totalInfo } = await wallet.getPaymentList(thisMonth(), 'none');
  expect(totalInfo).toEqual({ InMoney: '100.50', OutMoney: '-102.00' });
  expect(await wallet.getRechargeResult(items[1]!.id)).toMatchObject({ rechargeMoney: 100.5, lastNo: '6688' });

  expect(await refusalOf(() => wallet.deleteBankCard(company!.id))).toBe('对公账户不能解绑');
  actAs('13800000002');
  expect(await refusalOf(() => wallet.deleteBankCard(personal!.id))).toBe('银行卡不存在');
  expect(await refusalOf(() => wallet.getWithdrawResult(belongId))).toBe('交易记录不存在');
  actAs('13800000001');
  await wallet.deleteBankCard(personal!.id);
  expect(await cards()).toEqual([company]);
});

test('feedback is answered, followed up and solved', async () => {
  const { actAs, staff, refusalOf } = stage();
  const feedback = AuthApi.getFeedBackService();
  const heard = actAs('13800000001');
  const write = (feedBackID: string) =>
    feedback.addFeedBackInfo({ feedBackID, contents: '运单列表加载很慢', feedBackFrom: 'fromEnterprise', picID: [] });
  const newest = async () => (await feedback.getList()).items![0]!;

  await write('');
  const { feedBackID } = await newest();
  staff();
  expect(await feedback.hasNewFeedMessage()).toBe(false);
  staff({ id: feedBackID, reply: '已优化，请再试' });
  expect(heard).toContain('Auth.NewWebMessage');
  expect(await feedback.hasNewFeedMessage()).toBe(true);
  expect(await feedback.getFeedBackDetail(feedBackID)).toHaveLength(2);
  expect(await feedback.hasNewFeedMessage()).toBe(false);

  await write(feedBackID);
  expect(await newest()).toMatchObject({ feedBackStatus: 'notSolve', feedBackSpeed: 'userReply' });
  await feedback.updateFeedBackSeeStatus({ feedBackID, feedBackStatus: 'solved', feedBackSee: 'none' });
  await feedback.addEvaFeedBack({ feedBackID, feedBackEva: 'satisfied' });
  actAs('13800000001');
  expect(await refusalOf(() => write(feedBackID))).toBe('该反馈已解决');
  actAs('13800000002');
  expect(await refusalOf(() => feedback.getFeedBackDetail(feedBackID))).toBe('反馈记录不存在');
});
