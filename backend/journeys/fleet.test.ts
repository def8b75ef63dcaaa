import type { CarCertification } from '@/services/auth/car';
import type { DriverCertification } from '@/services/auth/driver';
import { AuthApi, ShipApi } from '@/services/facades';

import { filled, stage } from './stage.testing';

const cars = AuthApi.getCarService();
const drivers = AuthApi.getDriverServiceProxyService();
const totals = () => AuthApi.getEnterpriseService().getBasicTotal();

const tractor = filled<CarCertification>({ plateNumber: '冀A6T582', carType: '牵引车', carryCapacity: '40000' });
const newDriver = filled<DriverCertification>({
  name: '李建国',
  loginAccountName: '13912345678',
  drivinglicenceType: 'A2',
});

const offeredDrivers = async (name: string, plate?: string) =>
  (await drivers.getAvailableDriverByOrgCode(name, plate, true, 0, false)).items?.[0]?.listAvailableDriverOutput;

const offeredCars = async (plate: string, driverId?: string) =>
  (await cars.assignAvailableCarByOrgCode(plate, driverId, true, 'none', 0, undefined, false)).listAvailableCarOutputs;

test('a new car and driver are offered for dispatch once they are approved, until they are removed', async () => {
  const { actAs, staff, refusalOf } = stage();
  actAs('13800000002');
  const before = await totals();
  await cars.createEnterpriseCar(tractor);
  await drivers.createEnterpriseDriver(newDriver);
  expect(await totals()).toEqual({ ...before, carCount: before.carCount + 1, driverCount: before.driverCount + 1 });
  expect([await offeredDrivers('李建国'), await offeredCars('冀A')]).toEqual([[], []]);

  const carId = (await cars.getAvailableCarList()).items![0]!.carID;
  const driverId = (await drivers.getAvailableDriverList()).items![0]!.id;
  const rig = { driverId, carId, guaCarId: 'car-A1001' };
  expect(await refusalOf(() => cars.addDefCar(rig))).toContain('未通过审核');
  staff({ id: carId });
  staff({ id: driverId });
  actAs('13800000002');
  await cars.addDefCar(rig);
  expect(await offeredDrivers('李建国')).toMatchObject([
    { carInfo: { plateNumber: '冀A6T582', carryCapacity: 40 }, guaCarInfo: { plateNumber: '渝A1001挂' } },
  ]);
  expect(await offeredCars('冀a')).toMatchObject([{ carId, driverId }]);

  await drivers.deleteAvailableDriver({ ids: [driverId] });
  expect(await offeredDrivers('李建国')).toEqual([]);
  expect((await drivers.getNoUseDriverList('李建国')).items).toMatchObject([{ id: driverId }]);
  await drivers.createAvailableDriver({ driverID: driverId });
  expect((await offeredDrivers('李建国'))?.[0]).not.toHaveProperty('carInfo');
});

test('a rejected car is corrected by its creator alone, and a known plate is named as the wrong field', async () => {
  const { actAs, refusalOf } = stage();
  actAs('13800000002');
  const rejected = await cars.getCarDetail('car-A10005');
  expect(rejected).toMatchObject({ auditState: 'auditReject', isBelongLogin: true, carryCapacityShow: '30000' });
  await expect(cars.updateCarData(filled({ ...rejected, plateNumber: '渝A10001' }))).rejects.toEqual([
    { memberNames: ['PlateNumber'], errorMessage: '该车牌号已存在' },
  ]);
  await cars.updateCarData(filled({ ...rejected, vin: 'NEW' }));
  expect(await cars.getCarDetail(rejected.id)).toMatchObject({ auditState: 'auditing', refuseInfo: '', vin: 'NEW' });

  await cars.deleteAvailableCar([rejected.id]);
  await cars.createEnterpriseCar({ ...tractor, plateNumber: '渝A10005' });

  await cars.createAvailableCar('car-A30001');
  expect(await refusalOf(() => cars.updateCarData({ ...tractor, carId: 'car-A30001' }))).toBe(
    '只能修改本企业创建的车辆',
  );
  actAs('13800000003');
  expect((await cars.getNoUseCarList()).items).toMatchObject([{ plateNumber: '川A30002' }]);
  expect(await refusalOf(() => cars.createAvailableCar('car-A30001'))).toContain('不可添加');
  expect(await refusalOf(() => cars.deleteAvailableCar(['car-B20001', 'car-A10001']))).toBe('该车辆不在您的车队中');
});

test('licences decide who may drive what, and papers that have run out are named', async () => {
  const { actAs, refusalOf } = stage();
  actAs('13800000002');
  const [light, expired] = ['driver-13900000024', 'driver-13900000023'];
  expect(await offeredDrivers('刘小车', '渝A10002')).toMatchObject([{ isBind: false }]);
  expect((await offeredCars('', light))?.filter(({ isBind }) => isBind)).toMatchObject([{ plateNumber: '渝A10004' }]);
  expect(await refusalOf(() => cars.createCarBind({ carId: 'car-A10002', driverId: light }))).toContain('C类驾驶证');
  expect(await drivers.getImgTops(light, 'car-A10004')).toEqual([]);
  expect(await drivers.getImgTops(expired, 'car-A10003')).toEqual([{ error: '驾驶证已过期，请先更新证件' }]);

  const pair = { carId: 'car-A10002', driverId: expired };
  const linked = async () => (await drivers.getBindDriverList(pair.carId)).items?.map(({ name }) => name);
  await cars.createCarBind(pair);
  expect(await linked()).toEqual(['黄过期', '杨大路']);
  expect((await drivers.getDriverListBindByCarId('黄', pair.carId)).items).toEqual([]);
  await cars.unBindCar(pair);
  expect(await linked()).toEqual(['杨大路']);
});

test('a ship is reviewed, gets an owner from the pool, and loses him with his removal', async () => {
  const { actAs, staff } = stage();
  const [ships, owners] = [ShipApi.getAvailableShipService(), ShipApi.getAvailableShipOwnerService()];
  actAs('13800000002');
  await ShipApi.getShipService().createShip(filled({ shipName: '渝航 802' }));
  const shipId = (await ships.getAvailableShipList()).items![0]!.id;
  staff({ kind: 'ship' });
  expect(await ShipApi.getShipService().getShipById(shipId)).toMatchObject({ auditState: 'audited' });

  const ownerId = (await owners.getNoUseShipOwnerListNew('余长江')).items![0]!.id;
  await owners.addAvailableShipOwner({ shipOwnerID: ownerId });
  await ships.createShipBind({ shipId, driverId: ownerId });
  expect((await owners.getAppBindShipOwnerList(shipId)).items).toEqual([
    { shipOwnerId: ownerId, shipOwnerName: '余长江' },
  ]);
  expect((await ShipApi.getShipOwnerService().getAppCarrierBindShipOwnerList('', shipId)).items).toMatchObject([
    { shipOwnerName: '江船长' },
  ]);

  await owners.removAvailableShipOwner([ownerId]);
  actAs('13800000002');
  await owners.addAvailableShipOwner({ shipOwnerID: ownerId });
  expect((await owners.getAppBindShipOwnerList(shipId)).items).toEqual([]);
});
