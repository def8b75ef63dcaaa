import { AppDefaultView, DefaultEnum } from '@/components/AppDefaultView';
import { CarAscriptionType, CarCreateChannel, CarListSearchTypeEnum } from '@/config/enums/cars';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { Actions } from '@/platform/router';
import type { CarDetail, FleetCar } from '@/services/auth/car';
import { AuthApi } from '@/services/facades';
import { FleetList, isAudited, type FleetKind, type FleetListProps } from '../units/FleetList';
import { carFace } from './carFace';

declare module '@/platform/router' {
  interface SceneProps {
    CarsScene: FleetListProps;
  }
}

const cars: FleetKind<FleetCar, CarDetail> = {
  requestApi: ({ queryKey, paging }) =>
    AuthApi.getCarService().getAvailableCarList.byKey({
      'Condition.SearchType': CarListSearchTypeEnum.None,
      'Condition.Text': queryKey,
      'Condition.CarAscriptionType': CarAscriptionType.None,
      'Condition.CreateChannel': CarCreateChannel.None,
      ...paging,
    }),
  emptyView: () => <AppDefaultView defaultConfig={{ type: DefaultEnum.No_Car }} />,
  faceOf: carFace,
  disabledText: 'mine.ind_104',
  mayEdit: (car) => car.isUpdate && (BusinessSettingStore.storeObj.isUpdateDriverAndCarData || !isAudited(car)),
  createText: 'mine.cre_190',
  getDetail: ({ id }) => AuthApi.getCarService().getCarDetail(id),
  fetchingText: 'appLogisticsHint:toast.vehicleinformationisbeingobtained',
  openForm: (form, refreshCallback) => Actions.open('CreateEnterpriseCar', { ...form, refreshCallback }),
  openPool: (updateList) => Actions.open('AddCardPage', { updateList }),
  remove: (rows) => AuthApi.getCarService().deleteAvailableCar(rows.map(({ carID }) => carID)),
};

/** The enterprise's cars and trailers. */
export const CarsScene = (props: FleetListProps) => <FleetList {...props} kind={cars} />;
