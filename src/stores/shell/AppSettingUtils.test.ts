import { answerOf } from 'backend/faults';
import { observable, runInAction, when } from 'mobx';
import { sessionsOf } from 'backend/model/accounts';
import { connectPlatform } from 'backend/inProcess';
import type { ConnectedStores } from '@/config/connectedStores';
import { standInStores } from '@/config/standInStores';
import { ApiTokenService } from '@/network/ApiTokenService';
import { AppSettingUtils } from './AppSettingUtils';
import { GlobalModalStore } from './GlobalModalStore';

const { documents, faults, settings, accountId } = connectPlatform();

test('an account gets its switches, and is asked to replace its initial password', async () => {
  const answer = (on: string, result: unknown) => faults.set({ on, answer: answerOf(result) });
  answer('AgreementTemplateType=driverStatementAgreement&isOpen=all', { totalCount: 1 });
  answer('GetIsOpenManagementExpense', true);
  settings.changePlatform({ pricing: { auto: true, fixed: true } });
  const held = observable({
    isExistDirverStatement: false,
    isAutoDenominated: false,
    isFixedPrice: false,
    isOpenManagementExpense: false,
  });
  standInStores({
    AuthFieldSettingStore: held as typeof held & ConnectedStores['AuthFieldSettingStore'],
    SettlementPayStore: held,
  });
  sessionsOf(documents).put({ id: 'token', accountId: accountId('13800000009') ?? '' });
  ApiTokenService.setToken('token');

  AppSettingUtils.getAppSetting();
  await when(() => Object.values(held).every(Boolean) && GlobalModalStore.isShowSureModifyPwd);

  // One that is refused takes no other along.
  faults.set({ on: 'GetSettingIsAutoDenominated', answer: { status: 403, body: '' } });
  runInAction(() => (held.isFixedPrice = false));
  await AppSettingUtils.getCustomerTemps();
  expect(held.isFixedPrice).toBe(true);
});
