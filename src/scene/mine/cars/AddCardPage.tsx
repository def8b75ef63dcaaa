import type { FreeCar } from '@/services/auth/car';
import { AuthApi } from '@/services/facades';
import { adding, UnitActionList } from '../units/UnitActionList';
import { carFace } from './carFace';

interface AddCardPageProps {
  updateList: () => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    AddCardPage: AddCardPageProps;
  }
}

/** The cars that belong to no enterprise yet. */
export const AddCardPage = ({ updateList }: AddCardPageProps) => (
  <UnitActionList<FreeCar>
    title="mine.add_80"
    search="button"
    placeholder="mine.add_81"
    requestApi={({ queryKey, paging }) =>
      AuthApi.getCarService().getNoUseCarList.byKey({ 'Condition.PlateNumber': queryKey, ...paging })
    }
    faceOf={carFace}
    action={adding(({ id }) => AuthApi.getCarService().createAvailableCar(id))}
    onDone={updateList}
  />
);
