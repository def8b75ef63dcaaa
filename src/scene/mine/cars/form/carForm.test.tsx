import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { answerOf } from 'backend/faults';
import { runInAction } from 'mobx';
import { pickOne } from 'kiv-app-basic-module/wheel/pickOne';
import { OcrTyle } from '@/components/document/OcrTyle';
import { fill, photograph, setSettings, start, tap, toast, told } from '@/components/scenes.testing';
import { FieldGroup } from '@/config/enums/certification';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { DefaultFieldSettings } from '@/config/settings/DefaultFieldSettings';
import { Loads } from '@/network/Loads';
import { Actions } from '@/platform/router';
import type { CarDetail } from '@/services/auth/car';
import { AuthApi } from '@/services/facades';
import { AuthFieldSettingStore } from '@/stores/certification/AuthFieldSettingStore';
import { AuthStore } from '@/stores/certification/AuthStore';
import { beginFleet } from '../../units/fleet.testing';
import { bodyOf, carOf } from './carRecord';
import { CreateEnterpriseCar } from './CreateEnterpriseCar';
import { CreateEnterpriseCarStore, type CarFormProps } from './CreateEnterpriseCarStore';
import { checkPlateNumber } from './plateRules';

jest.mock('@/platform/photos');

jest.mock('kiv-app-basic-module/wheel/pickOne');

const refreshCallback = jest.fn();
const stage = () => beginFleet({ CreateEnterpriseCar });
const open = (props: CarFormProps = {}) =>
  start(() => Actions.open('CreateEnterpriseCar', { refreshCallback, ...props }));
const isAsked = (label: string) => screen.queryByText(label) !== null;

const storeOf = (data?: CarDetail) =>
  new CreateEnterpriseCarStore(
    { close() {}, commonRowRef: null, isUnmount: false, signal: new AbortController().signal },
    { data },
  );

/** The operator asks for these fields of a car, and no others. */
const requireOnly = (...names: string[]) =>
  AuthFieldSettingStore.refreshData([
    ...DefaultFieldSettings,
    { name: FieldGroup.Car, items: [{ fields: names.map((name) => ({ name, isRequired: true })) }] },
  ]);

async function pick(label: string, name: string) {
  jest.mocked(pickOne).mockClear();
  await waitFor(async () => {
    await tap(new RegExp(`^${label}`));
    expect(pickOne).toHaveBeenCalled();
  });
  const [{ entries, text, onConfirm }] = jest.mocked(pickOne).mock.lastCall!;
  const index = entries.findIndex((entry) => text?.(entry) === name);
  await start(() => onConfirm(entries[index], index));
}

beforeEach(() => refreshCallback.mockClear());
afterEach(() => void (globalThis.__draws = undefined));

test.each([
  ['手扶拖拉机', '', ['京8073152'], ['京A807315', '京A80731']],
  ['', '新能源(纯电)', ['粤B80731D', '粤BD80731', '粤BDF8073'], ['粤B8073D1', '粤BI80731', '粤B80731']],
  [
    '挂车',
    '柴油',
    ['京A80731', '京AB8073', '京A8073挂', '京A8073领'],
    ['京A8073O', '京a80731', '京A807315', 'A京80731'],
  ],
])('the plates of "%s" with "%s"', (carType, energyTypeName, right, wrong) =>
  expect([...right, ...wrong].filter((plate) => checkPlateNumber(plate, { carType, energyTypeName }))).toEqual(right),
);

test('a tractor is created from its papers, and a changed plate is questioned', async () => {
  const { bodiesOf } = await stage();
  await open();
  await tap('保存');
  await toast('请上传行驶证照片');
  for (const tile of ['上传行驶证', '上传行驶证副页正面', '上传行驶证副页反面', '上传道路运输证'])
    await photograph(tile);
  await screen.findByText('黄色');
  await pick('车辆类型', '牵引车');
  await pick('能源类型', '天然气');
  await pick('牌照类型', '大型汽车');
  fill('车牌号码', '冀A6T583');
  await tap('保存');
  await screen.findByText('车辆号牌疑似与证件照不一致，是否确认提交？');
  await tap('确定');
  await toast('已提交审核');

  const body = bodiesOf('CreateEnterpriseCar')[0]!;
  const extension = { annualReviewStrTime: '2026-09-30', annualReviewEndTime: '2027-09-30' };
  expect(body).toMatchObject({
    ...{ plateNumber: '冀A6T583', ocrPlateNumber: '冀A6T582', vin: 'LFWSRXSJ6K1F30216', fuelType: '天然气' },
    ...{ totalMass: '48800', carryCapacity: '16070', carLength: '7250', createChannel: 'enterpriseAPP' },
    carExtInput: { ...extension, carBzOrIdCardAudit: 'bzAudit' },
    carExtHeadInput: extension,
  });
  expect(Object.keys(body)).toEqual(expect.not.arrayContaining(['ascriptionEnterpriseID']));
  expect([Actions.currentScene, refreshCallback.mock.calls.length]).toEqual(['MainScreen', 1]);
});

test('a trailer is typed in, with a card for its certificate; refusals mark and require', async () => {
  const { platform, bodiesOf } = await stage();
  requireOnly('AgentCardUrl');
  setSettings({ isOpenCardZAuthCar: true });
  await open();
  fireEvent.press(screen.getByRole('switch'));
  await pick('颜色类型', '黄色');
  await pick('牌照类型', '挂车');
  await pick('车辆类型', '挂车');
  fill('车牌号码', '渝A1001挂');
  await tap('保存');
  expect(await screen.findByRole('alert')).toHaveTextContent(/总质量/);
  expect(isAsked('能源类型')).toBe(false);

  fill('总质量', '40000');
  await tap('保存');
  await screen.findByText('请核查车牌号【渝A1001挂】是否正确。');
  await tap('确定');
  expect(await screen.findByRole('alert')).toHaveTextContent(/已存在/);
  expect(bodiesOf('CreateEnterpriseCarHead')[0]).toMatchObject({ carExtInput: { carBzOrIdCardAudit: 'idCardAudit' } });

  const validationErrors = ['CARBRAND', 'Vin', 'CarExtInput.annualReviewStrTime', 'drivinglicenseURL'].map((name) => ({
    memberNames: [name],
    errorMessage: '有误',
  }));
  const body = JSON.stringify({ success: false, error: { validationErrors } });
  platform.faults.set({ on: 'CreateEnterpriseCarHead', answer: { status: 400, body } });
  fill('车牌号码', '渝A1002挂');
  await tap('保存');
  await tap('确定');
  await waitFor(() => expect(screen.getAllByRole('alert')).toHaveLength(3));
  expect(['车辆品牌', '行驶证年审期限开始', '上传行驶证'].map(isAsked)).toEqual([true, true, true]);
});

test('a rejected car shows why, keeps its plate, and goes back without a question', async () => {
  const { bodiesOf } = await stage();
  requireOnly('VehicleWeight');
  const held = await AuthApi.getCarService().getCarDetail('car-A10002');
  const own = { parentId: 'gone', parentName: '旧机构', ascriptionEnterpriseID: 'owner' };
  await open({ data: { ...held, ...own, auditState: 'auditReject', refuseInfo: '照片模糊' } });
  expect(['拒绝原因：照片模糊', '旧机构'].map(isAsked)).toEqual([true, true]);
  expect(screen.getByLabelText('车牌号码')).toHaveProp('readOnly', true);
  fill('车辆载重', '99001');
  await tap('保存');
  await toast('请输入正确车辆载重(0kg<重量<=99000kg)');
  fill('车辆载重', '99000');
  await tap('保存');
  await toast('已提交审核');
  expect(bodiesOf('UpdateCarData')[0]).toMatchObject({ ...own, carId: held.id, carryCapacity: '99000' });
});

test('a key draws one row, unless it changes what the form asks for', async () => {
  await stage();
  setSettings({ showEnterpriseCarAgentment: true, isOpenPuTongHuoYunCarJudge: true });
  await open();
  await pick('车辆类型', '普通货车');
  fill('总质量', '5000');
  for (const [label, value] of Object.entries({ 车牌号码: '渝', 所有人: '张', 总质量: '50000', 车辆品牌: '解' })) {
    globalThis.__draws = 0;
    fill(label, value);
    expect([label, globalThis.__draws]).toEqual([label, 1]);
  }

  await start(() => requireOnly('TransportationlicenseNo'));
  expect(['道路运输证号', '使用性质', '租赁协议'].map(isAsked)).toEqual([true, false, true]);
  fill('总质量', '4500');
  expect(['道路运输证号', '使用性质'].map(isAsked)).toEqual([false, true]);
});

test('colours and vehicle types that have not come are asked for again when the user wants one', async () => {
  const { platform } = await stage();
  platform.faults.set({ on: 'GetCarEnergy_Color_NoType', times: 1, answer: { status: 502 } });
  await open();
  await pick('颜色类型', '蓝色');
  expect(isAsked('蓝色')).toBe(true);

  Loads.stop();
  await start(() => runInAction(() => (BusinessSettingStore.localObj.carTypeList = [])));
  platform.faults.set({ on: 'dicType=carType', times: 1, answer: { status: 502 } });
  await Loads.ask('settingsChanged');
  await tap(/^车辆类型/);
  expect(told()).toBe('请等待数据获取完成');
  await pick('车辆类型', '牵引车');
});

test('photos are asked for in their turn, and those of another party are covered', async () => {
  await stage();
  requireOnly('VehicleRoadTransportCertificatePhoto', 'RegistrationCertificate');
  storeOf().checkImageUrl();
  await toast('请上传机动车登记证书');
  await open({ isDetails: true, data: { id: 'car', registrationCertificate: 'file', isBelongLogin: false } });
  expect([AuthStore.parentName, isAsked(AuthStore.parentName)]).toEqual([expect.stringMatching(/./), false]);
  await tap('机动车登记证书');
  await toast('非车辆当前归属方');
  expect(screen.queryByText(/^请选择.*类型/)).toBeNull();
});

test('of a car that was photographed by mistake nothing stays but what has been typed over it', () => {
  const store = storeOf();
  store.edit({ certificationAuthority: '重庆市公安局' });
  store.handleOcrData('DrivingLicense', { engine_no: '53211876', model: '解放牌CA4250', name: '张三' });
  runInAction(() => (store.carEnergySourceTypeList = [{ id: 'diesel', name: '柴油' }]));
  const wrong = { fuelType: '柴油', carryCapacity: 16.07, totalMass: 25, checkRecordDate: '2027-09' };
  store.handleOcrData('DrivingLicenseDeputy', wrong);
  store.edit({ belonger: '李四' });
  expect(store.authData).toMatchObject({ engineNo: '53211876', carryCapacity: '16070', energyTypeName: '柴油' });
  store.handleOcrData('DrivingLicense', { vehicle_type: '挂车' });
  store.handleOcrData('DrivingLicenseDeputy', { checkRecordDate: '2026-10' });
  expect(store.authData).toMatchObject({
    ...{ engineNo: '', carBrand: '', carryCapacity: '', totalMass: '', drivinglicenseEndTime: '2026-10-31' },
    ...{ belonger: '李四', certificationAuthority: '重庆市公安局', energyTypeName: '' },
  });
});

test("a loaded trailer stays what it is, also when another vehicle's papers were photographed first", () => {
  const held = {
    carType: '挂车',
    carTypeID: 't',
    color: '黄色',
    colorID: 'yellow',
    plateType: '挂车',
    plateTypeID: 'p',
  };
  const store = storeOf({ id: 'car', ...held });
  const colour = (id: string, name: string, plateType: string) => ({
    ...{ id, name },
    carNoTypeList: [{ id: plateType, name: plateType, isDefault: true }],
  });
  runInAction(() => {
    store.curColorTypeList = [colour('yellow', '黄色', '大型汽车'), colour('blue', '蓝色', '小型汽车')];
    BusinessSettingStore.localObj.carTypeList = ['挂车', '牵引车'].map((name) => ({ id: name, name }));
  });
  store.handleOcrData('RoadLicense', { vehicleColor: '蓝色' });
  store.handleOcrData('DrivingLicense', { vehicle_type: '牵引车' });
  expect(store.authData).toMatchObject({ carType: '牵引车', isHead: true, color: '蓝色', plateType: '小型汽车' });
  store.handleOcrData('RoadLicense', { vehicleColor: '黄色' });
  // A kind that the platform has no word for.
  store.handleOcrData('DrivingLicense', { vehicle_type: '重型半挂牵引车' });
  expect(store.authData).toMatchObject({ ...held, isHead: false });
});

test('a type that is chosen once more changes nothing', () => {
  const store = storeOf();
  store.edit({ carType: '普通货车' });
  store.edit({ energyTypeName: '柴油', totalMass: '18000' });
  store.edit({ carType: '普通货车' });
  expect(store.authData).toMatchObject({ energyTypeName: '柴油', totalMass: '18000' });
});

test('new papers bring their colour, also when the list of colours comes after the photo', () => {
  const store = storeOf({ id: 'car', color: '蓝色', colorID: 'blue' } as CarDetail);
  store.handleOcrData(OcrTyle.RoadLicense, { vehicleColor: '黄色' });
  expect(store.authData).toMatchObject({ color: '蓝色', colorID: 'blue' });
  const carNoTypeList = [{ id: 'large', name: '大型汽车', isDefault: true }];
  runInAction(() => (store.curColorTypeList = [{ id: 'yellow', name: '黄色', carNoTypeList }]));
  expect(store.authData).toMatchObject({ color: '黄色', colorID: 'yellow', plateTypeID: 'large' });
});

test('a load that is read behind the question is checked like any other', async () => {
  const { platform, bodiesOf } = await stage();
  requireOnly('DrivingLicensePhotoB', 'VehicleWeight');
  await open();
  await pick('颜色类型', '黄色');
  await pick('牌照类型', '大型汽车');
  await pick('车辆类型', '普通货车');
  await pick('能源类型', '天然气');
  fill('车牌号码', '渝A10011');
  fill('车辆载重', '5000');
  fill('总质量', '9000');
  const page = { ret: 0, carryCapacity: 99.5 };
  const read = platform.faults.holdUp('ReverseOfDrivingLicenseOcrByUrl', { answer: answerOf(page) });
  await photograph('上传行驶证副页正面');
  await tap('保存');
  await screen.findByText('请核查车牌号【渝A10011】是否正确。');
  await start(read);
  await screen.findByDisplayValue('99500', { includeHiddenElements: true });
  await tap('确定');
  await toast(/请输入正确车辆载重/);
  expect(bodiesOf('CreateEnterpriseCar')).toEqual([]);
});

test('a loaded car is sent with its own organisation, or with none', () => {
  const held = { id: 'car', carExtOutput: { carBzOrIdCardAudit: 'none' } } as unknown as CarDetail;
  const body = bodyOf(carOf(held), held);
  expect([body.parentName, body.parentId, body.createChannel]).toEqual([undefined, undefined, undefined]);
  expect(body.carExtInput.carBzOrIdCardAudit).toBe('bzAudit');
  expect(bodyOf(carOf())).toMatchObject({ parentName: AuthStore.parentName, createChannel: 'enterpriseAPP' });
});

test.each([
  [
    { totalMass: 5, tractionCapacity: 3 },
    { curbWeight: '2000', ocrCountTotalMass: '5000' },
  ],
  [
    { totalMass: 25, tractionCapacity: 40 },
    { curbWeight: '', ocrCountTotalMass: '' },
  ],
  [
    { carLength: 0.0005, carWidth: 1.005, carryCapacity: 0 },
    { carLength: '1', carWidth: '1005', carryCapacity: '' },
  ],
  [
    { totalMass: '--', tractionCapacity: '--', curbWeight: '8.8', carLength: '--', carryCapacity: '--' },
    { totalMass: '', approvedLoadCapacity: '', curbWeight: '8800', carLength: '', carryCapacity: '' },
  ],
])('the second page %j', (page, fields) => {
  const store = storeOf();
  store.handleOcrData('DrivingLicenseDeputy', page);
  expect(store.authData).toMatchObject(fields);
});

test.each([
  ['a new car loses', undefined, ''],
  ['a loaded car keeps', { id: 'car' }, '渝A10001'],
])('%s a plate that its energy rules out', (_, data, plateNumber) => {
  const store = storeOf(data);
  store.edit({ plateNumber: '渝A10001' });
  store.edit({ energyTypeName: '新能源' });
  expect(store.authData.plateNumber).toBe(plateNumber);
});
