import { waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { connectPlatform } from 'backend/inProcess';
import { acceptedOrder, carrier, shipper } from 'backend/seed/freightSteps';
import type { PayWay } from '@/config/money/payWays';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { endLogin } from '@/network/loginSession';
import { Toast } from '@/platform/toast';
import { logInAs } from '../account/logIn.testing';
import { AuthFieldSettingStore } from '../certification/AuthFieldSettingStore';
import { getAutoPriceData, getCarrierLinePrice, getInformationFeeTips, linePayableOf } from '../dispatch/priceLookups';
import { CreditStore } from './CreditStore';
import { PayForm } from './PayForm';

const platform = connectPlatform();

beforeEach(() => {
  endLogin();
  platform.faults.clear();
});

test('the credit is learned for a certified account, and goes with its login', async () => {
  await logInAs('13800000003');
  await CreditStore.getIsOpenCredit();
  expect(CreditStore).toMatchObject({ isOpenCredit: true, enterPriseCredit: { balance: 20_000 } });

  endLogin();
  expect(CreditStore.isOpenCredit).toBe(false);
});

test('a line’s price counts while such prices are on, the line is of a priced kind and meant for the account', async () => {
  const { id, planId } = acceptedOrder(platform, shipper, carrier, 30, 100);
  await logInAs('13800000002');
  expect(await getCarrierLinePrice(id)).toEqual({});

  platform.settings.changePlatform({ pricing: { fixed: true } });
  runInAction(() => (AuthFieldSettingStore.isFixedPrice = true));
  const { linePrice = {} } = await getAutoPriceData(planId);
  expect([linePrice.freightPrice, linePayableOf(linePrice, 3000)]).toEqual([90, '300']);
  expect(linePayableOf({ ...linePrice, linePayable: 'no' }, 3000)).toBeUndefined();

  for (const line of [{ lineType: 'common' }, { lineType: 'regular', isSifangDoBusiness: true }] as const) {
    platform.settings.changePlatform({ pricing: { line } });
    expect(await getCarrierLinePrice(id)).toEqual({ answer: expect.objectContaining(line) });
  }

  await getInformationFeeTips(shipper);
  expect(Toast.current?.text).toBe('当前信息余额为1500，每笔运单5');
});

test('what was chosen for an advance before the bank was known holds as far as that offers it', async () => {
  platform.settings.changeAccount('13800000002', { wallet: { channel: '宝付' } });
  await ServerConfigStore.getServerConfig();
  const release = platform.faults.holdUp('GetView');
  await logInAs('13800000002');
  const formFor = (payWay: PayWay) => {
    const form = new PayForm({ isAdvance: true });
    form.choosePayWay(payWay);
    form.setPlatformPay(true);
    return form;
  };
  const [balance, card] = [formFor('balance'), formFor('bankcard')];
  const chosen = () => [balance.payWay, balance.isPlatformPaymentAgent, card.payWay];
  expect(chosen()).toEqual(['balance', true, 'bankcard']);
  release();
  await waitFor(() => expect(chosen()).toEqual(['balance', false, undefined]));
});
