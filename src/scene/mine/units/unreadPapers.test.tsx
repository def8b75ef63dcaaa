import { screen } from '@testing-library/react-native';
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

const [PAST, FUTURE] = ['2025-01-01', '2031-05-05'];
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
  kept: {
    vin: 'LFWSRXSJ6K1F30216',
    transportationlicenseNo: '500112003344',
    carExtInput: { annualReviewEndTime: FUTURE },
  },
} as const;

/** Opens a unit that the platform has with these fields. The form has a tile for each of its photos, and these rows. */
async function correct({ kind, name, scene, group, photos }: typeof driver | typeof car, held: object, rows: string[]) {
  const begun = await beginFleet({ DriverScene, CreateEnterpriseDriver, CarsScene, CreateEnterpriseCar });
  const units = begun.platform.documents.collection<{ id: string; name?: string; plateNumber?: string }>(`${kind}s`);
  const { id } = units.put({ ...units.find((unit) => [unit.name, unit.plateNumber].includes(name))!, ...held });
  await askFor(group, ...Object.keys(photos), ...rows);
  await start(() => Actions.open(scene, {}));
  await tap(`修改 ${name}`);
  const read = (result: object) =>
    begun.platform.faults.set({ on: 'Ocr', answer: { body: JSON.stringify({ success: true, result }) } });
  const save = async () => {
    await tap('保存');
    if (kind === 'driver') await tap('确定');
    await reaches(scene);
    return begun.bodiesOf(kind === 'driver' ? 'UpdateDriverData' : 'UpdateCarData');
  };
  return { id, platform: begun.platform, read, save };
}

test.each([
  ["driver's go, as no row shows them", driver, [], []],
  ["car's go, as no row shows them", car, [], []],
  ["driver's go, but for the one in a row", driver, ['IdCardEndTime'], ['身份证已过期，请先更新证件']],
])(
  "with new papers that can't be read, the days on which the old ones ran out: a %s",
  async (_, unit, rows, problems) => {
    const { id, platform, read, save } = await correct(unit, { ...unit.ended, ...unit.kept }, rows);
    read({ ret: 1 });
    for (const tile of Object.values(unit.photos)) await photograph(tile);
    expect(await save()).toMatchObject([unit.kept]);
    platform.staff({ kind: unit.kind });

    const told = await AuthApi.getDriverServiceProxyService().getImgTops(unit.kind === 'driver' ? id : '', id);
    expect(told).toEqual(problems.map((error) => ({ error })));
  },
);

test('a day that still holds is back once the photo of an older licence is deleted', async () => {
  const { read, save } = await correct(driver, { ...driver.kept, driverLicenseEndTime: FUTURE }, [
    'CertificationAuthority',
  ]);
  const mend = read({ ret: 0, valid_to: PAST, issuing_authority: '成都交警' });
  await photograph('驾驶证');
  await screen.findByDisplayValue('成都交警');
  await tap('删除驾驶证');
  mend();
  read({ ret: 1 });
  for (const tile of Object.values(driver.photos)) await photograph(tile);
  expect(await save()).toMatchObject([{ driverLicenseEndTime: FUTURE }]);
});
