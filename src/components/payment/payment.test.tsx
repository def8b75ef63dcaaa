import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observable, runInAction, when } from 'mobx';
import { connectPlatform } from 'backend/inProcess';
import { advancesOn, feeIdOf } from 'backend/model/fees/payments';
import { digestOf } from 'backend/model/payPassword';
import { acceptedOrder, carrier, sendDriver, shipper } from 'backend/seed/freightSteps';
import type { PayWay } from '@/config/money/payWays';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { isRecord } from '@/platform/isRecord';
import { Actions, type SceneProps } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { BillReview, PayCenter } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { PayNodeStore } from '@/stores/pay/PayNodeStore';
import { PayForm } from '@/stores/settlement/PayForm';
import { PayUtil } from '@/stores/settlement/PayUtil';
import { watchForNew } from '../buttons/sendOnce';
import { CommonRow } from '../form/CommonRow';
import { ModalLayer } from '../modal/ModalLayer';
import { takeTime, toastIs } from '../scenes.testing';
import { financeNumberRow, payTypeRow, platformPayRow, proceedsRow, receivingAccountRow } from './payRows';
import { runPayment } from './runPayment';

const platform = connectPlatform();
const chen = 'driver-13800000005';
const formFor = (payWay: PayWay, payee = () => ({ driverId: chen })) => {
  const form = new PayForm({ payee, isAdvance: true, showsProceeds: () => true });
  form.choosePayWay(payWay);
  return form;
};

beforeAll(async () => {
  await logInAs('13800000002');
  await ServerConfigStore.getServerConfig();
  await when(() => !!PayNodeStore.walletChannel);
});

beforeEach(() => {
  platform.faults.clear();
  Toast.hide();
  PayNodeStore.setChannel('Brasmor');
  Actions.reset('MainScreen');
});

/** Advances on a waybill of its own, each a little larger: no request is a double tap. */
function advancing(payWay: PayWay, from = 100) {
  const waybill = sendDriver(platform, acceptedOrder(platform, shipper, carrier, 30, 2000), 30, 2000);
  const form = formFor(payWay);
  const feeId = feeIdOf(waybill);
  let amount = from;
  const pay = () => {
    const preMoney = amount++;
    return runPayment({
      subject: feeId,
      form,
      amount: preMoney,
      mayEndAtBank: PayNodeStore.endsAtBank(form),
      send: (payPassword) =>
        BillReview.getCarrierOrderService().additionalPrePay({
          ...{ feeId, preMoney, splitPoint: 'onRoad', realReceiverId: chen },
          prePayInfo: { ...form.prePayInfo, payPassword },
        }),
      watch: watchForNew(async () => {
        const records = BillReview.getPayServiceProxy().getDriverPrePayRecodeList;
        const { items = [] } = await records.byKey({ 'Condition.KeyVal': waybill.billCode });
        return items.map(({ prePayId }) => prePayId);
      }),
    });
  };
  return { pay, paid: () => advancesOn(platform.documents, waybill).map((advance) => advance.amount) };
}

/** Plays the scene that a payment opens, through a callback among its properties. */
async function answerScene(key: 'CheckPayPwd' | 'CommonWebPage', callback: string, value?: string) {
  await when(() => Actions.currentScene === key);
  const { props } = Actions.stack.at(-1)!;
  const call = isRecord(props) && props[callback];
  if (typeof call === 'function') call(value);
}

const press = async (label: string) => fireEvent.press(await screen.findByText(label));

describe('a payment', () => {
  test('from the balance waits for the password, alone, and sends nothing when the user backs out', async () => {
    const { pay, paid } = advancing('balance');
    const left = pay();
    await when(() => Actions.currentScene === 'CheckPayPwd');
    expect(await pay()).toBe(false);
    Actions.pop();
    expect(await left).toBe(false);

    const refused = pay();
    await answerScene('CheckPayPwd', 'checkPwdSuccess', digestOf('000000'));
    await expect(refused).rejects.toEqual([]);
    expect(Toast.current?.text).toBe('支付密码错误');

    const made = pay();
    await answerScene('CheckPayPwd', 'checkPwdSuccess', digestOf('123456'));
    expect([await made, paid(), Toast.current?.text]).toEqual([true, [103], '支付成功']);
  });

  test('by bank card asks first when the channel takes it for large', async () => {
    render(<ModalLayer />);
    PayNodeStore.setChannel('平安银企直联');
    const { pay, paid } = advancing('bankcard', 50_001);
    const cancelled = pay();
    await press('取消');
    expect([await cancelled, paid()]).toEqual([false, []]);
    const made = pay();
    await press('确定');
    expect([await made, paid()]).toEqual([true, [50_002]]);
  });

  test('ends at the bank’s page where the answer leads to one, and is paid on the bank’s word alone', async () => {
    platform.settings.changeAccount('13800000002', { wallet: { channel: '宝付' } });
    const payAtBank = async (leave: () => unknown) => {
      const paying = advancing('balance', 300).pay();
      await answerScene('CheckPayPwd', 'checkPwdSuccess', digestOf('123456'));
      await when(() => Actions.currentScene === 'CommonWebPage');
      leave();
      return paying;
    };
    const reported = payAtBank(() => void answerScene('CommonWebPage', 'callBack'));
    expect([await reported, Toast.current?.text]).toEqual([true, '支付成功']);
    Actions.reset('MainScreen');
    expect(await payAtBank(() => Actions.pop())).toBe(false);
    expect(Toast.current?.text).toMatch('结果未知');

    // The page never came: what the server lists isn't paid.
    Toast.hide();
    PayNodeStore.setChannel('宝付');
    platform.faults.set({ on: 'AdditionalPrePay', times: 1, answer: 'cut off' });
    const lost = advancing('balance', 400).pay();
    await answerScene('CheckPayPwd', 'checkPwdSuccess', digestOf('123456'));
    expect([await lost, Toast.current?.text]).toEqual([false, expect.stringMatching('结果未知')]);
    platform.settings.changeAccount('13800000002', { wallet: { channel: 'Brasmor' } });
  });

  test('of which nobody knows keeps its warning when other requests fail on the same dead line', async () => {
    const { pay } = advancing('bankcard');
    platform.faults.set({ on: '/api/', answer: { status: 502, body: '<html>' } });
    expect(await pay()).toBe(false);
    await expect(PayCenter.getWalletService().balance()).rejects.toEqual([]);
    expect(Toast.current?.text).toMatch('结果未知');
  });
});

describe('a payment form', () => {
  test('offers the advances that the channel allows', () => {
    expect(PayUtil.getPrePayTypes()).toEqual(['balance', 'bankcard', 'oilcard', 'offonline']);
    PayNodeStore.setChannel('中信');
    expect(PayUtil.getPrePayTypes()).toEqual(['bankcard', 'oilcard', 'offonline']);
  });

  test('takes no default account over a choice, and keeps none of another way or driver', async () => {
    const payee = observable({ driverId: chen });
    const form = formFor('balance', () => payee);
    const late = form.getDefaultPayData();
    void form.setAccount({ bankId: 'chosen' });
    await late;
    expect(form.account?.bankId).toBe('chosen');

    form.setPlatformPay(true);
    expect(form.isPlatformPaymentAgent).toBe(true);
    form.choosePayWay('oilcard');
    expect(form.isPlatformPaymentAgent).toBe(false);
    form.choosePayWay('bankcard');
    expect(form.account).toBeUndefined();
    await when(() => !!form.proceeds);
    expect(form.account).toMatchObject({ receiverId: chen, cardType_Text: '银行卡' });
    runInAction(() => (payee.driverId = 'driver-13900000022'));
    expect([form.account, form.proceeds]).toEqual([undefined, undefined]);
  });

  test.each([{ way: 'balance' as const }, { driverId: 'driver-13900000022' }])(
    'takes no account that was picked before there was another way or driver: %j',
    (change) => {
      const now = observable<{ way: PayWay; driverId: string }>({ way: 'oilcard', driverId: chen });
      const form = new PayForm({ payee: () => ({ driverId: now.driverId }), presetWay: () => now.way });
      form.chooseAccount();
      runInAction(() => Object.assign(now, change));
      const { chooseBack } = Actions.stack.at(-1)!.props as Required<SceneProps['GetPayData']>;
      chooseBack({ receiverId: chen });
      expect([form.payWay, form.account]).toEqual([now.way, undefined]);
    },
  );

  test('shows and sends offline fields only while the way is offline', async () => {
    const form = formFor('offonline');
    const rows = [payTypeRow, financeNumberRow, receivingAccountRow, proceedsRow].map((rowOf) => rowOf(form));
    render(
      <>
        <CommonRow array={[...rows, platformPayRow(form, 'mine.sup_76')]} />
        <ModalLayer />
      </>,
    );
    takeTime();
    platform.faults.set({ on: 'GetPayTypes', times: 1, answer: { status: 502 } });
    await press('请选择付款方式');
    await toastIs('呀，出了一点小状况!');
    // A kind without a name is left out.
    platform.faults.answerNext('GetPayTypes', [
      { label: null, value: 'cash' },
      { label: '核销', value: 'writeOff' },
    ]);
    await press('请选择付款方式');
    await press('核销');
    fireEvent.changeText(screen.getByPlaceholderText(/财务记账号/), '42');
    expect(form.isWriteOff).toBe(true);
    expect(form.prePayInfo).toMatchObject({ payWayCode: 'writeOff', bankTradeNo: '42', isNeedPlatformHelpPay: false });

    act(() => form.choosePayWay('bankcard'));
    await screen.findByText(/司机账户当月收款/);
    await press('申请平台付款');
    expect([form.isWriteOff, Toast.current?.text]).toEqual([false, '当前支付方式必须为平台付款']);
    expect(form.prePayInfo).toMatchObject({ payWayCode: undefined, bankTradeNo: '', isNeedPlatformHelpPay: true });
  });
});
