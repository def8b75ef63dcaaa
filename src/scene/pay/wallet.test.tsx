import { act, screen, waitFor } from '@testing-library/react-native';
import { answerOf } from 'backend/faults';
import { runInAction, when } from 'mobx';
import { stage } from 'backend/journeys/stage.testing';
import { bankCardsOwnedBy } from 'backend/model/bankCards';
import { digestOf } from 'backend/model/payPassword';
import {
  fill,
  keyIn,
  openScenes,
  press,
  renderScenes,
  takeTime,
  tap,
  toast,
  toastIs,
  valueOf,
} from '@/components/scenes.testing';
import type { EWalletChannel } from '@/config/enums/payCenter';
import { GlobalData } from '@/config/settings/GlobalData';
import { endLogin } from '@/network/loginSession';
import { NetWorkStore } from '@/network/NetWorkStore';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { PayCenter } from '@/services/facades';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import { BankList } from './cards/BankList';
import { BalanceList } from './ledger/BalanceList';
import { BillReceivablesDetails } from './ledger/BillReceivablesDetails';
import { OpenWalletJS } from './opening/OpenWalletJS';
import { OpenWalletNX } from './opening/OpenWalletNX';
import { OpenWalletPF } from './opening/OpenWalletPF';
import { OpenWalletZX } from './opening/OpenWalletZX';
import { BalanceCash } from './trade/BalanceCash';
import { BalanceCashDetail } from './trade/BalanceCashDetail';
import { BalanceCharge } from './trade/BalanceCharge';
import { MineWallet } from './wallet/MineWallet';

const screens = {
  ...{ MineWallet, BalanceCash, BalanceCashDetail, BalanceCharge, BalanceList, BillReceivablesDetails },
  ...{ BankList, OpenWalletJS, OpenWalletNX, OpenWalletPF, OpenWalletZX },
};

const SHIPPER = '13800000001';
let platform: ReturnType<typeof stage>;

async function begin(channel: EWalletChannel = 'Brasmor') {
  platform = stage();

  endLogin();
  platform.settings.changeAccount(SHIPPER, { wallet: { channel, opened: true } });
  platform.actAs(SHIPPER);
  LoginStore.getUserInfo();
  await when(() => AuthStore.isAuthed);
  await Promise.all([PayNodeStore.catView(), PayStore.getBalance()]);
  Actions.reset('MainScreen');
  Actions.open('MineWallet');
  Toast.hide();
  renderScenes(screens);
}

const finish = (work: () => unknown) => act(async () => void (await work()));

async function confirm(button: string) {
  await tap(button);
  await keyIn([...'123456', '完成']);
}

beforeAll(() => {
  takeTime();
  BugsnagHelper.init(() => {});
});

it.each<[EWalletChannel, string]>([
  ['Brasmor', '¥50000 充值 提现 余额明细 银行卡 支付密码设置'],
  ['宝付', '¥50000 充值 提现 余额明细 银行卡'],
  ['浦发E存管', '¥50000 提现 余额明细 银行卡'],
  ['民生', '¥50000 余额明细 银行卡 支付密码设置'],
  ['虚拟钱包', '¥50000 余额明细 银行卡'],
  ['农业银行', '银行卡'],
])('the home of a wallet at %s shows %s', async (channel, shown) => {
  await begin(channel);
  const all = ['¥50000', '充值', '提现', '余额明细', '银行卡', '支付密码设置'];
  expect(all.filter((words) => screen.queryByText(words)).join(' ')).toBe(shown);
});

it("shows no 0 for a balance that hasn't come, and asks for it", async () => {
  await begin();
  await finish(() => Actions.pop());
  await finish(() => PayStore.clearPay());
  const answer = platform.faults.holdUp('/Balance');
  await finish(() => Actions.open('MineWallet'));
  expect(screen.getByText('¥--')).toBeTruthy();
  await finish(answer);
  await screen.findByText('¥50000');
});

it('shows no balance that comes late: of another wallet, or from before a withdrawal', async () => {
  await begin();
  const late = async (meanwhile: () => unknown) => {
    const answer = platform.faults.holdUp('/Balance', { answer: answerOf({ balance: 1 }) });
    const earlier = PayStore.getBalance();
    await waitFor(() => expect(platform.faults.list()).toEqual([]));
    await meanwhile();
    answer();
    await earlier;
    return PayStore.payBalance;
  };
  await finish(async () => {
    expect(await late(() => PayStore.enterWallet({ belong: 'other', balance: 7 }))).toBe(7);
    PayStore.leaveWallet();
    await when(() => PayStore.payBalance === 50_000);
    const withdrawal = { bank: '', payee: '', cardNo: '6214830280116688', money: 100, password: digestOf('123456') };
    const withdraw = () => PayCenter.getWalletService().withdraw(withdrawal);
    expect(await late(() => withdraw().then(() => PayStore.getBalance()))).toBe(49_898);
  });
});

describe('moving money', () => {
  it('lets only a sound amount that the wallet holds be withdrawn', async () => {
    await begin();
    await finish(PayNodeStore.jump2BalanceCash);
    const [format, excess] = ['金额格式输入有误，请重新输入', '提现金额超过可提现金额，请重新输入'];
    const tips = {
      '0': format,
      '0.00': format,
      '012': format,
      '5.': format,
      '49998.01': excess,
      '': '可提现余额49998元',
    };
    for (const [amount, tip] of Object.entries(tips)) {
      fill('提现金额', amount);
      expect(screen.getByText(tip)).toBeTruthy();
      expect(screen.getByRole('button', { name: '立即提现' })).toBeDisabled();
    }
    await tap('全部提现');
    await confirm('立即提现');
    await screen.findByText('提现结果');
    expect(platform.bodiesOf('Withdraw')).toEqual([
      { bank: '招商银行', payee: '张货主', cardNo: '6214830280116688', money: 49998, password: digestOf('123456') },
    ]);
    await tap('返回');
    await screen.findByText(excess);
  });

  it("leaves the amount to the server's judgement while the balance isn't known", async () => {
    await begin();
    await finish(() => PayStore.clearPay());
    platform.faults.set({ on: '/Balance', answer: { status: 502 } });
    await finish(PayNodeStore.jump2BalanceCash);
    expect(screen.getByText('可提现余额--元')).toBeTruthy();
    fill('提现金额', '100');
    expect(screen.getByRole('button', { name: '立即提现' })).toBeEnabled();
  });

  it('names no holder of a card that has none', async () => {
    await begin();
    const bankData = [{ id: 'a', bankName: '招商银行', cardNumber: '6214830280116688' }];
    await finish(() => Actions.open('BalanceCharge', { bankData }));
    fill('充值金额', '100');
    await confirm('下一步');
    await waitFor(() => expect(platform.bodiesOf('Recharge')).toHaveLength(1));
    expect(platform.bodiesOf('Recharge')[0]).not.toHaveProperty('holderName');
  });

  it('keeps the form, and doubts nothing, while the phone has no connection', async () => {
    await begin();
    await finish(PayNodeStore.jump2BalanceCash);
    fill('提现金额', '100');
    runInAction(() => (NetWorkStore.isConnected = false));
    await tap('立即提现').finally(() => runInAction(() => (NetWorkStore.isConnected = true)));
    expect(Toast.current?.text).toMatch('网络');
    expect([openScenes(), platform.bodiesOf('Withdraw')]).toEqual([['MineWallet', 'BalanceCash'], []]);
  });

  it("turns to a card that the user adds from here, wherever the server lists it, and to no colleague's", async () => {
    await begin();
    await finish(PayNodeStore.jump2BalanceCharge);
    const bind = async (id: string, bankName: string) => {
      const known = bankCardsOwnedBy(platform.documents, 'enterprise-shipper');
      platform.faults.answerNext('GetBankCardList', { items: [...known, { id, bankName, cardNumber: '62210001' }] });
      await finish(() => AppEventBus.emit(AppEvent.unseenChange));
      await waitFor(() => expect(platform.faults.list()).toEqual([]));
    };
    await bind('theirs', '重庆银行');
    await finish(() => {});
    expect(screen.queryByText('重庆银行(0001)')).toBeNull();
    await finish(() => PayNodeStore.setChannel('宝付'));
    await tap(/^招商银行/);
    await tap('添加银行卡');
    await waitFor(() =>
      expect(Actions.stack.at(-1)).toMatchObject({ key: 'AddBankCardTab', props: { screen: 'BalanceCharge' } }),
    );
    await finish(() => Actions.pop());
    await bind('own', '成都银行');
    await screen.findByText('成都银行(0001)');
  });

  it.each([
    ['BalanceCash', PayNodeStore.jump2BalanceCash],
    ['BalanceCharge', PayNodeStore.jump2BalanceCharge],
  ] as const)('gives an open %s its cards anew', async (scene, jump) => {
    await begin();
    await finish(() => Actions.open(scene, { bankData: [] }));
    await finish(() => jump(undefined, 'replace'));
    expect([openScenes(), screen.queryByText('招商银行(6688)')]).toEqual([['MineWallet', scene], expect.anything()]);
  });

  it('sends a recharge as it was typed, and stays when the bank says no', async () => {
    await begin();
    await finish(PayNodeStore.jump2BalanceCharge);
    platform.faults.answerNext('Recharge', { isOK: false, message: null });
    fill('充值金额', '100.50');
    await confirm('下一步');
    await toastIs('银行系统繁忙，请稍后再试');
    expect(platform.bodiesOf('Recharge')).toMatchObject([{ payChannel: '银行卡', money: '100.50' }]);
    expect(openScenes()).toEqual(['MineWallet', 'BalanceCharge']);
  });

  /** Sends it, and loses the answer while the ledger can't be read. */
  async function lose(operation: 'Withdraw' | 'Recharge', amountOf: string, button: string) {
    const release = platform.faults.holdUp(operation, { answer: 'cut off' });
    const isOnItsWay = () => !platform.faults.list().some(({ on }) => on === operation);
    fill(amountOf, '100');
    await confirm(button);
    await waitFor(() => expect(isOnItsWay()).toBe(true));
    const mend = platform.faults.set({ on: 'GetPaymentList', answer: 'no connection' });
    release();
    await toast(/结果未知，可能已成功，请先核实$/);
    mend();
  }

  it('finds a withdrawal whose answer is lost, says so at the next press, and repeats nothing', async () => {
    await begin();
    await finish(PayNodeStore.jump2BalanceCash);
    await lose('Withdraw', '提现金额', '立即提现');
    await waitFor(() => expect(PayStore.payBalance).toBe(49_898));

    await tap('立即提现');
    await screen.findByText(/^上一次提现已成功/);
    await tap('不用了');
    await screen.findByText('提现结果');
    expect(platform.bodiesOf('Withdraw')).toHaveLength(1);
  });

  it("doesn't say that a withdrawal isn't there while its fee isn't known", async () => {
    await begin();
    await finish(() => PayStore.clearPay());
    platform.faults.set({ on: '/Balance', answer: { status: 502 } });
    await finish(PayNodeStore.jump2BalanceCash);
    await lose('Withdraw', '提现金额', '立即提现');
    await tap('立即提现');
    await screen.findByText(/^暂时无法核实上一次提现/);
  });

  it('calls no withdrawal made that the bank has refused since', async () => {
    await begin();
    await finish(PayNodeStore.jump2BalanceCash);
    await lose('Withdraw', '提现金额', '立即提现');
    platform.staff({ kind: 'withdrawal', refuse: '户名不符' });
    await tap('立即提现');
    await screen.findByText(/^尚未查到上一次提现/);
  });

  it('shows the amount that an earlier recharge has had, not the one typed since', async () => {
    await begin();
    await finish(PayNodeStore.jump2BalanceCharge);
    await lose('Recharge', '充值金额', '下一步');
    fill('充值金额', '200');
    await tap('下一步');
    await screen.findByText(/^上一次充值已成功/);
    await tap('不用了');
    await waitFor(() =>
      expect(Actions.stack.at(-1)).toMatchObject({ key: 'BalanceChargeResult', props: { chargeMoney: '100' } }),
    );
  });

  it("shows a failure, and no amount, where a withdrawal can't be read", async () => {
    await begin();
    await finish(() => Actions.open('BalanceCashDetail', { orderNumber: 'unknown', fromCash: true }));
    await screen.findByRole('button', { name: /重试|重新/ });
    expect(screen.queryByText('0')).toBeNull();
    await tap('完成');
    expect(openScenes()).toEqual(['MineWallet']);
  });
});

describe('the records', () => {
  it('drops rows and totals that come late for another kind', async () => {
    await begin();
    platform.transfer({ to: SHIPPER, amount: 7 });
    const late = answerOf({ items: [{ id: 'late', tradeMoney: '9' }], totalInfo: { InMoney: '9' } });
    platform.faults.set({ on: 'GetPaymentList', times: 1, delay: 300, answer: late });
    await finish(PayNodeStore.jump2BalanceList);
    await tap('筛选');
    await tap('充值', 'radio');
    await screen.findByText('+7.00');
    await finish(() => new Promise((resolve) => setTimeout(resolve, 400)));
    expect(screen.getByText('收入¥7')).toBeTruthy();
    expect(screen.queryByText('9')).toBeNull();
    expect(platform.queriesOf('GetPaymentList')[0]).toMatch(/Date=\d{4}-[1-9]\d?&Condition.TradeType=none/);
  });

  it.each([
    ['fee-1', '余额支付：+200', true],
    [null, '待收款：50', false],
  ])('shows the bills of a payment whose settlement is %s', async (dataSourceId, line, isFiltered) => {
    await begin();
    const entry = { id: 'e', tradeType: 'moneyOut', receiverName: '罗师傅', tradeMoney: '-200', dataSourceId };
    platform.faults.answerNext('GetPaymentList', { items: [entry], totalInfo: null });
    platform.faults.answerNext('GetAppReceiveMoneyList', {
      items: [{ payWay_Text: '余额支付', currentPayMoney: 200, nonPayMoney: 50 }],
    });
    await finish(PayNodeStore.jump2BalanceList);
    await tap(/罗师傅/);
    await screen.findByText(new RegExp(`^${line.replace('+', '\\+')}`));
    expect(platform.queriesOf('GetAppReceiveMoneyList')[0]?.includes('JsId')).toBe(isFiltered);
  });
});

describe("a bank's form", () => {
  const card = {
    bankName: '成都银行',
    cardNumber: '6221',
    openedBankNodeCode: '313',
    certificateNo: '510107198501010017',
  };
  const bankData = {
    ...card,
    id: 'c',
    holderName: '李持卡',
    bankPhone: '13900000000',
    provName: '四川省',
    provCode: '51',
  };

  it.each<[EWalletChannel, string, object]>([
    ['中信', 'has come', { holderName: '张货主', phoneNumber: '13900000000' }],
    // Nobody can fill in here what it lacks.
    ['中信', 'is late', { holderName: '李持卡', phoneNumber: '13900000000' }],
    // The number is that of the card's holder, and so is the name.
    ['中信', 'has no ID number', { holderName: '李持卡', phoneNumber: '13900000000' }],
    ['建设银行', 'has come', { holderName: '李持卡' }],
    ['农业银行', 'has come', { holderName: '李持卡', provinceCode: '51' }],
  ])('at %s, when the certification %s, changes the card without a password', async (channel, how, own) => {
    await begin(channel);
    if (how === 'is late') runInAction(() => (AuthStore.authData = undefined));
    if (how === 'has no ID number') {
      const { enterpriseDetail } = AuthStore.authData!;
      runInAction(() => (AuthStore.authData = { enterpriseDetail: { ...enterpriseDetail!, legalpersonIDNo: '' } }));
    }
    const id = bankCardsOwnedBy(platform.documents, 'enterprise-shipper')[0]?.id ?? '';
    const updateBank = jest.fn();
    await finish(() => PayNodeStore.editBank({ editBank: true, bankData: { ...bankData, id }, updateBank }));
    expect(screen.queryByLabelText(/^支付密码/)).toBeNull();
    await tap('修改');
    await toastIs('修改成功');
    expect(platform.bodiesOf('UpdateBankCard')).toEqual([{ ...card, bankCardId: id, ...own }]);
    expect(updateBank).toHaveBeenCalledTimes(1);
  });

  it.each([
    [{ isOK: false, message: '户名不符' }, '户名不符'],
    [false, '修改失败，请核对信息后重试'],
  ])('tells of a change that is answered with %j', async (answer, message) => {
    await begin('建设银行');
    platform.faults.answerNext('UpdateBankCard', answer);
    const updateBank = jest.fn();
    await finish(() => PayNodeStore.editBank({ editBank: true, bankData, updateBank }));
    await tap('修改');
    await toastIs(message);
    expect(updateBank).not.toHaveBeenCalled();
  });

  it('has the cards listed anew when the answer to a change is lost', async () => {
    await begin('建设银行');
    const id = bankCardsOwnedBy(platform.documents, 'enterprise-shipper')[0]?.id ?? '';
    await finish(() => Actions.open('BankList'));
    await screen.findByText('招商银行');
    platform.faults.set({ on: 'UpdateBankCard', answer: 'cut off', carriedOut: true });
    await finish(() => PayNodeStore.editBank({ editBank: true, bankData: { ...bankData, id }, updateBank() {} }));
    await tap('修改');
    await tap('返回');
    await screen.findByText('成都银行');
  });

  it('leaves the wallet as it was to who goes back', async () => {
    await begin();
    platform.settings.changeAccount(SHIPPER, { wallet: { channel: '农业银行', opened: false } });
    await tap('提现');
    await screen.findByText('本项资金收付服务由农业银行提供');
    await tap('返回');
    await screen.findByText('¥50000');
    await screen.findByText('提现');
  });

  it('checks the passwords, tells of a refused opening and keeps what was typed', async () => {
    await begin('中信');
    await finish(() => Actions.open('OpenWalletZX'));
    jest.spyOn(GlobalData, 'takePhoto').mockImplementation(async (receive) => receive('62 21'));
    await tap('扫描银行卡');
    const typed = { 银行名称: '成都银行', 人行号: '313', 支付密码: '246810' };
    for (const [label, value] of Object.entries(typed)) fill(label, value);
    await tap('绑卡');
    await screen.findByText('两次密码不一致');

    fill('确认支付密码', '246810');
    platform.faults.answerNext('Open', { isOK: false, message: '证件已过期' });
    await tap('绑卡');
    await toastIs('证件已过期');
    expect(screen.getByDisplayValue('6221')).toBeTruthy();
    expect(platform.bodiesOf('Open')).toEqual([
      {
        ...{ bankAccount: '6221', bankName: '成都银行', pufaHouseBankCode: '313', payPassword: digestOf('246810') },
        ...{ certificateNo: card.certificateNo, lostPhone: SHIPPER, email: `${SHIPPER}@example.com` },
        contactName: '张货主',
        enterprise_ChinaPay: { legalPerson: '张货主', cardHolderAddress: '天府大道 100 号', contactName: '张货主' },
      },
    ]);
  });

  it('at 浦发 tells the first thing that is wrong', async () => {
    await begin('浦发');
    await finish(() => Actions.open('OpenWalletPF'));
    const steps = [
      ['法人姓名输入错误', '法人姓名', '张货主'],
      ['法人身份证号输入错误', '法人身份证号', card.certificateNo],
      ['请输入正确的手机号', '预留手机号', SHIPPER],
      ['邮箱格式错误', '申请邮箱', 'a@example.com'],
      ['支付密码格式错误', '支付密码', '246810'],
      ['请填写确认支付密码', '确认支付密码', '246811'],
      ['两次密码不一致', '确认支付密码', '246810'],
      ['银行卡号错误', '卡号', '6221'],
      ['请选择银行类型', '银行名称', '成都银行'],
    ] as const;
    for (const [message, label, value] of steps) {
      await tap('开户');
      await toastIs(message);
      fill(label, value);
    }
    expect(platform.bodiesOf('Open')).toEqual([]);

    // The type once more, which changes nothing.
    const chooseOther = async () => {
      await tap(/^银行类型/);
      await press('其他银行');
      await tap('确定');
    };
    await chooseOther();
    fill('银行名称', '成都银行');
    await chooseOther();
    expect(valueOf('银行名称')).toBe('成都银行');
  });
});
