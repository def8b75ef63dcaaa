import { runInAction, when } from 'mobx';
import { Linking } from 'react-native';
import { connectPlatform } from 'backend/inProcess';
import { GlobalConstants } from '@/config/GlobalConstants';
import { GlobalData } from '@/config/settings/GlobalData';
import { ApiTokenService } from '@/network/ApiTokenService';
import { ApiUrlSettings } from '@/network/serviceConfig';
import { buildSettings } from '@/platform/buildSettings';
import { hotUpdate, type ScriptPackage } from '@/platform/hotUpdate';
import { restart } from '@/platform/restart';
import { Toast } from '@/platform/toast';
import { isOlder } from './appStore';
import { HotUpdateStore } from './HotUpdateStore';
import type { VersionAnswer } from './VersionApi';

jest.mock('@/platform/hotUpdate', () => ({
  hotUpdate: { label: 'v12', check: jest.fn(async () => undefined), download: jest.fn(async () => {}) },
}));
jest.mock('@/platform/restart', () => ({ restart: jest.fn(async () => {}) }));

const { faults } = connectPlatform();

const answer = (body: unknown, status = 200) =>
  faults.set({ on: 'GetVersion', answer: { status, body: typeof body === 'string' ? body : JSON.stringify(body) } });

const check = (manual?: boolean) => HotUpdateStore.checkUpdate(manual);

beforeEach(() => {
  jest.replaceProperty(GlobalConstants as { isIOS: boolean }, 'isIOS', false);
  faults.clear();
  Toast.hide();
  HotUpdateStore.closeAppOffer();
  runInAction(() => (HotUpdateStore.isUpdate = HotUpdateStore.isAppUpdate = false));
  jest.clearAllMocks();
});
afterEach(() => jest.restoreAllMocks());

test.each<[name: string, body: VersionAnswer | string, status: number, offer: boolean, text: string | undefined]>([
  ['a newer app', { code: 1, isCanUpdate: true }, 200, true, undefined],
  ['the newest app', { code: 1 }, 200, false, '当前已是最新版本'],
  ['a void answer', { Code: 1, code: 1, forceUpdate: true }, 200, false, undefined],
  ['an answer without its mark', { forceUpdate: true }, 200, false, undefined],
  ['a newer app for an uncertified user', { code: 1, forceUpdate: true }, 401, true, '授权失败，请提交认证资料'],
  ['a failure', { code: 1, forceUpdate: true }, 500, false, '暂未获取到版本信息'],
  ['nonsense', '<html>', 200, false, '暂未获取到版本信息'],
])('the version service answers with %s', async (_, body, status, isOffered, text) => {
  answer(body, status);
  await check(true);
  expect([HotUpdateStore.isAppUpdate, HotUpdateStore.appOffer !== undefined]).toEqual([isOffered, isOffered]);
  expect(Toast.current?.text).toBe(text);
});

test.each([
  ['https://update.example', 'https://files.example/app.apk', 'https://files.example/app.apk'],
  ['https://update.example', '/app.apk', 'https://update.example/app.apk'],
  ['https://update.example', 'http://files.example/app.apk', undefined],
  ['http://192.168.1.5:4100', '/app.apk', 'http://192.168.1.5:4100/app.apk'],
])('the app that %s offers at %s is fetched from %s', async (service, downloadUrl, address) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  answer({ code: 1, isCanUpdate: true, downloadUrl });
  await check(true);
  jest.replaceProperty(buildSettings, 'auto_update_url', service);
  await HotUpdateStore.installApp();
  expect(openURL.mock.calls).toEqual(address ? [[address]] : []);
  expect(Toast.current?.text).toBe(address ? undefined : '暂未获取到版本信息');
});

test.each([
  ['https://update.example', 'Bearer T'],
  ['http://update.example', 'Bearer '],
])('a version service at %s hears "%s" from an app that otherwise speaks https', async (service, Authorization) => {
  jest.replaceProperty(buildSettings, 'auto_update_url', service);
  jest.replaceProperty(ApiUrlSettings, 'APP_API', 'https://freight.example');
  ApiTokenService.setToken('T');
  const sent = jest.spyOn(globalThis, 'fetch');
  await check();
  ApiTokenService.setToken('');
  expect(sent.mock.calls[0]?.[1]?.headers).toMatchObject({ Authorization });
});

test('an offer that must be taken can wait once the service says so', async () => {
  answer({ code: 1, forceUpdate: true });
  await check();
  answer({ code: 1, isCanUpdate: true });
  await check();
  expect(HotUpdateStore.appOffer?.isMandatory).toBe(false);
});

describe('a script package', () => {
  const offer = (data: object, isMandatory = false): ScriptPackage => ({
    isMandatory,
    description: JSON.stringify({ data }),
  });
  const ours = { role: buildSettings.role, isAllUpdate: true, des: '修复' };
  const serve = (newer: ScriptPackage | Error) =>
    jest
      .mocked(hotUpdate.check)
      .mockImplementation(() => (newer instanceof Error ? Promise.reject(newer) : Promise.resolve(newer)));

  test.each<[name: string, newer: ScriptPackage | Error, isOffered: boolean]>([
    ['for everybody', offer(ours), true],
    ['for this app', offer({ ...ours, isAllUpdate: false, targetClients: [buildSettings.appName] }), true],
    ['for another app', offer({ ...ours, isAllUpdate: false, targetClients: ['别的'] }), false],
    ['for nobody', offer({ ...ours, isAllUpdate: false }), false],
    ['for another role', offer({ ...ours, role: 'shipper' }), false],
    ['without a readable description', { isMandatory: true, description: '修复' }, false],
    ['that could not be asked for', new Error(), false],
  ])('%s', async (_, newer, isOffered) => {
    serve(newer);
    await check();
    expect(HotUpdateStore.isUpdate).toBe(isOffered);
  });

  test('that is refused comes back only when the user asks for it, or must have it', async () => {
    serve(offer(ours));
    await check(true);
    HotUpdateStore.closeUpdate();
    await check();
    expect(HotUpdateStore.isUpdate).toBe(false);
    await check(true);
    expect(HotUpdateStore.isUpdate).toBe(true);
    HotUpdateStore.closeUpdate();
    serve(offer(ours, true));
    await check();
    expect(HotUpdateStore.isUpdate).toBe(true);
  });

  test('that must be taken is no longer offered once it has been taken back', async () => {
    serve(offer(ours, true));
    await check();
    jest.mocked(hotUpdate.check).mockResolvedValue(undefined);
    await check();
    expect(HotUpdateStore.isUpdate).toBe(false);
  });

  test('restarts the app only once it is whole and the user has given consent', async () => {
    HotUpdateStore.setUpdate();
    jest.mocked(hotUpdate.download).mockRejectedValueOnce(new Error());
    await HotUpdateStore.syncImmediate();
    expect([HotUpdateStore.isUpdate, HotUpdateStore.hasFailed, HotUpdateStore.isUpdating]).toEqual([true, true, false]);

    const update = HotUpdateStore.syncImmediate();
    await when(() => !HotUpdateStore.isUpdate);
    expect(restart).not.toHaveBeenCalled();
    HotUpdateStore.allowRestart();
    await update;
    expect(restart).toHaveBeenCalledTimes(1);
  });

  test('takes nobody by surprise who has gone back to work', async () => {
    HotUpdateStore.setUpdate();
    const update = HotUpdateStore.syncImmediate();
    HotUpdateStore.closeUpdate();
    await update;
    expect(restart).not.toHaveBeenCalled();
  });
});

test.each([
  ['1.2.9', '1.2.10', true],
  ['1.3', '1.2.10', false],
  ['1.2', '1.2.1', false],
  ['1.beta.1', '1.0.2', true],
])('version %s is older than %s: %s', (installed, offered, expected) => {
  expect(isOlder(installed, offered)).toBe(expected);
});

test('on iOS a newer version opens the page of the store once a run', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue();
  jest.replaceProperty(GlobalConstants as { isIOS: boolean }, 'isIOS', true);
  const entry = { trackName: `${buildSettings.appName}司机版`, trackViewUrl: 'https://store/app', version: '9.0.0' };
  faults.set({ on: 'lookup?bundleId=com.', answer: { status: 200, body: JSON.stringify({ results: [entry] }) } });
  await check(true);
  expect(GlobalData.getVersionCode()).toBe(buildSettings.currentVersion);
  expect(openURL).toHaveBeenCalledWith('https://store/app');
  await check();
  expect(openURL).toHaveBeenCalledTimes(1);
});
