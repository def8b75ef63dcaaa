import { refuse } from '../../answers';
import type { Documents } from '../../documents';
import { teamsOf } from '../captains';
import { rigOf } from '../links';
import { driverWithPhone, mayDrive, tonsOf, usableUnit } from '../units';
import type { Truck } from './documents';

export interface TruckChoice {
  readonly driverId: string;
  readonly carId?: string;
  readonly trailerCarId?: string;
  /** The driver's place in a team. */
  readonly driverTeamId?: string;
}

/** The driver, car and trailer that an enterprise has chosen from its fleet. Names and plates are the fleet's. */
export const truckOf = (documents: Documents, enterpriseId: string, chosen: TruckChoice): Truck => {
  const driver = usableUnit(documents, enterpriseId, 'driver', chosen.driverId);
  const car = usableUnit(documents, enterpriseId, 'car', chosen.carId ?? '');
  const trailer = chosen.trailerCarId ? usableUnit(documents, enterpriseId, 'car', chosen.trailerCarId) : undefined;
  if (!mayDrive(driver, car)) refuse('司机的准驾车型与车辆不符');
  return {
    driverId: driver.id,
    driverName: driver.name,
    driverMobileNo: driver.loginAccountName,
    carId: car.id,
    plateNumber: car.plateNumber,
    carType: car.carType,
    carLength: Number((trailer ?? car).carLength) / 1000 || undefined,
    carryCapacity: tonsOf(trailer?.carryCapacity) || tonsOf(car.carryCapacity),
    trailerCarId: trailer?.id,
    trailerPlateNumber: trailer?.plateNumber,
    captain: teamsOf(documents, driver.id).find(({ id }) => id === chosen.driverTeamId)?.captain,
  };
};

/** The phone of the driver who drives when nobody names another. */
export const usualDriver = '13800000005';

/** A driver with what he usually drives, whichever fleet he has it in. */
export const usualTruckOf = (documents: Documents, phone: string): Truck => {
  const driver = driverWithPhone(documents, phone) ?? refuse(`No driver has the phone ${phone}`);
  for (const fleet of driver.fleets) {
    const { car, trailer } = rigOf(documents, fleet, driver.id);
    if (car) return truckOf(documents, fleet, { driverId: driver.id, carId: car.id, trailerCarId: trailer?.id });
  }
  return refuse(`${driver.name} has no car`);
};
