import type { DriverListRecord } from '@/services/auth/driver';
import { AuthApi } from '@/services/facades';
import { UnitActionList } from '../units/UnitActionList';
import { driverFace } from '../units/driverFace';

interface AddRelationDriverProps {
  carId: string;
  refreshCall?: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    AddRelationDriver: AddRelationDriverProps;
  }
}

/** The drivers who can be bound to a car. */
export const AddRelationDriver = ({ carId, refreshCall }: AddRelationDriverProps) => (
  <UnitActionList<DriverListRecord>
    title="mine.ind_60"
    requestApi={({ queryKey, paging }) =>
      AuthApi.getDriverServiceProxyService().getDriverListBindByCarId.byKey({
        'Condition.SearchKey': queryKey,
        'Condition.CarId': carId,
        ...paging,
      })
    }
    faceOf={driverFace}
    action={{
      text: 'components.dri_17',
      send: ({ id }) => AuthApi.getCarService().createCarBind({ carId, driverId: id }),
      done: { kind: 'info', text: 'appLogisticsHint:toast.bindingsuccessful' },
    }}
    onDone={refreshCall}
  />
);
