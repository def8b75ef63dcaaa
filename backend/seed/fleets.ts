/*
 * Stocks the fleets of two enterprises, and a pool that belongs to none, with drivers, cars, ships
 * and their owners. `car`, `driver` and `ship` complete a record from a few arguments and store it
 * through `put`; `car` hands back the stored unit so that `driver` can link it. Most units are in
 * good standing, and a few are expired, rejected, stopped or in audit to show those cases. Two
 * captains' teams are added last and share one driver.
 */
import { chinaDay } from '../clock';
import { membershipsOf } from '../model/captains';
import { link } from '../model/links';
import { operator } from '../model/operator';
import type { Platform } from '../model/platform';
import { openReceivingAccounts } from '../model/review';
import { type Records, type Standing, type UnitKind, unitsOf } from '../model/units';
import { daysAgo } from './daysAgo';

/**
 * These ids have to match the enterprises that the seed of accounts writes.
 */
const carrier = 'enterprise-carrier';
const both = 'enterprise-both';
/** In no fleet. */
const pool = '';

const parent = { parentId: operator.id, parentName: operator.name, parentOrgcode: operator.orgcode };

/** A driver's id is `driver-` and the phone number, a car's `car-` and the letters and digits of its plate. */
export const seedFleets = (platform: Platform) => {
  const { documents } = platform;
  // Counts forward by passing `daysAgo` a negative number: 900 is a day 900 days ahead, and -3 is
  // three days ago.
  const inDays = (days: number) => chinaDay(daysAgo(platform, -days).now());
  const valid = inDays(900);

  // The pattern strips Chinese characters and spaces too: `渝A10001` becomes `car-A10001` and `渝航
  // 801` becomes `ship-801`. Plates that differ only in the province character would therefore
  // share an id. `standing` is spread last, so it can replace the audited, started default.
  const put = <Kind extends UnitKind>(
    kind: Kind,
    key: string,
    fleet: string,
    record: Records[Kind],
    standing?: Partial<Standing>,
  ) =>
    unitsOf(documents, kind).put({
      ...record,
      id: `${kind}-${key.replace(/\W/g, '')}`,
      auditState: 'audited',
      refuseInfo: '',
      isStart: true,
      creatorId: fleet,
      fleets: fleet === pool ? [] : [fleet],
      ...standing,
    });

  const car = (fleet: string, plateNumber: string, carType: string, tons: number, standing?: Partial<Standing>) => {
    // Picks the small-vehicle values. At 1.5 tons a car gets a blue plate, a capacity of 1500 and
    // a total mass of 2100; above 4.5 tons it gets a yellow plate and the larger measures.
    const isLight = tons <= 4.5;
    const isHead = carType !== '挂车';
    // The last five characters of `vin` are the plate's digits, padded with zeros: `渝A1001挂` ends
    // in 01001 and stays apart from `渝A10001`, which ends in 10001.
    const record: Records['car'] = {
      ...parent,
      plateNumber,
      carType,
      isHead,
      color: isLight ? '蓝色' : '黄色',
      plateType: isLight ? '小型汽车' : isHead ? '大型汽车' : '挂车',
      carryCapacity: String(tons * 1000),
      approvedLoadCapacity: String(tons * 1000),
      totalMass: String(tons * 1400),
      carLength: isLight ? '4200' : '9600',
      carWidth: '2500',
      carHeight: '3600',
      vin: `LZZ1CLVB2MA7${plateNumber.replace(/\D/g, '').padStart(5, '0')}`,
      natureOfUsage: '货运',
      carBrand: '中国重汽',
      energyTypeName: '柴油',
      emissionType: '国Ⅵ',
      axleType: isLight ? '二轴' : '四轴',
      ascriptionType: 'enterprise',
      registrationDate: inDays(-700),
      drivinglicenseEndTime: valid,
      transportationlicenseEndTime: valid,
    };
    return put('car', plateNumber, fleet, record, standing);
  };

  // `until` sets the end of the driving licence alone, so an expired driver's other papers remain
  // valid.
  const driver = (
    fleet: string,
    name: string,
    phone: string,
    { licence = 'B2', until = valid, cars = [] as readonly Standing[], standing = {} as Partial<Standing> } = {},
  ) => {
    // The phone's last four digits complete the 18 characters, so two drivers' phones must differ
    // in them.
    const idNo = `50011219820615${phone.slice(-4)}`;
    const record: Records['driver'] = {
      ...parent,
      name,
      loginAccountName: phone,
      idNo,
      address: '重庆市渝北区金开大道 66 号',
      idCardStrTime: inDays(-2000),
      idCardEndTime: valid,
      drivinglicenceType: licence,
      driverLicenseNumber: idNo,
      driverLicenseStrTime: inDays(-2200),
      driverLicenseEndTime: until,
      certificationAuthority: '重庆市公安局交通管理局',
      qualificationType: 'jyxdlhwys',
      workQualificationNo: idNo,
      workQualificationeEndTime: valid,
      ascriptionType: 'enterprise',
    };
    const unit = put('driver', phone, fleet, record, standing);
    // A driver still in audit gets no receiving accounts.
    if (unit.auditState === 'audited') openReceivingAccounts(documents, unit);
    // Each car is linked twice, first as an ordinary link and then as the default one.
    for (const { id } of cars) {
      for (const isDefault of [false, true])
        link(documents, { enterpriseId: fleet, vehicleId: id, personId: unit.id, isDefault });
    }
  };

  // Creates the ship and its owner together. The ship's numbers come from the end of the phone:
  // 13900000026 gives `CN20190000026` and the `imo` 9000026.
  const ship = (fleet: string, shipName: string, name: string, phone: string) => {
    const { id: vehicleId } = put('ship', shipName, fleet, {
      shipName,
      shipNumber: `CN2019${phone.slice(-7)}`,
      shipType: 'dryBulkCarrier',
      shipTypeName: '干散货船',
      loadCapacity: 3000,
      imo: `9${phone.slice(-6)}`,
      recordingNumber: `2019${phone.slice(-6)}`,
      tripartiteId: `4137${phone.slice(-5)}`,
      certificateEnTime: valid,
      ascriptionType: 'enterprise',
      parentId: operator.id,
      orgcodeName: operator.name,
    });
    const { id: personId } = put('shipOwner', phone, fleet, {
      name,
      loginAccountName: phone,
      sex: 'male',
      idNo: `50010119780302${phone.slice(-4)}`,
      idCardStrTime: inDays(-2000),
      idCardEndTime: valid,
      certificateNo: `CQ${phone.slice(-8)}`,
      certificateType: '一',
      authority: '重庆海事局',
      qianFaStrDate: inDays(-900),
      qianFaEndDate: valid,
      jobCategoryName: '船长',
      ascriptionType: fleet === pool ? 'anchored' : 'enterprise',
    });
    // A pool ship has no enterprise to hold the link, so it and its owner stay separate records.
    if (fleet !== pool) link(documents, { enterpriseId: fleet, vehicleId, personId, isDefault: false });
  };

  const expired = inDays(-3);
  // Tractor and trailer are two cars, and the next line links both to one driver.
  const rig = [car(carrier, '渝A10001', '牵引车', 40), car(carrier, '渝A1001挂', '挂车', 34)];
  // The phone is that of the demo driver account, so the account and this unit stand for the same
  // driver.
  driver(carrier, '陈师傅', '13800000005', { licence: 'A2', cars: rig });
  driver(carrier, '杨大路', '13900000022', { cars: [car(carrier, '渝A10002', '栏板货车', 32)] });
  driver(carrier, '黄过期', '13900000023', { until: expired, cars: [car(carrier, '渝A10003', '自卸货车', 31)] });
  driver(carrier, '刘小车', '13900000024', { licence: 'C1', cars: [car(carrier, '渝A10004', '厢式货车', 1.5)] });
  // In audit and without a car.
  driver(carrier, '唐待审', '13900000025', { standing: { auditState: 'auditing' } });
  // This car and the next have no driver; one is rejected with a reason, the other audited but
  // stopped.
  car(carrier, '渝A10005', '平板货车', 30, { auditState: 'auditReject', refuseInfo: '行驶证照片不清晰，请重新上传' });
  car(carrier, '渝A10006', '罐式货车', 30, { isStart: false });
  ship(carrier, '渝航 801', '江船长', '13900000026');

  driver(both, '马千里', '13900000031', { cars: [car(both, '川B20001', '平板货车', 35)] });
  driver(both, '高顺风', '13900000032', { cars: [car(both, '川B20002', '栏板货车', 32)] });
  driver(both, '林过期', '13900000033', { until: expired, cars: [car(both, '川B20003', '自卸货车', 30)] });

  // Pool drivers are given no cars, which also keeps `link` from being called with an empty
  // enterprise id.
  driver(pool, '宋平安', '13900000041', { licence: 'A2' });
  driver(pool, '邓远行', '13900000042');
  car(pool, '川A30001', '栏板货车', 30);
  car(pool, '川A30002', '厢式货车', 18);
  ship(pool, '川江 902', '余长江', '13900000043');
  ship(pool, '川江 903', '潘顺水', '13900000044');

  const captains = [
    { name: '何队长', phone: '13900000061' },
    { name: '罗队长', phone: '13900000062' },
  ];
  for (const captain of captains) {
    // The driver id must equal the one `put` built above for that phone. Both captains name the
    // same driver, and the membership id joins team and driver, so the two records stay distinct.
    const [driverId, teamId] = ['driver-13900000022', `team-${captain.phone}`];
    membershipsOf(documents).put({ id: `${teamId}-${driverId}`, driverId, teamId, captain });
  }
};
