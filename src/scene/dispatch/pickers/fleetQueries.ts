import { AvailableCarAscriptionTypeEnum } from '@/config/enums/cars';
import { AssignMode } from '@/config/enums/plans';
import type { AssignableCar } from '@/services/auth/car';
import type { AssignableDriver } from '@/services/auth/driver';
import { AuthApi } from '@/services/facades';
import type { DispatchSource } from '../truck/strategies';

interface FleetQuery {
  readonly key?: string;
  /** False for the trailer. */
  readonly isHeader: boolean;
  readonly enterpriseId: string | undefined;
  readonly paging: { readonly SkipCount: number; readonly MaxResultCount: number };
}

export const PICKER_PAGE_SIZE = 30;

/** Whose fleet the pickers offer. */
export const fleetOwnerOf = (order: DispatchSource) =>
  order.assignMode === AssignMode.Driver ? order.shipperId : order.carrierId;

export const emissionTypesOf = (order: DispatchSource) => order.emissionTypeNameStr?.split(',').filter(Boolean) ?? [];

/** The drivers who meet the terms of an order. */
export async function findDrivers(
  order: DispatchSource,
  query: FleetQuery & { readonly plateNumber?: string; readonly hasDefCar: boolean },
): Promise<AssignableDriver[]> {
  const answer = await AuthApi.getDriverServiceProxyService().getAvailableDriverByOrgCode.byKey({
    'Condition.Key': query.key,
    'Condition.BindPlateNumber': query.plateNumber || undefined,
    'Condition.IsHead': query.isHeader,
    'Condition.DriveAge': order.driveAge ?? 0,
    'Condition.IsDai': !!order.dropShipId,
    'Condition.EnterpriseId': query.enterpriseId ?? undefined,
    'Condition.HasDefCar': query.hasDefCar,
    ...query.paging,
  });
  return answer?.items?.[0]?.listAvailableDriverOutput ?? [];
}

/** The vehicles or trailers that meet the terms of an order. */
export async function findCars(
  order: DispatchSource,
  query: FleetQuery & { readonly driverId?: string; readonly isDai: boolean; readonly emissionTypes: string[] },
): Promise<AssignableCar[]> {
  const answer = await AuthApi.getCarService().assignAvailableCarByOrgCode.byKey({
    'Condition.Key': query.key,
    'Condition.DriverId': query.driverId,
    'Condition.IsHead': query.isHeader,
    'Condition.AvailableCarAscriptionType': AvailableCarAscriptionTypeEnum.None,
    'Condition.CarAge': order.carAge ?? 0,
    'Condition.CarTypeName': order.carTypeName ?? undefined,
    'Condition.IsDai': query.isDai,
    'Condition.EnterpriseId': query.enterpriseId ?? undefined,
    'Condition.EmissionType': query.emissionTypes,
    'Condition.PerfectMatch': false,
    ...query.paging,
  });
  return answer?.listAvailableCarOutputs ?? [];
}
