import { runInAction, when } from 'mobx';
import { connectPlatform } from 'backend/inProcess';
import { acceptedOrder, carrier, shipper } from 'backend/seed/freightSteps';
import { endLogin } from '@/network/loginSession';
import { Toast } from '@/platform/toast';
import { logInAs } from '../account/logIn.testing';
import { AuthFieldSettingStore } from '../certification/AuthFieldSettingStore';
import { getAutoPriceData, getCarrierLinePrice, getInformationFeeTips, linePayableOf } from '../dispatch/priceLookups';
import { CreditStore } from './CreditStore';
import { TaxStore } from './TaxStore';

const platform = connectPlatform();

beforeEach(() => {
  endLogin();
  platform.faults.clear();
});

test('the rate and the credit are learned for a certified account, and go with its login', async () => {
  expect(await TaxStore.getTaxRateByPlatform('O1E000', shipper)).toBe(false);
  await logInAs('13800000003');
  await when(() => TaxStore.taxStoreSuccess);
  await CreditStore.getIsOpenCredit();
  expect(CreditStore).toMatchObject({ isOpenCredit: true, enterPriseCredit: { balance: 20_000 } });

  expect([await TaxStore.getTaxRateByPlatform('O1E000', shipper), TaxStore.taxRateByPlatform]).toEqual([true, 6]);
  platform.faults.set({ on: 'GetTaxRate', answer: { status: 500 } });
  expect([await TaxStore.getTaxRateByPlatform('O1E000', shipper), TaxStore.taxRateByPlatform]).toEqual([false, 6]);

  endLogin();
  expect([TaxStore.taxStoreSuccess, TaxStore.taxRateByPlatform, CreditStore.isOpenCredit]).toEqual([false, -1, false]);
});

test('a line’s price counts while such prices are on, the line is of a priced kind and meant for the account', async () => {
  const { id, planId } = acceptedOrder(platform, shipper, carrier, 30, 100);
  await logInAs('13800000002');
  expect(await getCarrierLinePrice(id)).toEqual({});

  platform.settings.changePlatform({ pricing: { fixed: true } });
  runInAction(() => (AuthFieldSettingStore.isFixedPrice = true));
  const { linePrice = {} } = await getAutoPriceData(planId);
  expect([linePrice.freightPrice, linePayableOf(linePrice, 3000)]).toEqual([90, '300']);

  for (const line of [{ lineType: 'common' }, { lineType: 'regular', isSifangDoBusiness: true }] as const) {
    platform.settings.changePlatform({ pricing: { line } });
    expect(await getCarrierLinePrice(id)).toEqual({ answer: expect.objectContaining(line) });
  }

  await getInformationFeeTips(shipper);
  expect(Toast.current?.text).toBe('当前信息余额为1500，每笔运单5');
});
