import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { when } from 'mobx';
import { observer } from 'mobx-react';
import type { ElementType } from 'react';
import { View } from 'react-native';
import { WebView } from 'react-native-webview';
import { stage } from 'backend/journeys/stage.testing';
import { bankCardsOwnedBy } from 'backend/model/bankCards';
import { codesOf } from 'backend/model/codes';
import { filesOf } from 'backend/model/files';
import { digestOf, faultOfPayPassword } from 'backend/model/payPassword';
import { walletOf } from 'backend/model/purses';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { OpeningContext } from '@/components/opening';
import { endLogin } from '@/network/loginSession';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions, type SceneKey } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { askPayPassword } from '@/stores/pay/askPayPassword';
import { BankCardManager } from '@/stores/pay/BankCardManager';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { BankCardInfo } from './cards/BankCardInfo';
import { BankCardOcr } from './cards/BankCardOcr';
import { BankDetails } from './cards/BankDetails';
import { BankList } from './cards/BankList';
import { CommonWebPage } from './CommonWebPage';
import { OrderOfPayment } from './manage/OrderOfPayment';
import { CheckPayPwd } from './password/CheckPayPwd';
import { CheckPhone } from './password/CheckPhone';
import { showPwdModal } from './password/PayPwdModal';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

const screens: Partial<Record<SceneKey, ElementType>> = {
  ...{ BankCardInfo, BankCardOcr, BankDetails, BankList },
  ...{ CheckPayPwd, CheckPhone, CommonWebPage, OrderOfPayment },
};

const Stack = observer(() =>
  Actions.stack.map((opening) => {
    const Scene = screens[opening.key];
    return (
      <View key={opening.id} aria-hidden={opening !== Actions.stack.at(-1)}>
        <OpeningContext value={opening}>{Scene && <Scene {...opening.props} />}</OpeningContext>
      </View>
    );
  }),
);

let platform: ReturnType<typeof stage>;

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
  render(
    <ModalLayer>
      <Stack />
    </ModalLayer>,
  );
}

const press = (name: string | RegExp) => act(async () => fireEvent.press(screen.getByRole('button', { name })));
const fill = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
async function type(digits: string) {
  for (const digit of digits) await press(digit);
}
const start = (work: () => unknown) => act(async () => void work());
const told = (text: string) => waitFor(() => expect(Toast.current?.text).toBe(text));
const stack = () => Actions.stack.slice(1).map(({ key }) => key);
const opensWallet = (password: string) =>
  !faultOfPayPassword(walletOf(platform.documents, 'enterprise-shipper'), digestOf(password));
const answerOnce = (on: string, envelope: object) =>
  platform.faults.set({ on, times: 1, answer: { status: 200, body: JSON.stringify(envelope) } });

/** Buttons take a quick second press for a slip of the finger: here every press comes long after the last. */
beforeAll(() => {
  let now = 0;
  jest.spyOn(performance, 'now').mockImplementation(() => (now += 2000));
  BugsnagHelper.init(() => {});
});

describe('the pay password', () => {
  it("gives its digest at the sixth digit, but a fuel card's only when the server agrees", async () => {
    await begin('13800000002');
    const entries: unknown[] = [];
    await start(async () => entries.push(await askPayPassword(), await askPayPassword({ isYouKa: true })));
    await type('1239');
    await press('完成');
    await told('密码错误');
    await press('删除');
    await type('456');
    await type('654321');
    await told('支付密码错误');
    await type('123456');
    await waitFor(() => expect(entries).toEqual([{ payPassword: digestOf('123456') }, {}]));
    expect(stack()).toEqual(['MineWallet']);
  });

  it('is changed with the old one and the new one twice', async () => {
    await begin();
    await start(PayNodeStore.jump2UpdatePwd);
    await screen.findByText('请验证支付密码');
    await type('123456');
    await type('111222');
    await type('222111');
    await told('两次密码不一致');
    await type('111222');
    await told('密码设置成功!');
    expect([stack(), opensWallet('111222')]).toEqual([['MineWallet'], true]);
  });

  it('is said to have perhaps changed when the answer is lost', async () => {
    await begin();
    platform.faults.set({ on: 'SetPayPassword', answer: 'cut off', carriedOut: true });
    await start(() => Actions.open('CheckPayPwd', { pwdType: 2, screen: 'MineWallet', oldPwd: digestOf('123456') }));
    await type('333444333444');
    await waitFor(() => expect(Toast.current?.text).toMatch('新密码可能已生效'));
    expect([stack(), opensWallet('333444')]).toEqual([['MineWallet'], true]);
  });

  it('waits in its sheet for the finish key, and forgets what was typed when that closes', async () => {
    await begin();
    const entries: unknown[] = [];
    await start(async () => entries.push(await showPwdModal('提现金额1元'), await showPwdModal('提现金额2元')));
    await type('999');
    await press('取消');
    await type('1234567');
    await press('完成');
    expect(entries).toEqual([undefined, digestOf('123456')]);
  });

  it('is reset by SMS, also when the phone could not be looked up at first', async () => {
    await begin();
    platform.faults.set({ on: 'SmsPhoneData', times: 1, answer: { status: 502 } });
    await start(() => Actions.open('CheckPhone'));
    await waitFor(() => expect(Toast.current?.kind).toBe('fail'));
    await press('获取验证码');
    await screen.findByText(/后重新获取/);
    expect(screen.getByText('138****0001')).toBeTruthy();
    await press('提交');
    await told('验证码输入错误');
    fill('请输入验证码', codesOf(platform.documents).list().at(-1)?.code ?? '');
    fill('请输入新密码', 'abcdef');
    await press('提交');
    await told('新密码输入错误');

    fill('请输入新密码', '000000');
    answerOnce('/ResetPayPassword', { success: true, result: false });
    await press('提交');
    await told('重置密码失败!');
    fill('请输入新密码', '246810');
    await press('提交');
    await told('密码重置成功!');
    expect([stack(), opensWallet('246810')]).toEqual([['MineWallet'], true]);
  });
});

describe('bank cards', () => {
  it("are never called missing after a failed load; a person's can be unbound, a public account can't", async () => {
    await begin();
    platform.faults.set({ on: 'GetBankCardList', times: 1, answer: { status: 502 } });
    await start(PayNodeStore.jump2MyBank);
    await screen.findByText('重试');
    expect(screen.queryByText(/还没有绑定/)).toBeNull();
    await press('重试');
    fireEvent.press(await screen.findByText('中国工商银行'));
    expect(screen.queryByText('解绑银行卡')).toBeNull();
    await press('返回');

    await press(/6214\*{6}6688/);
    const unbind = async (message: string) => {
      // The same write within a moment would be taken for a double tap.
      await act(() => new Promise((resolve) => setTimeout(resolve, 450)));
      await press('解绑银行卡');
      await press('确定');
      await told(message);
    };
    answerOnce('DeleteBankCard', { success: true, result: false });
    await unbind('解除绑定失败!');
    answerOnce('DeleteBankCard', { success: false, error: { message: '有提现正在处理' } });
    await unbind('有提现正在处理');
    expect(Actions.currentScene).toBe('BankDetails');
    await unbind('解除绑定成功!');
    await waitFor(() => expect(screen.queryAllByText('招商银行').length).toBe(0));
    expect(stack()).toEqual(['MineWallet', 'BankList']);
  });

  it('lead to a first password where the wallet has none, and never back to their form', async () => {
    await begin();
    const param = { accountType: 'personal', cardNum: '6217003810026896707', name: '张货主', bankCode: 'CCB' } as const;
    await start(() => Actions.open('BankCardInfo', { param }));
    expect(screen.getByText('中国建设银行')).toBeTruthy();
    answerOnce('AddBankCard', { success: true, result: { isSuccess: true, needSetPassword: true } });
    await press('同意协议并绑卡');
    await screen.findByText('设置6位支付密码');
    expect(stack()).toEqual(['MineWallet', 'CheckPayPwd']);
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
    for (const on of ['AddBankCard', 'DeleteBankCard'])
      platform.faults.set({ on, answer: 'cut off', carriedOut: true });
    await start(() => BankCardManager.addBankCard(card).catch(() => {}));
    await screen.findByText('北京银行');
    const [bound] = bankCardsOwnedBy(platform.documents, 'enterprise-shipper');
    await start(() => BankCardManager.relieve(bound!.id));
    await waitFor(() => expect(screen.queryAllByText('北京银行').length).toBe(0));
  });

  it('close nothing when their binding is answered after its form was left', async () => {
    await begin();
    await start(() => Actions.open('BalanceList'));
    await act(() => BankCardManager.addBankCard({ ...card, cardNumber: '6217003810026897' }, 'MineWallet'));
    expect([stack(), Toast.current?.text]).toEqual([['MineWallet', 'BalanceList'], '银行卡绑定成功!']);
  });

  it('are scanned; what is read after leaving is dropped', async () => {
    await begin();
    const callBack = jest.fn();
    for (const id of ['a.jpg', 'b.jpg']) {
      filesOf(platform.documents).put({ id, name: id, type: 'image/jpeg', scope: 'logon', data: '00', owner: '' });
    }
    const read = platform.faults.holdUp('BankCardOcr');
    await start(() => Actions.open('BankCardOcr', { imageId: 'a.jpg', callBack }));
    await press('下一步');
    await told('请先扫描银行卡');
    await press('返回');
    await start(read);

    const readNext = platform.faults.holdUp('BankCardOcr');
    await start(() => Actions.open('BankCardOcr', { imageId: 'b.jpg', callBack }));
    expect([screen.queryByText(/^6222/), screen.queryByText('识别中...')]).toEqual([null, expect.anything()]);
    await start(readNext);
    await screen.findByText('6222 0204 0203 8216 741');
    await press('下一步');
    expect([callBack.mock.calls, stack()]).toEqual([[['6222020402038216741']], ['MineWallet']]);
  });
});

describe("the bank's page", () => {
  const send = (eventName: string, data?: unknown) =>
    start(() =>
      screen.UNSAFE_getByType(WebView).props.onMessage({ nativeEvent: { data: JSON.stringify({ eventName, data }) } }),
    );
  const stays = ['MineWallet', 'CommonWebPage'];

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
    await send(eventName, data);
    expect([stack(), Toast.current?.text]).toEqual([scenes, message]);
  });

  it('is not opened empty', async () => {
    await begin();
    answerOnce('GetView', { success: true, result: { walletChannel: '宝付', viewType: 'url', content: null } });
    await act(() => PayNodeStore.jump2BalanceCharge());
    expect([stack(), Toast.current?.kind]).toEqual([['MineWallet'], 'fail']);
  });

  it('closes only itself after a payment, whatever its opener has done', async () => {
    await begin();
    await start(() => Actions.open('CommonWebPage', { html: '<p>', callBack: () => Actions.open('BalanceList') }));
    await send('onPayComplete', 'success');
    expect(stack()).toEqual(['MineWallet', 'BalanceList']);
  });
});

it('moves the chosen account through the order of deduction, but not out of it', async () => {
  await begin();
  await start(() => Actions.open('OrderOfPayment'));
  await press('余额');
  expect(screen.getByRole('button', { name: '向上' })).toBeDisabled();
  await press('向下');
  await press('向下');
  await press('向上');
  expect(screen.getAllByText(/余额|储蓄卡/)[1]).toHaveTextContent('余额');
});
