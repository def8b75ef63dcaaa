/*
 * Tests the small shared values of GlobalData: the server's enumerations, what the device keeps,
 * what ends with the login, and the way from a photo to the recognition of a bank card. This file
 * mocks only the photo and upload modules; storage, router and toast are used through their own
 * interfaces. A restart is played by building a second holder over the same storage, so what one
 * test saves can be found by the next.
 */
import { endLogin } from '@/network/loginSession';
import { pickPhoto, requestCameraPermission } from '@/platform/photos';
import { Actions } from '@/platform/router';
import { StorageKeys, StorageUtil } from '@/platform/StorageUtil';
import { Toast } from '@/platform/toast';
import { uploadFile } from '@/services/files';
import { GlobalData, getEnumsByType } from './GlobalData';

jest.mock('@/platform/photos');
jest.mock('@/services/files');

/** The holder as the next start of the app finds it. */
const restarted = () => new (GlobalData.constructor as new () => typeof GlobalData)();

/**
 * item('load') gives the label "LOAD" and the value "load", so a mix-up of the two shows.
 */
const item = (value: string) => ({ label: value.toUpperCase(), value });
/**
 * Only "ton" carries an order, which shows that further fields of an item survive.
 */
const answer = {
  enums: [
    { type: 'ArrivalNodeEnum', items: [item('load'), item('sign')] },
    { type: 'PreMoneySplitPointEnum', items: [item('none'), item('onRoad'), item('payImmediately')] },
    { type: 'GoodsUnitTypeEnum', items: [{ ...item('ton'), order: 1 }] },
  ],
};

describe('server enumerations', () => {
  it('are nothing before the first answer, and come from the device afterwards', async () => {
    // This must run before anything has saved enumerations, since it expects null from the
    // storage.
    await expect(getEnumsByType('GoodsUnitTypeEnum')).resolves.toBeNull();
    GlobalData.setEnums(answer);
    await expect(getEnumsByType('GoodsUnitTypeEnum')).resolves.toEqual([
      { label: 'TON', name: 'TON', value: 'ton', order: 1 },
    ]);
    await expect(getEnumsByType('Unknown')).resolves.toBeNull();
    // An answer without enumerations is saved as an empty list and replaces the earlier one, so
    // the type is gone from the device too.
    GlobalData.setEnums({});
    await expect(getEnumsByType('GoodsUnitTypeEnum')).resolves.toBeNull();
  });

  it('leave out an item without a value, and call one without a label by its value', () => {
    const data = restarted();
    data.setEnums({ enums: [{ type: 'ArrivalNodeEnum', items: [{ label: '装货' }, { value: 'sign' }] }] });
    expect(data.getArrivalNodeEnum()).toEqual([{ label: 'sign', value: 'sign' }]);
  });

  it('give the nodes of arrival and of advance payments', () => {
    const data = restarted();
    const values = (items: readonly { value: string }[]) => items.map(({ value }) => value);
    // The holder in memory answers with an empty list where getEnumsByType answers null.
    expect(data.getPreArrivalNodeEnum()).toEqual([]);
    data.setEnums(answer);
    // "none" is dropped in any case and "payImmediately" on request, which leaves "onRoad".
    expect(values(data.getPreArrivalNodeEnum(['payImmediately']))).toEqual(['onRoad']);
    expect(values(data.getPreArrivalNodeEnum())).toEqual(['onRoad', 'payImmediately']);
    expect(values(data.getArrivalNodeEnum())).toEqual(['load', 'sign']);
  });
});

describe('what the device keeps', () => {
  it('is back after a restart', async () => {
    const fresh = restarted();
    // These are the starting values; asking for the script label also sets off its read.
    expect([fresh.getAudited(), fresh.getJsVersionCode()]).toEqual(['none', '']);
    await Promise.all([fresh.getAuditedFromStore(), fresh.getAreaFromStore()]);
    // The role has changed from "none" to empty: the read found no known role on the device.
    expect([fresh.getAudited(), fresh.getArea()]).toEqual(['', []]);

    const area = [{ id: '1', name: '四川省' }];
    fresh.setAudited('carrierAndBroker');
    fresh.setArea(area);
    fresh.setJsVersionCode('v7');

    const next = restarted();
    // The first call returns the starting value and begins the read. The test counts on that read
    // being over once the two awaited ones are.
    expect(next.getJsVersionCode()).toBe('');
    await Promise.all([next.getAuditedFromStore(), next.getAreaFromStore()]);
    expect([next.getAudited(), next.getArea(), next.getJsVersionCode()]).toEqual(['carrierAndBroker', area, 'v7']);
  });

  it('gives way to what is set while it is being read', async () => {
    const data = restarted();
    // Written past the holder, so that the device has a role which the holder doesn't know yet.
    StorageUtil.saveStringData(StorageKeys.AuditedKey, 'carrier');
    // Not awaited on purpose: the role has to be set while the read is under way. The "carrier"
    // that arrives afterwards is then discarded.
    const reading = data.getAuditedFromStore();
    data.setAudited('broker');
    await reading;
    expect(data.getAudited()).toBe('broker');
  });

  it('changes nothing when it is damaged', async () => {
    // A failed read is reported with console.warn, which is silenced here.
    const warn = jest.spyOn(console, 'warn').mockImplementation();
    const data = restarted();
    // JSON that breaks off in the middle, saved as plain text under the key that is read as an
    // object.
    StorageUtil.saveStringData(StorageKeys.AreaKey, '[{"id":');
    await data.getAreaFromStore();
    expect(data.getArea()).toEqual([]);
    warn.mockRestore();
  });
});

it('forgets role and driver with the login', async () => {
  GlobalData.setAudited('carrier');
  GlobalData.setIsDriverAccount(true);
  // Works on the exported holder, because the callback registered for the end of a login resets
  // that one and not a restarted copy.
  endLogin();
  expect([GlobalData.getAudited(), GlobalData.getIsDriver()]).toEqual(['none', false]);
  // The reset is written to the device as well, so the next start doesn't bring the old role back.
  await expect(StorageUtil.getStringData(StorageKeys.AuditedKey)).resolves.toBe('none');
});

describe('the photo of a bank card', () => {
  const photo = { uri: 'file:///card.jpg', type: 'image/jpeg', name: 'card.jpg' };
  const receive = jest.fn();

  // By default each step succeeds; the cases below change one step at a time.
  beforeEach(() => {
    jest.mocked(requestCameraPermission).mockResolvedValue(true);
    jest.mocked(pickPhoto).mockResolvedValue(photo);
    jest.mocked(uploadFile).mockResolvedValue('42');
    Actions.reset('OpenWalletJS');
  });

  it('is uploaded and recognised', async () => {
    await GlobalData.takePhoto(receive);
    expect(uploadFile).toHaveBeenCalledWith(
      expect.objectContaining({ imagePath: photo.uri, photoScope: 'driverRegister', isCancelToastTip: true }),
    );
    expect(Actions.stack.at(-1)).toMatchObject({ key: 'BankCardOcr', props: { imageId: '42', callBack: receive } });
  });

  it('opens nothing for who has left before it was uploaded', async () => {
    // The scene changes during the upload. An id still comes back, so only the check of the scene
    // keeps the recognition from opening.
    jest.mocked(uploadFile).mockImplementation(async () => {
      Actions.reset('MainScreen');
      return '42';
    });
    await GlobalData.takePhoto(receive);
    expect(Actions.currentScene).toBe('MainScreen');
  });

  // The last column is the toast that is expected; undefined stands for none.
  it.each([
    [
      'the camera is refused',
      () => jest.mocked(requestCameraPermission).mockResolvedValue(false),
      '请检查相机或相册权限',
    ],
    ['the user cancels', () => jest.mocked(pickPhoto).mockResolvedValue(undefined), undefined],
    ['the upload fails', () => jest.mocked(uploadFile).mockResolvedValue(undefined), undefined],
    ['the camera fails', () => jest.mocked(pickPhoto).mockRejectedValue(new Error()), '请检查相机或相册权限'],
  ])('leaves the form as it is when %s', async (_, arrange, message) => {
    arrange();
    await GlobalData.takePhoto(receive);
    expect(Actions.currentScene).toBe('OpenWalletJS');
    expect(Toast.current?.text).toBe(message);
    // A toast left standing would fail the next case that expects none.
    Toast.hide();
  });
});
