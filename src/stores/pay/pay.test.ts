/*
 * Drives the pay stores against a staged backend and judges them by what a user would notice: the
 * scene on top of the stack, the toast on show, the figures held. The stores, the scene stack and
 * the toast are shared by all the tests here, so `begin` has to put them back before a jump can be
 * judged. A test then scripts the server's answers through `faults`, calls a jump and reads
 * `outcome`. The table of capabilities needs no login, as it sets the channel directly.
 */
import { waitFor } from '@testing-library/react-native';
import { answerOf, objectionsTo } from 'backend/faults';
import { runInAction, when } from 'mobx';
import { stage } from 'backend/journeys/stage.testing';
import type { EWalletChannel } from '@/config/enums/payCenter';
import { endLogin } from '@/network/loginSession';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { LoginStore } from '../account/LoginStore';
import { AuthStore } from '../certification/AuthStore';
import { JurisdictionNode } from './channels';
import { OilCardStore } from './OilCardStore';
import { PayNodeStore } from './PayNodeStore';
import { PayStore } from './PayStore';

const { actAs, faults } = stage();

const answerWith = (on: string, result: unknown, times?: number) => faults.set({ on, times, answer: answerOf(result) });
/**
 * With the default 'kiv' the content names a place of the app; 'form' makes it the HTML of a web
 * page, and 'none' from 宝付 a referral.
 */
const viewIs = (walletChannel: string, content: string, viewType = 'kiv', times?: number) =>
  answerWith('GetView', { walletChannel, content, viewType }, times);
const top = () => Actions.stack.at(-1);
/** The scene that has opened, or else what the user was told. */
const outcome = () => (Actions.stack.length > 1 ? Actions.currentScene : Toast.current?.text);

/**
 * Faults go first, or the login itself would meet those of the previous test. Ending the login
 * also empties the channel and the wallet through their `onLoginEnd` handlers.
 */
async function begin(phone: string) {
  faults.clear();
  endLogin();
  actAs(phone);
  await new Promise((resolve) => LoginStore.getUserInfo(resolve));
  // `isCanJump` reads the certification, so a jump made before it has come would be turned away.
  await when(() => !AuthStore.enterpriseId || AuthStore.isFechAuthSuccess);
  await PayNodeStore.catView();
  // `outcome` takes a second scene for an opened one and otherwise reads the toast, so neither may
  // be left over.
  Actions.reset('MainScreen');
  Toast.hide();
}

beforeAll(() => BugsnagHelper.init(() => {}));

describe('what a channel is capable of', () => {
  // A minus in the first string is an entry in `lacks`: Brasmor has them at 3 and 9, for
  // supportPlatHelpPay and carCaptain. 中国银行 has no entry in `channels`, so it even answers no to
  // the password, which an unnamed channel answers with yes.
  it.each<[EWalletChannel | undefined, string, string]>([
    // Switches in the order of JurisdictionNode; then: unbind, bind, first card, recharge, change, password,
    // second-level operator, wallet item, large amount.
    ['Brasmor', '++-+++++-+++', '+-++-+++-'],
    ['浦发', '++--++++---+', '------++-'],
    ['网商', '+++-+---+-++', '-----+++-'],
    ['宝付', '+++-+++++--+', '++++--++-'],
    ['中信', '+--+++++++-+', '----++---'],
    ['农业银行', '+--+++++-+--', '----++---'],
    ['招商银行', '+--+++++++-+', '-----+-+-'],
    ['招商交易管家', '+++-++-+++++', '-----+---'],
    ['民生', '+++-++-+++++', '-----+-+-'],
    ['虚拟钱包', '+++-++-+++-+', '-----+-+-'],
    ['建设银行', '+--+++++++-+', '----++---'],
    ['平安钱包', '+-++++++++-+', '-----+-+-'],
    ['浦发E存管', '+-++++++++-+', '-----+-+-'],
    ['平安银企直联', '+--+++++++--', '-----+--+'],
    ['中信智能快付', '+--+++++++--', '-----+--+'],
    ['中国银行', '------------', '---------'],
    [undefined, '------------', '-----+---'],
  ])('%s', (channel, switches, answers) => {
    const signs = (flags: boolean[]) => flags.map((flag) => (flag ? '+' : '-')).join('');
    // At level 2 the answer for the operator rests on `servesSecondLevel` alone; at another level
    // every known channel would say yes.
    runInAction(() => (LoginStore.userInfo = { agencyLevel: 2 }));
    PayNodeStore.setChannel(channel);
    expect(signs(Object.values(JurisdictionNode).map(PayNodeStore.getNodeJurisdiction))).toBe(switches);
    expect(
      signs([
        PayNodeStore.isUnBindBank(),
        PayNodeStore.isBindBank(),
        PayNodeStore.isEmptyViewBindBank(),
        PayNodeStore.isSupportCharge(),
        PayNodeStore.isEditBank(),
        PayNodeStore.isCheckPassword(),
        PayNodeStore.isSupportCurrentOperator(),
        PayNodeStore.isShowBalance(),
        PayNodeStore.isShowMaxPayMoneyTip(50_000.01),
      ]),
    ).toBe(answers);
    // The limit itself still passes, as the comparison is strict; channels without a limit compare
    // with Infinity.
    expect(PayNodeStore.isShowMaxPayMoneyTip(50_000)).toBe(false);
  });
});

describe('a jump', () => {
  beforeEach(() => begin('13800000001'));

  // The wallet is asked for each time, and only the answer decides. 免短签约 is unknown to the mapper
  // and so falls back to openWallet, which for 建设银行 is its form. Undefined means that nothing
  // opened and nothing was said.
  it.each([
    ['Brasmor', '支付中心管理', 'MineWallet'],
    ['Brasmor', '提现明细', 'BalanceCash'],
    ['Brasmor', '银行绑卡', 'AddBankCardTab'],
    ['Brasmor', '开通', undefined],
    ['网商', '支付中心管理', 'WalletInfo'],
    ['浦发', '开通', 'OpenWalletPF'],
    ['建设银行', '免短签约', 'OpenWalletJS'],
    ['民生', '开通', '请在管理后台进行钱包操作!'],
    ['平安银企直联', '支付中心管理', '请在管理后台进行钱包操作!'],
    ['宝付', '支付中心管理', 'MineWallet'],
    ['宝付', '银行卡管理', undefined],
    ['中国银行', '支付中心管理', '当前渠道不支持钱包!'],
  ])('goes where the server says: %s, %s', async (channel, node, expected) => {
    viewIs(channel, node);
    await PayNodeStore.jump2Wallet();
    expect([PayNodeStore.walletChannel, outcome()]).toEqual([channel, expected]);
  });

  it("opens the bank's own page, also where one place refers to another, but not round in circles", async () => {
    viewIs('宝付', '<form>', 'form');
    // The later fault is used first: two referrals, then the form set before it answers the third
    // request.
    viewIs('宝付', '开通', 'none', 2);
    await PayNodeStore.jump2BalanceCash();
    expect(top()).toMatchObject({ key: 'CommonWebPage', props: { html: '<form>', title: '钱包' } });

    Actions.pop();
    // Without a limit the referral never ends: requests go out with `referrals` 0 to 4, then
    // `getView` gives null, which shows as the busy toast.
    viewIs('宝付', '开通', 'none');
    await PayNodeStore.jump2BalanceCash();
    expect([Actions.currentScene, Toast.current?.kind]).toEqual(['MainScreen', 'fail']);
  });

  it('tells that a wallet from the computer is of no use here', async () => {
    viewIs('宝付', '支付中心管理');
    answerWith('HasAppWallet', false);
    await PayNodeStore.jump2Wallet();
    expect(outcome()).toBe('您已在电脑端完成开户，APP暂无法操作');
  });

  it('takes the cards to a withdrawal, and asks for one only when there really is none', async () => {
    const dataCall = jest.fn();
    // A failed request yields no list at all, unlike an empty one, so `dataCall` must not run.
    faults.set({ on: 'GetBankCardList', times: 1, answer: { status: 502 } });
    await PayNodeStore.jump2BalanceCash({ dataCall });
    expect([Toast.current?.kind, dataCall.mock.calls.length]).toEqual(['fail', 0]);

    answerWith('GetBankCardList', { items: null }, 1);
    await PayNodeStore.jump2BalanceCash({ dataCall });
    expect([Actions.currentScene, dataCall.mock.calls.length]).toEqual(['MainScreen', 1]);

    // Sent to bind a card, a caller that brought a `dataCall` gets that run instead of the card
    // screen.
    viewIs('Brasmor', '银行绑卡', 'kiv', 1);
    await PayNodeStore.jump2BalanceCash({ dataCall });
    expect([Actions.currentScene, dataCall.mock.calls.length]).toEqual(['MainScreen', 2]);

    await PayNodeStore.jump2BalanceCash({ dataCall });
    expect(top()).toMatchObject({ key: 'BalanceCash', props: { bankData: [{ bankName: '招商银行' }, {}] } });
  });

  it.each(['GetView', 'GetBankCardList'])('opens nothing over what the user has gone on to before %s', async (on) => {
    const answer = faults.holdUp(on);
    const recharge = PayNodeStore.jump2BalanceCharge();
    // An empty list of faults shows that the request has been made and is being held, so the user
    // moves on in the middle of the jump.
    await waitFor(() => expect(faults.list()).toEqual([]));
    Actions.open('BalanceCash', { bankData: [] });
    answer();
    await recharge;
    expect(Actions.currentScene).toBe('BalanceCash');
  });

  it('tells why the server refuses it', async () => {
    faults.set({ on: 'GetView', times: 1, answer: objectionsTo(['viewNode', '通道维护中']) });
    await PayNodeStore.jump2Wallet();
    expect(outcome()).toBe('通道维护中');
    // A null view is an answer without content and gets the busy toast, whereas a refusal has
    // already been told by `tellRefusal`.
    answerWith('GetView', null, 1);
    await PayNodeStore.jump2Wallet();
    expect(outcome()).toMatch('服务器繁忙');
  });

  it('asks the password for a payment from the balance, except where the bank does that itself', async () => {
    const next = jest.fn();
    // Not awaited yet: the promise stays open until the password screen is left.
    const paying = PayNodeStore.jump2AccountAdjustment(true, false, next);
    await waitFor(() => expect(Actions.currentScene).toBe('CheckPayPwd'));
    Actions.pop();
    await paying;
    expect(next).not.toHaveBeenCalled();

    await PayNodeStore.jump2AccountAdjustment(true, true, next);
    // 宝付 has its own pages and no route for a payment, so the jump falls through to `next` without
    // a password.
    viewIs('宝付', '支付');
    await PayNodeStore.jump2AccountAdjustment(true, false, next);
    expect([next.mock.calls.length, Actions.currentScene]).toEqual([2, 'MainScreen']);
  });
});

it('keeps who is not certified, or no longer, out of the wallet, and nobody whose second side is under review', async () => {
  await begin('13800000006');
  await Promise.all([PayNodeStore.jump2Wallet(), PayStore.getBalance()]);
  expect([outcome(), PayStore.payBalance]).toEqual(['请先进行资料认证', 0]);

  await begin('13800000001');
  runInAction(() => (AuthStore.authData = { ...AuthStore.authData!, carrierDetail: { auditState: 'auditing' } }));
  viewIs('Brasmor', '支付中心管理');
  await PayNodeStore.jump2Wallet();
  expect(outcome()).toBe('MineWallet');

  Actions.pop();
  // The carrier side is still under review from the step before; it is the rejected shipper side
  // that now closes the wallet.
  runInAction(() => (AuthStore.authData = { ...AuthStore.authData!, shipperDetail: { auditState: 'auditRepulse' } }));
  await PayNodeStore.jump2Wallet();
  expect(outcome()).toBe('请先进行资料认证');
});

it('holds balance and fuel card through a failed request, and forgets all at logout', async () => {
  await begin('13800000002');
  // A record may name no enterprise; the one that was known before stands in.
  runInAction(() => (LoginStore.userInfo = { ...LoginStore.userInfo, enterpriseId: undefined }));
  // Besides emptying the figures, this outdates balance requests still under way, so their late
  // answers can't fill them.
  PayStore.clearPay();
  const held = () => [
    PayStore.payBalance,
    PayStore.walletOpenSuccess,
    PayStore.getWalletChangelText,
    OilCardStore.isShowOil && OilCardStore.myOilCard.totalBalance,
  ];
  OilCardStore.setIsOpenOilCard(true);
  await Promise.all([PayStore.getBalance(), PayStore.getHasWallet()]);
  const loaded = [50_000, true, '(*本项资金收付服务由上海宝付提供)', 5000];
  await waitFor(() => expect(held()).toEqual(loaded));

  // Naming no request makes this hit them all. `catView` fails before it reaches `setChannel`, so
  // the provider's name stays as well.
  faults.set({ answer: { status: 502 } });
  await Promise.all([PayStore.getBalance(), PayStore.getHasWallet(), OilCardStore.refreshOilCard()]);
  await PayNodeStore.catView();
  expect(held()).toEqual(loaded);

  endLogin();
  // Checked without waiting, because the handlers clear everything within `endLogin` itself.
  expect(held()).toEqual([0, false, '', false]);
});
