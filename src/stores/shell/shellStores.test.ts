import { runInAction } from 'mobx';
import { endLogin } from '@/network/loginSession';
import { buildSettings } from '@/platform/buildSettings';
import { Push } from '@/platform/push';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { AuthStore } from '@/stores/certification/AuthStore';
import { HotUpdateStore } from '@/stores/update/HotUpdateStore';
import { AgreementStore } from './AgreementStore';
import { GlobalModalStore } from './GlobalModalStore';

test('one modal shows at a time, the most urgent first', () => {
  const setUpdate = (isUpdate: boolean) => runInAction(() => (HotUpdateStore.isUpdate = isUpdate));
  const setReminder = (isWanted: boolean) => runInAction(() => (AuthStore.isCertificateReturn = isWanted));
  setUpdate(true);
  setReminder(true);
  AgreementStore.setAgreementShowStatus(true);
  GlobalModalStore.setIsShowSureModifyPwd(true);
  GlobalModalStore.setIsShowModifyPwd(true);
  GlobalModalStore.setIsShowPublicSource(true);

  expect(GlobalModalStore.current).toBe('AutoUpdateModal');
  setUpdate(false);
  expect(GlobalModalStore.current).toBe('AgreementModal');
  AgreementStore.setAgreementShowStatus(false);
  expect(GlobalModalStore.current).toBe('CertificateReturnModal');
  setReminder(false);
  expect(GlobalModalStore.current).toBe('SureModifyPwdModal');
  GlobalModalStore.setIsShowSureModifyPwd(false);
  expect(GlobalModalStore.current).toBe('ModifyPwdModal');
  GlobalModalStore.setCanShowGloabalModal(false);
  expect(GlobalModalStore.current).toBeUndefined();
  GlobalModalStore.setCanShowGloabalModal(true);

  // What belongs to the account goes with its login.
  setReminder(true);
  endLogin();
  expect(GlobalModalStore.current).toBeUndefined();
});

describe('privacy agreement', () => {
  const key = StorageKeys.storeKey + buildSettings.clientKey;
  const start = jest.spyOn(Push, 'start');
  beforeEach(() => start.mockClear());

  test.each([
    ['never accepted', '', true],
    ['accepted for an older version', '0.9.0', true],
    ['accepted', buildSettings.currentVersion, false],
  ])('%s', async (_, accepted, isShown) => {
    StorageUtil.saveStringData(key, accepted);
    await AgreementStore.getHelpCenterListByOrgType();
    expect(AgreementStore.isCanShow).toBe(isShown);
    expect(start).toHaveBeenCalledTimes(isShown ? 0 : 1);
  });

  test('steps aside for its documents and starts the services once it is accepted', async () => {
    Actions.reset('MainScreen');
    AgreementStore.setAgreementShowStatus(true);
    GlobalModalStore.setIsShowSureModifyPwd(true);
    Actions.open('ComAgreement');
    expect([AgreementStore.isCanShow, GlobalModalStore.current]).toEqual([false, undefined]);
    Actions.pop();
    expect(AgreementStore.isCanShow).toBe(true);

    AgreementStore.handleClickKnow();
    expect(await StorageUtil.getStringData(key)).toBe(buildSettings.currentVersion);
    expect(AgreementStore.isCanShow).toBe(false);
    expect(start).toHaveBeenCalledTimes(1);
  });
});
