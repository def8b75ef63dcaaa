/*
 * Manages an enterprise's cars and trailers: creating and changing them, listing them, linking
 * them to drivers and offering them for a job. Each handler first gets the caller's fleet, which
 * supplies the enterprise id and the operations on members and pool. Cars and trailers are the
 * same kind of unit and differ only in isHead. Lists that offer a vehicle for work start from the
 * usable ones, while the management list shows all members.
 */
import { sum } from '@/config/money/decimal';
import { type CarCertification, type CarDetail, CarServiceProxy } from '@/services/auth/car';

import { linkCar, setDefaultCar } from '../../model/fleet';
import { rigOf, unlink } from '../../model/links';
import type { Platform } from '../../model/platform';
import { type Car, mayDrive, tonsOf, usable } from '../../model/units';
import { type Login, serve } from '../../routes';
import { ascriptionNameOf, detailOf, fleetOfCaller, searchIn, standingOf } from './fleetOfCaller';

const search = searchIn('car');

/**
 * Starts from the common detail and repeats stored values under the names the app reads for
 * display. An axle type of "none" is shown as blank, and the reason for being disabled is filled
 * only when isStart is false.
 */
const carDetailOf = (car: Car, enterpriseId: string): CarDetail => ({
  ...detailOf(car, enterpriseId),
  carId: car.id,
  carryCapacityShow: car.carryCapacity,
  totalMassShow: car.totalMass,
  approvedLoadCapacityShow: car.approvedLoadCapacity,
  carLengthShow: car.carLength,
  carWidthShow: car.carWidth,
  carHeightShow: car.carHeight,
  transportationlicenseEndTime_Str: car.transportationlicenseEndTime,
  drivinglicenseEndTime_Str: car.drivinglicenseEndTime,
  emissionType_Text: car.emissionType,
  axleType_Text: car.axleType === 'none' ? '' : car.axleType,
  vehicleCondition_Text: car.isStart ? '正常' : '已禁用',
  disableReason: car.isStart ? '' : '车辆年审未通过',
  carExtOutput: car.carExtInput && {
    ...car.carExtInput,
    annualReviewStrTime_Str: car.carExtInput.annualReviewStrTime,
    annualReviewEndTime_Str: car.carExtInput.annualReviewEndTime,
    roadTransportCertificateStrTime_Str: car.carExtInput.roadTransportCertificateStrTime,
  },
});

export const cars = ({ documents }: Platform) => {
  const carsOf = fleetOfCaller(documents, 'car');

  type Submission = Login & { body: CarCertification };
  // isHead is written after the body, so the operation called decides between car and trailer even
  // if the body says otherwise.
  const create = (isHead: boolean) => (call: Submission) => void carsOf(call).create({ ...call.body, isHead });
  // The car is found by the carId in the body, and isHead is set again for the same reason as in
  // create.
  const update = (isHead: boolean) => (call: Submission) =>
    void carsOf(call).update(call.body.carId, { ...call.body, isHead });

  // The flag arrives as text: "true" keeps the cars, "false" the trailers, and an empty text both.
  // Any other text matches nothing.
  const usableOf = (enterpriseId: string, isHead: string) =>
    usable(documents, enterpriseId, 'car').filter((car) => isHead === '' || String(car.isHead) === isHead);

  return serve(CarServiceProxy, {
    // The operations that end in "Head" are the trailers'.
    createEnterpriseCar: create(true),
    createEnterpriseCarHead: create(false),
    updateCarData: update(true),
    updateCarHeadData: update(false),
    // The car is taken from the caller's fleet through member, and the ascription is worked out
    // for that enterprise, so two enterprises may see the same car described differently.
    getCarDetail: (call) => {
      const { member, enterpriseId } = carsOf(call);
      const car = member(call.query.CarId);
      return {
        ...carDetailOf(car, enterpriseId),
        ascriptionTypeName: ascriptionNameOf(documents, car, enterpriseId),
      };
    },
    // Shows the whole fleet, usable or not. isUpdate is true only for the enterprise that created
    // the car; one that merely added it gets false.
    getAvailableCarList: ({ query, ...login }) => {
      const { members, enterpriseId } = carsOf(login);
      return search(members(), query['Condition.Text'], query, (car) => ({
        ...standingOf(car),
        carID: car.id,
        plateNumber: car.plateNumber,
        color: car.color,
        isUpdate: car.creatorId === enterpriseId,
      }));
    },
    // Searches the pool and not the members, and returns just enough to pick a car for
    // createAvailableCar.
    getNoUseCarList: ({ query, ...login }) =>
      search(carsOf(login).pool(), query['Condition.PlateNumber'], query, ({ id, plateNumber, color }) => ({
        id,
        plateNumber,
        color,
      })),
    createAvailableCar: (call) => carsOf(call).add(call.query.carID),
    deleteAvailableCar: (call) => carsOf(call).remove(call.all('Ids')),

    createCarBind: ({ body, ...login }) =>
      void linkCar(documents, carsOf(login).enterpriseId, body.carId, body.driverId),
    unBindCar: ({ body, ...login }) => {
      const { member, enterpriseId } = carsOf(login);
      // The vehicle id is taken from the fleet member and not straight from the body, so the link
      // is removed only for a car found in the caller's fleet.
      unlink(documents, { enterpriseId, vehicleId: member(body.carId).id, personId: body.driverId, isDefault: false });
    },
    getDefCarList: ({ query, ...login }) => {
      // Only usable vehicles can be offered as a default. In the rows, a capacity that is not a
      // number becomes 0.
      const offered = usableOf(carsOf(login).enterpriseId, query['Condition.IsHead']);
      return search(
        offered,
        query['Condition.PlateNumber'],
        query,
        ({ id, plateNumber, carType, color, carryCapacity }) => ({
          carId: id,
          plateNumber,
          carType,
          color,
          carryCapacity: Number(carryCapacity) || 0,
        }),
      );
    },
    addDefCar: ({ body, ...login }) => setDefaultCar(documents, carsOf(login).enterpriseId, body),

    assignAvailableCarByOrgCode: ({ query, ...login }) => {
      const { enterpriseId } = carsOf(login);
      const drivers = usable(documents, enterpriseId, 'driver');
      // No match leaves chosen undefined, and the list is still built; mayDrive receives the
      // undefined for every car.
      const chosen = drivers.find(({ id }) => id === query['Condition.DriverId']);
      // driverId is the first usable driver whose rig holds this car. The test uses includes,
      // which compares objects by identity, so rigOf and usable must hand out the same stored
      // object and not copies. isBind, in contrast, is about the chosen driver and says whether he
      // may drive the car.
      const { items } = search(
        usableOf(enterpriseId, query['Condition.IsHead']),
        query['Condition.Key'],
        query,
        (car) => ({
          carId: car.id,
          plateNumber: car.plateNumber,
          carType: car.carType,
          carryCapacity: tonsOf(car.carryCapacity),
          approvedLoadCapacity: tonsOf(car.approvedLoadCapacity),
          driverId: drivers.find(({ id }) => Object.values(rigOf(documents, enterpriseId, id)).includes(car))?.id,
          isBind: mayDrive(chosen, car),
        }),
      );
      return { listAvailableCarOutputs: items };
    },
    getAvailableCarCountOfPc: (call) => {
      // Trailers are left out, so their capacity is not counted a second time beside the cars that
      // pull them.
      const heads = usableOf(carsOf(call).enterpriseId, 'true');
      // The capacities are added with the decimal sum: two cars of 30 and 12.5 give a carCount of
      // 2 and a capacity of 42.5.
      return { carCount: heads.length, carCarryCapacity: sum(...heads.map((car) => tonsOf(car.carryCapacity))) };
    },
  });
};
