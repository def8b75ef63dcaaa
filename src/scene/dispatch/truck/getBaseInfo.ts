import { containersToSend } from '@/components/form/rows/ContainerListView';
import { VehiclesType } from '@/config/enums/cars';
import { ConsignmentDataFrom } from '@/config/enums/waybills';
import { figure } from '@/config/money/decimal';
import type { CarCaptain } from '@/services/auth/driverTeam';
import type { Dispatch, TruckAssignment } from '@/services/bill/dispatch';
import { NIL_GUID } from '@/services/nilGuid';
import type { Crew } from './Crew';
import type { DispathStore } from './DispathStore';

export const showNameOf = ({ name, loginAccountName }: CarCaptain) => `${name ?? ''} ${loginAccountName ?? ''}`;

function captainFields({ hasCaptains, selectCarCaptain }: Crew) {
  const captain = hasCaptains ? selectCarCaptain : undefined;
  const leader = captain?.driverTeamId ? captain : undefined;
  return {
    carCaptain: leader ? { ...leader, showName: showNameOf(leader) } : '',
    driverTeamId: captain?.driverTeamOfDriverId || NIL_GUID,
    driverTeamName: leader?.name ?? '',
    driverTeamTel: leader?.loginAccountName ?? '',
  } as const;
}

function truckOf(store: DispathStore): TruckAssignment {
  const { dataSource: order, advance } = store;
  const { selectDriver: driver, selectCar: car, selectTruck: trailer } = store.crew;
  return {
    isPrePay: advance.isPrePay,
    preMoney: figure(advance.preMoney),
    splitPoint: advance.arrivalNode?.value,
    total: figure(store.total),
    planQty: store.planQty,
    price: figure(store.freight.price),
    priceUnit: order.priceUnit || order.freightUnit,
    driverId: driver?.driverId ?? '',
    driverName: driver?.driverName ?? '',
    driverMobileNo: driver?.phone ?? '',
    deputyDriverId: '',
    deputyDriverName: '',
    deputyDriverMobileNo: '',
    carId: car?.carId ?? '',
    carType: car?.carType ?? '',
    plateNumber: car?.plateNumber ?? '',
    trailerCarId: trailer?.carId ?? '',
    trailerPlateNumber: trailer?.plateNumber ?? '',
    vehiclesType: VehiclesType.CargoTruck,
    containerList: containersToSend(store.containerList),
    comment: store.comment,
    ...captainFields(store.crew),
    realReceiverId: advance.form.account?.receiverId,
    realReceiverName: advance.form.account?.holderName,
    publishUnitType: order.biddingPublishUnitType,
  };
}

/** The request for what the form shows now, but for the pay password and the key that the strategy adds. */
export function getBaseInfo(store: DispathStore): Dispatch {
  const { isPrePay, arrivalNode, form } = store.advance;
  return {
    id: store.dataSource.id,
    sourceOrderId: '',
    truckList: [truckOf(store)],
    prePayInfo: isPrePay
      ? { dataFrom: ConsignmentDataFrom.APP, ...form.prePayInfo, splitPoint: arrivalNode?.value }
      : null,
  };
}
