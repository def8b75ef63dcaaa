import { AgreementStatus } from '@/config/enums/agreements';
import { VehiclesType } from '@/config/enums/cars';
import { ChannelMode } from '@/config/enums/plans';
import { figure } from '@/config/money/decimal';
import type { AssignableDriver } from '@/services/auth/driver';
import type { DirectScrambleEntry, DriverScrambleEntry } from '@/services/bill/scramble';

/** What a carrier asks for one of its drivers. */
export interface DriverGrab {
  readonly offerId: string;
  readonly driver: AssignableDriver;
  readonly qty: number;
  /** What the carrier bids, and what it pays the driver. */
  readonly bid: number;
  readonly transferPrice: number;
}

/** Tons: the trailer's where it has any, else the car's. */
export const getCarryCapacity = ({ carInfo, guaCarInfo }: AssignableDriver) =>
  figure(guaCarInfo?.carryCapacity) || figure(carInfo?.carryCapacity);

const sharedFields = ({ driver: { driverId, driverName, phone, carInfo, guaCarInfo }, ...grab }: DriverGrab) => ({
  driverId,
  driverName,
  driverMobileNo: phone,
  carId: carInfo?.carId,
  plateNumber: carInfo?.plateNumber,
  carType: carInfo?.carType,
  carLength: carInfo?.carLength,
  trailerCarId: guaCarInfo?.carId,
  trailerPlateNumber: guaCarInfo?.plateNumber,
  qty: grab.qty,
  agentDriverPrice: grab.transferPrice,
});

/** For an offer whose publisher decides. */
export const pooledEntry = (grab: DriverGrab): DriverScrambleEntry => ({
  ...sharedFields(grab),
  scrambleInfoId: grab.offerId,
  carryCapacity: getCarryCapacity(grab.driver),
  comment: '',
  driverPrice: grab.bid,
  driverTeamId: '',
  driverTeamName: '',
  driverTeamTel: '',
  telStartTime: '',
  telEndTime: '',
  agreementStatus: AgreementStatus.Used,
});

/** For an offer that is grabbed at once. */
export const directEntry = (grab: DriverGrab): DirectScrambleEntry => ({
  ...sharedFields(grab),
  scrambleId: grab.offerId,
  driverScrambleId: grab.offerId,
  vehiclesType: VehiclesType.CargoTruck,
  channel: ChannelMode.App,
  isTeamerScramble: false,
});
