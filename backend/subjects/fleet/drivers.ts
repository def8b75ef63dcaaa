/*
 * Manages an enterprise's drivers, shows which cars they are linked to, and offers drivers for a
 * job with the rig each one would bring. As with the cars, each handler that works on the fleet
 * first gets the caller's fleet and enterprise id. Links are looked up per enterprise, so the same
 * driver can have other cars elsewhere. A few answers, such as the warnings about expired papers
 * and the audited enterprises, are read from the platform's whole store.
 */
import { type BoundCar, type DriverDetail, DriverServiceProxy, type DriverListRecord } from '@/services/auth/driver';
import { DriverTeamServiceProxy } from '@/services/auth/driverTeam';

import { page } from '../../answers';
import { chinaDay } from '../../clock';
import { hasText } from '../../lists';
import { auditStateOf, enterprisesOf } from '../../model/accounts';
import { teamsOf } from '../../model/captains';
import { defaultCarsOf, isLinked, rigOf } from '../../model/links';
import type { Platform } from '../../model/platform';
import { type Car, type Driver, expiredPapersOf, fleetOf, mayDrive, tonsOf, unitsOf, usable } from '../../model/units';
import { serve } from '../../routes';
import { ascriptionNameOf, detailOf, fleetOfCaller, searchIn, sexTextOf, standingOf } from './fleetOfCaller';

const search = searchIn('driver');

/** Nobody has lost any credit here. */
const score = 100;

/**
 * The row shared by the lists of members, of the pool and of a car's drivers. The score is the
 * same constant for everyone.
 */
const rowOf = (driver: Driver): DriverListRecord => ({
  ...standingOf(driver),
  name: driver.name,
  loginAccountName: driver.loginAccountName,
  headPicture: driver.driverPhotoURL,
  drivinglicenceType: driver.drivinglicenceType,
  score,
});

/**
 * The sex is worked out from the identity number and not stored on its own. The order status is a
 * fixed text, whatever the driver is doing.
 */
const driverDetailOf = (driver: Driver, enterpriseId: string): DriverDetail => ({
  ...detailOf(driver, enterpriseId),
  sex_Text: sexTextOf(driver.idNo),
  orderReceivStatus_Text: '接单中',
  driverLicenseStrTime_Str: driver.driverLicenseStrTime,
  driverLicenseEndTime_Str: driver.driverLicenseEndTime,
  idCardStrTime_Str: driver.idCardStrTime,
  idCardEndTime_Str: driver.idCardEndTime,
  driverExtOutput: driver.driverExtInput,
});

/**
 * No car gives undefined, so a driver without a trailer simply lacks that part. The length is
 * divided by 1000: "9600" becomes 9.6, while an empty, zero or unreadable length becomes undefined
 * and not 0.
 */
const boundCarOf = (car: Car | undefined): BoundCar | undefined =>
  car && {
    carId: car.id,
    plateNumber: car.plateNumber,
    carType: car.carType,
    carryCapacity: tonsOf(car.carryCapacity),
    approvedLoadCapacity: tonsOf(car.approvedLoadCapacity),
    carLength: Number(car.carLength) / 1000 || undefined,
  };

/**
 * Two plates come out as one text with 、 between them; an empty list gives an empty text.
 */
const platesOf = (cars: readonly Car[]) => cars.map(({ plateNumber }) => plateNumber).join('、');

export const drivers = ({ documents, now }: Platform) => {
  const driversOf = fleetOfCaller(documents, 'driver');

  return [
    ...serve(DriverServiceProxy, {
      createEnterpriseDriver: (call) => void driversOf(call).create(call.body),
      // The app may send the id as driverID or as id; driverID wins when it is present.
      updateDriverData: ({ body, ...login }) => void driversOf(login).update(body.driverID ?? body.id, body),
      getDriverDetail: (call) => {
        const { member, enterpriseId } = driversOf(call);
        const driver = member(call.query.DriverID);
        return {
          ...driverDetailOf(driver, enterpriseId),
          ascriptionTypeName: ascriptionNameOf(documents, driver, enterpriseId),
        };
      },
      appDriverDetail: (call) => {
        const { member, enterpriseId } = driversOf(call);
        // Going through member first means the cars below are looked up only for a driver found in
        // the caller's fleet.
        const { id: personId } = member(call.query.Id);
        // Every car of the fleet is tested, usable or not, so a link to a disabled car still
        // shows.
        const linked = fleetOf(documents, enterpriseId, 'car').filter(({ id: vehicleId }) =>
          isLinked(documents, { enterpriseId, vehicleId, personId }),
        );
        // Only the plates are worked out here; countDuration is always 0.
        return { countDuration: 0, bindCarNumber: platesOf(linked) };
      },
      getAvailableDriverList: ({ query, ...login }) => {
        const { members, enterpriseId } = driversOf(login);
        // Adds the plates of the driver's default cars in this enterprise to the common row, which
        // leaves them out because the pool's list has no use for them.
        return search(members(), query['Condition.Text'], query, (driver) => ({
          ...rowOf(driver),
          defCarInfo: platesOf(defaultCarsOf(documents, enterpriseId, driver.id)),
        }));
      },
      getNoUseDriverList: ({ query, ...login }) =>
        search(driversOf(login).pool(), query['Condition.Text'], query, rowOf),
      createAvailableDriver: (call) => driversOf(call).add(call.body.driverID),
      deleteAvailableDriver: (call) => driversOf(call).remove(call.body.ids),

      getBindDriverList: ({ query, ...login }) => {
        const { members, enterpriseId } = driversOf(login);
        const car = { enterpriseId, vehicleId: query['Condition.CarId'] };
        // The enterprise and the car stay the same for the whole list; only the person changes
        // from test to test.
        const linked = members().filter(({ id }) => isLinked(documents, { ...car, personId: id }));
        return page(linked.map(rowOf), query);
      },
      getDriverListBindByCarId: ({ query, ...login }) => {
        const { enterpriseId } = driversOf(login);
        const car = { enterpriseId, vehicleId: query['Condition.CarId'] };
        // The counterpart of getBindDriverList: drivers not yet linked to the car. It starts from
        // the usable drivers, so one who is neither linked nor usable appears in neither list.
        const free = usable(documents, enterpriseId, 'driver').filter(
          ({ id }) => !isLinked(documents, { ...car, personId: id }),
        );
        return search(free, query['Condition.SearchKey'], query, rowOf);
      },

      getAvailableDriverByOrgCode: ({ query, ...login }) => {
        const { enterpriseId } = driversOf(login);
        // The car is found by its exact plate among the usable ones. Without a match chosen is
        // undefined, and the drivers are still listed.
        const chosen = usable(documents, enterpriseId, 'car').find(
          ({ plateNumber }) => plateNumber === query['Condition.BindPlateNumber'],
        );
        const offered = usable(documents, enterpriseId, 'driver');
        const { items, totalCount } = search(offered, query['Condition.Key'], query, (driver) => {
          // The rig holds the driver's car and trailer, either of which may be missing.
          // plateNumber shows the trailer's plate only if IsHead is "false" and the car's
          // otherwise, while both vehicles are always described below. isBind says whether this
          // driver may drive the chosen car, which need not be the one in his rig.
          const { car, trailer } = rigOf(documents, enterpriseId, driver.id);
          return {
            driverId: driver.id,
            driverName: driver.name,
            phone: driver.loginAccountName,
            phoneA: driver.loginAccountName,
            drivinglicenceType: driver.drivinglicenceType,
            socre: score,
            plateNumber: (query['Condition.IsHead'] === 'false' ? trailer : car)?.plateNumber,
            isBind: mayDrive(driver, chosen),
            isDriverTeam: false,
            carInfo: boundCarOf(car),
            guaCarInfo: boundCarOf(trailer),
          };
        });
        // The app expects the drivers one level deeper, so the page is wrapped in a single item.
        // totalCount stays outside and counts drivers, not wrappers.
        return { items: [{ listAvailableDriverOutput: items }], totalCount };
      },
      getImgTops: ({ query }) => {
        // Either id may match nothing; the undefined is passed on, so a job with only a driver or
        // only a car can be asked about too.
        const driver = unitsOf(documents, 'driver').get(query.DriverId);
        const car = unitsOf(documents, 'car').get(query.CarId);
        // The day comes from the platform's own clock, turned into a day in China, so the server's
        // time zone does not shift the date of expiry. Each expired paper gives one message.
        return expiredPapersOf(chinaDay(now()), { driver, car }).map((paper) => ({
          error: `${paper}已过期，请先更新证件`,
        }));
      },
      // Fixed labels and a fixed flag, the same for every caller.
      getDriverStatistics: () => ({
        type: { 1: '本企业司机', 2: '全平台司机', 3: '承运企业' },
        driverTimelyNotifiy: true,
      }),
      getAuditedEnterprise: ({ query }) => {
        // Runs over all enterprises and not just the caller's, but shows only audited ones whose
        // name holds the search text.
        const rows = enterprisesOf(documents)
          .list((one) => auditStateOf(one) === 'audited' && hasText(one.info.name, query['Condition.SearchKey']))
          .map(({ id, info }) => ({ enterpriseId: id, enterpriseName: info.name, orgCode: info.orgcode }));
        return page(rows, query);
      },
    }),
    ...serve(DriverTeamServiceProxy, {
      // Each row carries two ids: driverTeamId for the team and driverTeamOfDriverId for the entry
      // that teamsOf found for this driver.
      getDriveTeamListByDriverId: ({ query }) =>
        teamsOf(documents, query.driverId).map(({ id, teamId, captain }) => ({
          driverTeamId: teamId,
          driverTeamOfDriverId: id,
          name: captain.name,
          loginAccountName: captain.phone,
        })),
    }),
  ];
};
