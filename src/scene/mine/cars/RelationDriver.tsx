import { Actions } from '@/platform/router';
import type { DriverListRecord } from '@/services/auth/driver';
import { AuthApi } from '@/services/facades';
import { UnitActionList } from '../units/UnitActionList';
import { driverFace } from '../units/driverFace';

interface RelationDriverProps {
  carId: string;
}

declare module '@/platform/router' {
  interface SceneProps {
    RelationDriver: RelationDriverProps;
  }
}

/** The drivers who are bound to a car. */
export const RelationDriver = ({ carId }: RelationDriverProps) => (
  <UnitActionList<DriverListRecord>
    title="mine.ind_58"
    right={{ text: 'mine.ind_60', onPress: (refreshCall) => Actions.open('AddRelationDriver', { carId, refreshCall }) }}
    search="none"
    requestApi={({ paging }) =>
      AuthApi.getDriverServiceProxyService().getBindDriverList.byKey({ 'Condition.CarId': carId, ...paging })
    }
    faceOf={driverFace}
    action={{
      text: 'components.dri_17_1',
      send: ({ id }) => AuthApi.getCarService().unBindCar({ carId, driverId: id }),
      done: { kind: 'info', text: 'appLogisticsHint:toast.untiedsuccessfully' },
    }}
  />
);
