/*
 * Runs the pay screens and stores against a staged backend and checks what the user sees, which
 * scenes stay open and what the backend has stored. Each test calls `begin` first, which sets up a
 * fresh stage, logs a user in, opens the wallet and renders the scenes. The tests then type and
 * tap by visible Chinese labels. Failures are made on purpose through `platform.faults`: refused
 * answers, answers lost on their way, and answers that are held up.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { when } from 'mobx';
import { WebView } from 'react-native-webview';
import { stage } from 'backend/journeys/stage.testing';
import { bankCardsOwnedBy } from 'backend/model/bankCards';
import { codesOf } from 'backend/model/codes';
import { filesOf } from 'backend/model/files';
import { digestOf, faultOfPayPassword } from 'backend/model/payPassword';
import { walletOf } from 'backend/model/purses';
import {
  fillAt,
  isGone,
  keyIn,
  openScenes,
  renderScenes,
  start,
  takeTime,
  tap,
  toastIs,
} from '@/components/scenes.testing';
import { endLogin } from '@/network/loginSession';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { askPayPassword } from '@/stores/pay/askPayPassword';
import { BankCardManager } from '@/stores/pay/BankCardManager';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayStore } from '@/stores/pay/PayStore';
import { BankCardInfo } from './cards/BankCardInfo';
import { BankCardOcr } from './cards/BankCardOcr';
import { BankDetails } from './cards/BankDetails';
import { BankList } from './cards/BankList';
import { CommonWebPage } from './CommonWebPage';
import { OrderOfPayment } from './manage/OrderOfPayment';
import { CheckPayPwd } from './password/CheckPayPwd';
import { CheckPhone } from './password/CheckPhone';
import { showPwdModal } from './password/PayPwdModal';

const screens = {
  ...{ BankCardInfo, BankCardOcr, BankDetails, BankList },
  ...{ CheckPayPwd, CheckPhone, CommonWebPage, OrderOfPayment },
};

let platform: ReturnType<typeof stage>;

/**
 * The order matters: the old login ends before the new phone acts, and the wallet's state is
 * loaded before its scene opens. Toasts are hidden last, so one left over from before can't
 * satisfy a check.
 */
async function begin(phone = '13800000001') {
  platform = stage();
  endLogin();
  platform.actAs(phone);
  LoginStore.getUserInfo();
  await when(() => AuthStore.isAuthed);
  await PayNodeStore.catView();
  Actions.reset('MainScreen');
  Actions.open('MineWallet');
  Toast.hide();
  renderScenes(screens);
}

/**
 * Asks the backend's own check about the stored wallet, so a test proves the write itself and not
 * just the message on the screen.
 */
const opensWallet = (password: string) =>
  !faultOfPayPassword(walletOf(platform.documents, 'enterprise-shipper'), digestOf(password));

/** The same write within a moment would be taken for a double tap. */
const pause = () => act(() => new Promise((resolve) => setTimeout(resolve, 450)));

beforeAll(() => {
  takeTime();
  BugsnagHelper.init(() => {});
});

describe('the pay password', () => {
  it("gives its digest at the sixth digit, but a fuel card's only when the server agrees", async () => {
    await begin('13800000002');
    const entries: unknown[] = [];
    // The second question is asked only when the first is answered, and `push` runs after both.
    // `entries` therefore stays empty until the fuel card's entry has been accepted too.
    await start(async () => entries.push(await askPayPassword(), await askPayPassword({ isYouKa: true })));
    // Four digits are too few, so the finish key complains and keeps them.
    await keyIn('1239');
    await tap('完成');
    await toastIs('密码错误');
    // Deleting leaves '123', and '456' makes it the full '123456'. This entry is given without the
    // finish key.
    await tap('删除');
    await keyIn('456');
    // The second question checks with the server: the wrong password is refused, and the same
    // screen takes another entry.
    await keyIn('654321');
    await toastIs('支付密码错误');
    await keyIn('123456');
    await waitFor(() => expect(entries).toEqual([{ payPassword: digestOf('123456') }, {}]));
    expect(openScenes()).toEqual(['MineWallet']);
  });

  it('is changed with the old one and the new one twice', async () => {
    await begin();
    await start(PayNodeStore.jump2UpdatePwd);
    await screen.findByText('请验证支付密码');
    await keyIn('123456');
    // The new password and a repeat that differs. The first of them is kept, so typing '111222'
    // once more is enough to finish.
    await keyIn('111222');
    await keyIn('222111');
    await toastIs('两次密码不一致');
    await keyIn('111222');
    await toastIs('密码设置成功!');
    expect([openScenes(), opensWallet('111222')]).toEqual([['MineWallet'], true]);

    // The password is '111222' by now, so '123456' is the wrong old one. The refusal comes only
    // after all three entries, and the stored password stays.
    await start(PayNodeStore.jump2UpdatePwd);
    for (const entry of ['123456', '333444', '333444']) await keyIn(entry);
    await toastIs('密码设置失败，请核对原支付密码');
    expect([openScenes(), opensWallet('111222')]).toEqual([['MineWallet'], true]);
  });

  it('loses no digit between two entries that are typed at one pace', async () => {
    await begin();
    await start(() => Actions.open('CheckPayPwd', { pwdType: 2, screen: 'MineWallet' }));
    let moment = performance.now();
    // Each reading of the clock moves it by a hundredth of a millisecond, so the presses come
    // almost at once.
    takeTime().mockImplementation(() => (moment += 0.01));
    // Seven presses: six fill the first entry, and the seventh has to count as the first digit of
    // the repeat, hence '1/6'.
    for (const digit of '8888888') {
      // Looked up anew for each press, because the sixth digit brings up the second entry.
      const key = screen.getByRole('button', { name: digit });
      await act(async () => fireEvent.press(key, { nativeEvent: { pageX: 195, pageY: 700 } }));
    }
    // Undoes the special clock, which would otherwise stay for the tests that follow.
    takeTime();
    expect(screen.getByRole('status')).toHaveAccessibleName('请再次确认密码 1/6');
  });

  it('is said to have perhaps changed when the answer is lost', async () => {
    await begin();
    // The backend carries out the write, but its answer never arrives whole.
    platform.faults.set({ on: 'SetPayPassword', answer: 'cut off', carriedOut: true });
    await start(() => Actions.open('CheckPayPwd', { pwdType: 2, screen: 'MineWallet', oldPwd: digestOf('123456') }));
    // Twelve digits are the new password and its repeat. The old one isn't asked for, as its
    // digest came with the scene.
    await keyIn('333444333444');
    await waitFor(() => expect(Toast.current?.text).toMatch('新密码可能已生效'));
    expect([openScenes(), opensWallet('333444')]).toEqual([['MineWallet'], true]);
  });

  it('waits in its sheet for the finish key, and forgets what was typed when that closes', async () => {
    await begin();
    const entries: unknown[] = [];
    // The second sheet opens only after the first has closed.
    await start(async () => entries.push(await showPwdModal('提现金额1元'), await showPwdModal('提现金额2元')));
    await keyIn('999');
    await tap('取消');
    // The seventh digit is ignored, which leaves '123456'. Had the '999' of the cancelled sheet
    // been kept, the digest would be that of '999123'.
    await keyIn('1234567');
    await tap('完成');
    expect(entries).toEqual([undefined, digestOf('123456')]);
  });

  it('is reset by SMS, also when the phone could not be looked up at first', async () => {
    await begin();
    // Only the first look-up fails. Asking for the code looks the phone up again, and the masked
    // phone on the screen shows that this worked.
    platform.faults.set({ on: 'SmsPhoneData', times: 1, answer: { status: 502 } });
    await start(() => Actions.open('CheckPhone'));
    await waitFor(() => expect(Toast.current?.kind).toBe('fail'));
    await tap('获取验证码');
    await screen.findByText(/后重新获取/);
    expect(screen.getByText('138****0001')).toBeTruthy();
    // With both fields empty, the message is the one about the code, which is checked first.
    await tap('提交');
    await toastIs('验证码输入错误');
    // Reads the newest code from the backend's store, in place of the SMS.
    fillAt('请输入验证码', codesOf(platform.documents).list().at(-1)?.code ?? '');
    fillAt('请输入新密码', 'abcdef');
    await tap('提交');
    await toastIs('新密码输入错误');

    fillAt('请输入新密码', '000000');
    // An answer of `false` is a refusal without an error. The form stays filled in, so only the
    // password is typed anew below.
    platform.faults.answerNext('/ResetPayPassword', false);
    await tap('提交');
    await toastIs('重置密码失败!');
    fillAt('请输入新密码', '246810');
    await tap('提交');
    await toastIs('密码重置成功!');
    expect([openScenes(), opensWallet('246810')]).toEqual([['MineWallet'], true]);
  });
});

describe('bank cards', () => {
  it("are never called missing after a failed load; a person's can be unbound, a public account can't", async () => {
    await begin();
    // A list that failed to load must offer a retry. Saying that no card is bound would be wrong,
    // as nothing is known yet.
    platform.faults.set({ on: 'GetBankCardList', times: 1, answer: { status: 502 } });
    await start(PayNodeStore.jump2MyBank);
    await screen.findByText('重试');
    expect(screen.queryByText(/还没有绑定/)).toBeNull();
    await tap('重试');
    // This card belongs to a public account, so its details have no button to unbind it.
    fireEvent.press(await screen.findByText('中国工商银行'));
    expect(screen.queryByText('解绑银行卡')).toBeNull();
    await tap('返回');

    await tap(/6214\*{6}6688/);
    // Waits first, since the same request is sent several times in a row and would be dropped as a
    // double tap.
    const unbind = async (message: string) => {
      await pause();
      await tap('解绑银行卡');
      await tap('确定');
      await toastIs(message);
    };
    platform.faults.answerNext('DeleteBankCard', false);
    await unbind('解除绑定失败!');
    // A refusal with the server's own words: they are shown in place of the general message.
    const body = JSON.stringify({ success: false, error: { message: '有提现正在处理' } });
    platform.faults.set({ on: 'DeleteBankCard', times: 1, answer: { body } });
    await unbind('有提现正在处理');
    // Both refusals have left the details open. Only the success below closes them and takes the
    // card off the list.
    expect(Actions.currentScene).toBe('BankDetails');
    await unbind('解除绑定成功!');
    await isGone('招商银行');
    expect(openScenes()).toEqual(['MineWallet', 'BankList']);
  });

  it('lead to a first password where the wallet has none, and never back to their form', async () => {
    await begin();
    const param = { accountType: 'personal', cardNum: '6217003810026896707', name: '张货主', bankCode: 'CCB' } as const;
    await start(() => Actions.open('BankCardInfo', { param }));
    expect(screen.getByText('中国建设银行')).toBeTruthy();
    // The binding succeeds, and its answer says that the wallet still needs a password.
    platform.faults.answerNext('AddBankCard', { isSuccess: true, needSetPassword: true });
    await tap('同意协议并绑卡');
    await screen.findByText('设置6位支付密码');
    // `BankCardInfo` is gone from the open scenes, so going back from the password leads to the
    // wallet.
    expect(openScenes()).toEqual(['MineWallet', 'CheckPayPwd']);
  });

  const card = {
    cardType: 'personal',
    cardNumber: '6217003810026896',
    bankName: '北京银行',
    bankCode: 'BJBANK',
  } as const;

  it('are listed as the server has them after a binding or an unbinding whose answer is lost', async () => {
    await begin();
    await start(() => Actions.open('BankList'));
    await screen.findByText('招商银行');
    // Both writes are carried out while their answers are lost, so only a fresh load of the list
    // can show the outcome.
    for (const on of ['AddBankCard', 'DeleteBankCard'])
      platform.faults.set({ on, answer: 'cut off', carriedOut: true });
    // The lost answer rejects the call. That is expected here, and the list is what counts.
    await start(() => BankCardManager.addBankCard(card).catch(() => {}));
    await screen.findByText('北京银行');
    const [bound] = bankCardsOwnedBy(platform.documents, 'enterprise-shipper');
    await start(() => BankCardManager.relieve(bound!.id));
    await isGone('北京银行');
    // It has come through, so the server refuses another.
    const { current: doubt } = Toast;
    // The spy lets the call through, so it records the refusal while `Toast.current` shows what is
    // really on display.
    const fail = jest.spyOn(Toast, 'fail');
    platform.faults.clear();
    await pause();
    await act(() => BankCardManager.relieve(bound!.id));
    // The same toast object is still shown although the refusal was reported once: the message
    // about the unsure outcome isn't pushed aside.
    expect([Toast.current, fail.mock.calls]).toEqual([doubt, [['银行卡不存在', undefined]]]);
  });

  it('close nothing when their binding is answered after its form was left', async () => {
    await begin();
    // Opens the password screen above the wallet. The binding answered next must leave it open,
    // although it names 'MineWallet' as the scene to return to.
    await start(askPayPassword);
    await act(() => BankCardManager.addBankCard({ ...card, cardNumber: '6217003810026897' }, 'MineWallet'));
    expect([openScenes(), Toast.current?.text]).toEqual([['MineWallet', 'CheckPayPwd'], '银行卡绑定成功!']);
  });

  it('are scanned; what is read after leaving is dropped', async () => {
    await begin();
    const callBack = jest.fn();
    for (const id of ['a.jpg', 'b.jpg']) {
      filesOf(platform.documents).put({ id, name: id, type: 'image/jpeg', scope: 'logon', data: '00', owner: '' });
    }
    // Holds the answer back until the returned function is called, so the screen can be left while
    // the reading is under way.
    const read = platform.faults.holdUp('BankCardOcr');
    await start(() => Actions.open('BankCardOcr', { imageId: 'a.jpg', callBack }));
    await tap('下一步');
    await toastIs('请先扫描银行卡');
    await tap('返回');
    await start(read);

    const readNext = platform.faults.holdUp('BankCardOcr');
    await start(() => Actions.open('BankCardOcr', { imageId: 'b.jpg', callBack }));
    // The first card's late result doesn't show up in the second scan, which is still at work.
    expect([screen.queryByText(/^6222/), screen.queryByText('识别中...')]).toEqual([null, expect.anything()]);
    await start(readNext);
    await screen.findByText('6222 0204 0203 8216 741');
    await tap('下一步');
    // One call in all, from the second scan, with the spaces of the displayed number taken out.
    expect([callBack.mock.calls, openScenes()]).toEqual([[['6222020402038216741']], ['MineWallet']]);
  });
});

describe("the bank's page", () => {
  // Calls the web view's handler directly with JSON text, the form in which a page posts its
  // messages. An undefined `data` drops out of that text.
  const send = (eventName: string, data?: unknown) =>
    start(() =>
      screen.UNSAFE_getByType(WebView).props.onMessage({ nativeEvent: { data: JSON.stringify({ eventName, data }) } }),
    );
  // The table rows share this very array, and the check on the balance compares by identity. A
  // copy with the same names would count as a page that has closed.
  const stays = ['MineWallet', 'CommonWebPage'];

  // The result of `onTakeResult` is given once as JSON text and once as an object, and both have
  // to be understood.
  it.each([
    ['onPayComplete', 'fail', stays, undefined],
    ['onTakeResult', '{"result":false,"errorMsg":"余额不足"}', stays, '余额不足'],
    ['onTakeResult', { result: true }, [], undefined],
    ['onWithdrawSuccess', undefined, ['MineWallet'], '提现已申请!'],
    ['onRechargeSuccess', undefined, ['MineWallet'], '充值成功'],
    ['onCloseH5', undefined, ['MineWallet'], undefined],
  ])('reports %s with %j', async (eventName, data, scenes, message) => {
    await begin();
    await start(() => Actions.open('CommonWebPage', { url: 'https://bank.example' }));
    // Clears the calls counted so far, so that only those caused by the message are checked.
    const getBalance = jest.spyOn(PayStore, 'getBalance').mockClear();
    await send(eventName, data);
    expect([openScenes(), Toast.current?.text]).toEqual([scenes, message]);
    expect(getBalance).toHaveBeenCalledTimes(scenes === stays ? 0 : 1);
  });

  it('keeps its history when a load fails, and closes by its right item, which may be blank', async () => {
    await begin();
    await start(() => Actions.open('CommonWebPage', { url: 'https://bank.example', showRightBtn: false }));
    const page = () => screen.UNSAFE_getByType(WebView).props;
    // The page has a history, so the back button mustn't close the scene, even after the failed
    // load.
    const nativeEvent = { url: 'https://bank.example/pay', canGoBack: true };
    await start(() => {
      page().onNavigationStateChange(nativeEvent);
      page().onError({ nativeEvent });
    });
    expect(screen.getByText('重试')).toBeTruthy();
    await tap('返回');
    expect(openScenes()).toEqual(stays);
    // The right item has a blank label here and still closes the page when tapped.
    await tap(' ');
    expect(openScenes()).toEqual(['MineWallet']);
  });

  it('is not opened empty', async () => {
    await begin();
    // Without content there is nothing to open, so the wallet stays in front and a failure is
    // shown.
    platform.faults.answerNext('GetView', { walletChannel: '宝付', viewType: 'url', content: null });
    await act(() => PayNodeStore.jump2BalanceCharge());
    expect([openScenes(), Toast.current?.kind]).toEqual([['MineWallet'], 'fail']);
  });

  it('closes only itself after a payment, whatever its opener has done', async () => {
    await begin();
    // The callback opens another scene on top. Closing whichever scene is in front would then take
    // away the wrong one.
    await start(() => Actions.open('CommonWebPage', { html: '<p>', callBack: () => Actions.open('BalanceList') }));
    await send('onPayComplete', 'success');
    expect(openScenes()).toEqual(['MineWallet', 'BalanceList']);
  });
});

it('moves the chosen account through the order of deduction, but not out of it', async () => {
  await begin();
  await start(() => Actions.open('OrderOfPayment'));
  // The balance starts at the top, where moving up is disabled. Down, down and up take it from
  // index 0 to 1, 2 and back to 1, which the last line checks.
  await tap('余额');
  expect(screen.getByRole('button', { name: '向上' })).toBeDisabled();
  await tap('向下');
  await tap('向下');
  await tap('向上');
  expect(screen.getAllByText(/余额|储蓄卡/)[1]).toHaveTextContent('余额');
});
