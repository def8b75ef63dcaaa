import { act, screen } from '@testing-library/react-native';
import { objectionsTo } from 'backend/faults';
import { runInAction } from 'mobx';
import { fill, isGone, photograph, press, reaches, start, tap, toast } from '@/components/scenes.testing';
import { FieldGroup } from '@/config/enums/certification';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { DriverDetail } from '@/services/auth/driver';
import { AuthApi } from '@/services/facades';
import { AuthStore } from '@/stores/certification/AuthStore';
import { askFor, beginFleet } from '../units/fleet.testing';
import { AddDriverPage } from './AddDriverPage';
import { DriverScene } from './DriverScene';
import { CreateEnterpriseDriver } from './form/CreateEnterpriseDriver';
import { CreateEnterpriseDriverStore } from './form/CreateEnterpriseDriverStore';
import { driverReadings } from './form/driverReadings';
import { bodyOf, recordOf } from './form/driverRecord';

jest.mock('@/platform/photos');

let fleet: Awaited<ReturnType<typeof beginFleet>>;

beforeEach(async () => {
  fleet = await beginFleet({ DriverScene, AddDriverPage, CreateEnterpriseDriver });
  await start(() => Actions.open('DriverScene', {}));
  await screen.findByText('陈师傅');
});

async function save() {
  await tap('保存');
  await tap('确定');
}

/** Opens a new form, and fills in what every driver needs. */
async function create(phone = '13900000099') {
  await press('创建司机');
  await photograph('驾驶员身份证（人像面）');
  await photograph('驾驶证');
  await screen.findByText('A2');
  fill('手机号', phone);
}

const LEAST = ['DriverIdCardA', 'DriverLiscencePhotoA'];

test('a driver is read from his papers, confirmed and listed; a correction sends the same address again', async () => {
  await press('创建司机');
  await tap('保存');
  await toast('请上传驾驶员身份证（人像面）');
  for (const tile of ['驾驶员身份证（人像面）', '驾驶员身份证（国徽面）', '驾驶证', '驾驶证副页', '从业资格证'])
    await photograph(tile);
  await screen.findByDisplayValue(/交通警察支队/);
  fill('真实姓名', '李 建国');
  fill('手机号', '13900000099');
  await tap('保存');
  await screen.findByText('请核查司机姓名【李建国】身份证号【130102198803072117】是否正确。');
  await tap('修改');
  expect(fleet.bodiesOf('CreateEnterpriseDriver')).toEqual([]);
  await save();

  await tap('修改 李建国');
  await screen.findByText('修改司机信息');
  expect(screen.getByLabelText('手机号')).toHaveProp('readOnly', true);
  await save();
  await reaches('DriverScene');

  const sent = {
    drivinglicenceType: 'A2',
    drivinglicenceTypeID: expect.stringMatching(/./),
    driverLicenseNumber: '130102198803072117',
    driverLicenseEndTime: '2028-06-18',
    workQualificationeAddress: expect.stringMatching(/^-河北省/),
    parentId: AuthStore.parentId,
    driverExtInput: { driverBzOrIdCardAudit: 'bzAudit' },
  };
  expect(fleet.bodiesOf('CreateEnterpriseDriver')).toMatchObject([sent]);
  expect(fleet.bodiesOf('UpdateDriverData')).toMatchObject([
    { ...sent, isCarrierOper: true, driverID: expect.stringMatching(/^driver-/) },
  ]);
});

test.each([
  ['四川省-成都市-武侯区-天府大道1号', '四川省-成都市-武侯区', '天府大道1号'],
  ['四川省-成都市-武侯区-天府大道1-2-3', '四川省-成都市-武侯区', '天府大道1-2-3'],
  ['广东省-东莞市--莞太路', '广东省-东莞市-', '莞太路'],
  ['-天府大道1-2-3', '', '天府大道1-2-3'],
])('the address %s is shown in two rows, and goes back as it came', (address, areaName, street) => {
  const data = { id: 'a', workQualificationeAddress: address };
  expect(recordOf(data)).toMatchObject({ areaName, workQualificationeAddress: street });
  expect(bodyOf(recordOf(data), data).workQualificationeAddress).toBe(address);
});

test('what he may drive is read from the licence that stays, unless it was chosen', async () => {
  await create();
  const photographAnew = async (classType: string) => {
    fleet.platform.faults.answerNext('DriverOcrByUrl', { ret: 0, classType });
    await tap('删除驾驶证');
    await photograph('驾驶证');
  };
  // The first photo was of somebody else's.
  await photographAnew('C1');
  await screen.findByText('C1');
  await tap(/^准驾车型/);
  await press('B2', '确定');
  await photographAnew('A2');
  await screen.findByText('B2');
});

test("a correction keeps the driver's promoter code and organisation, whatever is known of ours", () => {
  const data = { id: 'driver', code: '2026', parentName: '旧机构', driverExtOutput: { driverBzOrIdCardAudit: 'none' } };
  const body = bodyOf(recordOf(data as DriverDetail), data as DriverDetail);
  expect(body).toMatchObject({
    ...{ code: '2026', parentName: '旧机构', parentId: AuthStore.parentId },
    driverExtInput: { driverBzOrIdCardAudit: 'bzAudit' },
  });
  expect(body.createChannel).toBeUndefined();
});

test('what the server has in the extension goes back in it, and takes no place in the record', () => {
  const driverExtOutput = { id: 'extension', sincerityUrl: 'page' };
  const data = { id: 'driver', driverExtOutput };
  const body = bodyOf(recordOf(data), data);
  expect(body).toMatchObject({ id: 'driver', driverExtInput: driverExtOutput });
  expect(body).not.toHaveProperty('sincerityUrl');
});

test.each([
  [{ classType: 'B1B2' }, '', { drivinglicenceType: 'B2' }],
  [{ classType: 'C1' }, '', { drivinglicenceType: 'C1' }],
  [{ classType: 'Z9' }, '', { drivinglicenceType: undefined }],
  [{ classType: 'A2' }, 'C1', expect.not.objectContaining({ drivinglicenceType: 'A2' })],
  [{ valid_to: '6年' }, '', { driverLicenseEndTime: '' }],
])('a licence that reads %j, with the class "%s" chosen', (read, chosen, filled) => {
  const readings = driverReadings({ beforePhotos: () => chosen, isUpdateAuth: false });
  expect({ read: readings.DriverLicense?.(read) }).toMatchObject({ read: filled });
});

test('an ID number that is corrected is corrected for the licence, too, which may have no row', () => {
  const visit = { close() {}, commonRowRef: null, isUnmount: false, signal: new AbortController().signal };
  const store = new CreateEnterpriseDriverStore(visit, {});
  store.setImageUrl('idNoFaceURL', 'card');
  store.handleOcrData('IdcardFront', { id: '130102198803072117' });
  // Emptied first, and typed anew.
  for (const idNo of ['', '1', '13010219880307211X']) store.edit({ idNo });
  expect(store.authData.driverLicenseNumber).toBe('13010219880307211X');
});

test('the ID card changes neither name nor number of a known driver', () => {
  const readings = driverReadings({ beforePhotos: () => '', isUpdateAuth: true });
  const id = '130102198803072117';
  expect(readings.IdcardFront?.({ name: '李建国', id })).toEqual({ driverLicenseNumber: id, address: '' });
});

test('refusals mark their row or bring up their photo; the card takes the place of the booklet', async () => {
  await askFor(FieldGroup.Driver, ...LEAST, 'ICQualificationUrl');
  runInAction(() => (BusinessSettingStore.storeObj.isOpenCardZAuthDriver = true));
  await create('13800000005');
  await save();
  await screen.findByText('该手机号已存在');

  fill('手机号', '13900000099');
  fleet.platform.faults.set({
    on: 'CreateEnterpriseDriver',
    times: 1,
    answer: objectionsTo(['DriverExtInput.SincerityUrl', '缺少考核记录页']),
  });
  await save();
  await toast('缺少考核记录页');
  await photograph('本证诚信(信誉)考核记录页');

  // A page that is still on its way goes with the booklet.
  await tap('删除本证诚信(信誉)考核记录页');
  const upload = fleet.platform.faults.holdUp('UploadFile');
  await photograph('本证诚信(信誉)考核记录页');
  await press(/切换卡证/);
  await start(upload);
  await photograph('IC卡从业资格证(正面)');
  await save();
  await reaches('DriverScene');
  expect(fleet.bodiesOf('CreateEnterpriseDriver').at(-1)?.driverExtInput).toMatchObject({
    driverBzOrIdCardAudit: 'idCardAudit',
    icQualificationUrl: expect.stringMatching(/./),
    sincerityUrl: '',
  });
});

describe('the promoter code', () => {
  beforeEach(() => askFor(FieldGroup.Driver, ...LEAST));

  test('is answered with its promoter, and must be whole', async () => {
    await create();
    fill('推广码', '2026');
    await tap('知道了');
    fill('推广码', '20');
    await tap('保存');
    await toast('推广码错误');
  });

  test('that was mistyped is not called invalid once it is corrected', async () => {
    await create();
    const answer = fleet.platform.faults.holdUp('ValidatePromoterCodeAndRetrunInfos');
    fill('推广码', '9999');
    fill('推广码', '2026');
    await tap('知道了');
    Toast.hide();
    await start(answer);
    await act(() => AuthApi.getPromoterService().getPromoterSetting());
    expect(Toast.current).toBeUndefined();
  });

  test("is the enterprise's own, if it has one", async () => {
    fleet.platform.faults.answerNext('ValidateCurrentUser', '8888');
    await create();
    expect(screen.getByLabelText('推广码')).toHaveProp('readOnly', true);
    await save();
    await reaches('DriverScene');
    expect(fleet.bodiesOf('CreateEnterpriseDriver')).toMatchObject([{ code: '8888' }]);
  });

  test('is asked for again, and no driver is created without it', async () => {
    fleet.platform.faults.answerNext('ValidateCurrentUser', '8888');
    fleet.platform.faults.set({ on: 'ValidateCurrentUser', answer: { status: 500, body: '' }, times: 3 });
    await create();
    for (const words of ['请等待数据获取完成', '请等待数据获取完成', '内容已更新']) {
      Toast.hide();
      await tap('保存');
      await toast(words);
    }
    await save();
    await reaches('DriverScene');
    expect(fleet.bodiesOf('CreateEnterpriseDriver').at(-1)?.code).toBe('8888');
  });
});

test('a driver is viewed and removed, and comes back from the pool', async () => {
  await press('杨大路');
  await screen.findByDisplayValue('渝A10002');
  expect(screen.getByDisplayValue('0天')).toHaveProp('readOnly', true);
  await tap('移除');
  await toast('移除成功');
  await reaches('DriverScene');
  await isGone('杨大路');

  await tap('添加');
  await screen.findByText('139****0022');
  await tap('添加');
  await toast('添加成功');
  await start(() => Actions.pop());
  await screen.findByText('杨大路');
});
