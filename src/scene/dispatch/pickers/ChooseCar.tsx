import { SelectComponent, SelectName } from '@/components/list/SelectComponent';
import { figure } from '@/config/money/decimal';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import type { AssignableCar } from '@/services/auth/car';
import type { DispatchSource } from '../truck/strategies';
import { emissionTypesOf, findCars, fleetOwnerOf, PICKER_PAGE_SIZE } from './fleetQueries';

interface ChooseCarProps {
  dataSource: DispatchSource;
  /** False for the trailer. */
  isHeader: boolean;
  /** Who has been chosen to drive it. */
  driverId?: string;
  chooseBack: (car: AssignableCar) => unknown;
}

declare module '@/platform/router' {
  interface SceneProps {
    ChooseCar: ChooseCarProps;
  }
}

function whyNot({ carryCapacity, isBind }: AssignableCar, isHeader: boolean): TextKey | false {
  if (!isHeader && !figure(carryCapacity)) return 'appLogisticsHint:toast.vehicleloadcannotbe0';
  return !isBind && 'appLogisticsHint:toast.vehicleswithaloadofmore';
}

const factsOf = ({ carType, carryCapacity }: AssignableCar) =>
  [carType, `${carryCapacity ?? 0}${text('manage.cho_123')}`].filter(Boolean).join('  ');

/** The vehicles, or the trailers, that can be sent for an order. */
export const ChooseCar = ({ dataSource, isHeader, driverId, chooseBack }: ChooseCarProps) => (
  <SelectComponent
    title="manage.cho_132"
    placeholder="manage.cho_134"
    pageSize={PICKER_PAGE_SIZE}
    requestApi={async ({ queryKey, paging }) => ({
      items: await findCars(dataSource, {
        key: queryKey || undefined,
        driverId,
        isHeader,
        isDai: !!dataSource.dropShipId,
        enterpriseId: fleetOwnerOf(dataSource),
        emissionTypes: isHeader ? emissionTypesOf(dataSource) : [],
        paging,
      }),
    })}
    renderItem={(car) => <SelectName name={car.plateNumber} aside={factsOf(car)} />}
    whyNot={(car) => whyNot(car, isHeader)}
    chooseBack={chooseBack}
  />
);
