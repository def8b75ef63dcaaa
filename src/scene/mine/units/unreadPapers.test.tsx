import { photograph, reaches, start, tap } from '@/components/scenes.testing';
import { FieldGroup } from '@/config/enums/certification';
import { Actions } from '@/platform/router';
import { AuthApi } from '@/services/facades';
import { CarsScene } from '../cars/CarsScene';
import { CreateEnterpriseCar } from '../cars/form/CreateEnterpriseCar';
import { DriverScene } from '../drivers/DriverScene';
import { CreateEnterpriseDriver } from '../drivers/form/CreateEnterpriseDriver';
import { askFor, beginFleet } from './fleet.testing';

jest.mock('@/platform/photos');

const PAST = '2025-01-01';
const driver = {
  kind: 'driver',
  name: '唐待审',
  scene: 'DriverScene',
  group: FieldGroup.Driver,
  photos: {
    DriverIdCardB: '驾驶员身份证（国徽面）',
    DriverLiscencePhotoA: '驾驶证',
    AllowTransportLiscencePhoto: '从业资格证',
  },
  ended: { idCardEndTime: PAST, driverLicenseEndTime: PAST, workQualificationeEndTime: PAST },
  kept: { driverLicenseNumber: '510112198803072117', driverRegDate: '2012-06-18' },
} as const;
const car = {
  kind: 'car',
  name: '渝A10002',
  scene: 'CarsScene',
  group: FieldGroup.Car,
  photos: { DrivingLicensePhotoB: '上传行驶证副页正面', VehicleRoadTransportCertificatePhoto: '上传道路运输证' },
  ended: { drivinglicenseEndTime: PAST, transportationlicenseEndTime: PAST },
  kept: { vin: 'LFWSRXSJ6K1F30216', transportationlicenseNo: '500112003344' },
} as const;

test.each([
  ["driver's go, as no row shows them", driver, [], []],
  ["car's go, as no row shows them", car, [], []],
  ["driver's go, but for the one in a row", driver, ['IdCardEndTime'], ['身份证已过期，请先更新证件']],
])(
  "with new papers that can't be read, the days on which the old ones ran out: a %s",
  async (_, unit, rows, problems) => {
    const { platform, bodiesOf } = await beginFleet({
      DriverScene,
      CreateEnterpriseDriver,
      CarsScene,
      CreateEnterpriseCar,
    });
    const units = platform.documents.collection<{ id: string; name?: string; plateNumber?: string }>(`${unit.kind}s`);
    const held = units.find(({ name, plateNumber }) => [name, plateNumber].includes(unit.name))!;
    const { id } = units.put({ ...held, ...unit.ended, ...unit.kept });
    await askFor(unit.group, ...Object.keys(unit.photos), ...rows);

    await start(() => Actions.open(unit.scene, {}));
    await tap(`修改 ${unit.name}`);
    platform.faults.set({ on: 'Ocr', answer: { body: '{"success":true,"result":{"ret":1}}' } });
    for (const tile of Object.values(unit.photos)) await photograph(tile);
    await tap('保存');
    if (unit.kind === 'driver') await tap('确定');
    await reaches(unit.scene);
    platform.staff({ kind: unit.kind });

    expect(bodiesOf(unit.kind === 'driver' ? 'UpdateDriverData' : 'UpdateCarData')).toMatchObject([unit.kept]);
    const told = await AuthApi.getDriverServiceProxyService().getImgTops(unit.kind === 'driver' ? id : '', id);
    expect(told).toEqual(problems.map((error) => ({ error })));
  },
);
