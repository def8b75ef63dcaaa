import { runInAction } from 'mobx';
import { CommonRequest } from '@/config/CommonRequest';
import { GetAppInfoUtils } from '@/config/settings/GetAppInfoUtils';
import { GlobalData } from '@/config/settings/GlobalData';
import { ServerConfigStore } from '@/config/settings/ServerConfigStore';
import { SysConfigUtils } from '@/config/settings/SysConfigUtils';
import { NetWorkStore } from '@/network/NetWorkStore';
import { completeCommonData } from './commonData';

test('asks for what is missing, while there is a network, until all of it is there', () => {
  jest.useFakeTimers();
  const areas = jest.spyOn(CommonRequest, 'download_city').mockImplementation();
  const appInfo = jest.spyOn(GetAppInfoUtils, 'getAppInfo').mockResolvedValue();
  const serverConfig = jest.spyOn(ServerConfigStore, 'getServerConfig').mockImplementation();
  const sysConfig = jest.spyOn(SysConfigUtils, 'getSysConfig').mockResolvedValue();
  const asked = () => [areas, appInfo, serverConfig, sysConfig].map(({ mock }) => mock.calls.length);
  const pass = () => jest.advanceTimersByTime(10_000);

  completeCommonData();
  completeCommonData();
  expect(asked()).toEqual([0, 0, 0, 0]);
  pass();
  expect(asked()).toEqual([1, 1, 1, 1]);

  NetWorkStore.updateConnectStatus(false);
  pass();
  expect(asked()).toEqual([1, 1, 1, 1]);
  NetWorkStore.updateConnectStatus(true);
  expect(asked()).toEqual([2, 2, 2, 2]);

  GlobalData.setArea([]);
  GetAppInfoUtils.appInfoSet = { companyEmail: '', companyAddress: '', serivceTel: '' };
  runInAction(() => (ServerConfigStore.isFetchLogisticsSetting = true));
  pass();
  expect(asked()).toEqual([2, 2, 2, 3]);

  SysConfigUtils.setServiceURL('http://platform');
  SysConfigUtils.setSysVersion('1');
  pass();
  SysConfigUtils.setSysVersion('');
  pass();
  expect(asked()).toEqual([2, 2, 2, 3]);
});
