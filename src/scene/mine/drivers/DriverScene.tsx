import { AppDefaultView, DefaultEnum } from '@/components/AppDefaultView';
import { CardButton } from '@/components/buttons/CardButton';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { DriverDetail, DriverListRecord } from '@/services/auth/driver';
import { AuthApi } from '@/services/facades';
import { driverFace } from '../units/driverFace';
import { FleetList, isAudited, type FleetKind, type FleetListProps } from '../units/FleetList';
import { UnitNote, UnitPhone } from '../units/UnitCard';

declare module '@/platform/router' {
  interface SceneProps {
    DriverScene: FleetListProps;
  }
}

const drivers: FleetKind<DriverListRecord, DriverDetail> = {
  requestApi: ({ queryKey, paging }) =>
    AuthApi.getDriverServiceProxyService().getAvailableDriverList.byKey({ 'Condition.Text': queryKey, ...paging }),
  emptyView: () => <AppDefaultView defaultConfig={{ type: DefaultEnum.No_Driver }} />,
  faceOf: (driver) => ({
    ...driverFace(driver),
    notes: (
      <>
        <UnitPhone phone={driver.loginAccountName} />
        <UnitNote>{driver.defCarInfo}</UnitNote>
      </>
    ),
  }),
  renderButtons: (driverData, onRefresh) => (
    <CardButton
      text={text('mine.ind_117')}
      onClick={() => Actions.open('SelectDefaultCar', { driverData, onRefresh })}
    />
  ),
  mayEdit: (driver) => driver.isStart && !isAudited(driver),
  createText: 'mine.cre_169',
  getDetail: ({ id }) => AuthApi.getDriverServiceProxyService().getDriverDetail(id),
  fetchingText: 'appLogisticsHint:toast.driverisbeingobtained',
  openForm: (form, refreshCallback) => Actions.open('CreateEnterpriseDriver', { ...form, refreshCallback }),
  openPool: (updateList) => Actions.open('AddDriverPage', { updateList }),
  remove: (rows) => AuthApi.getDriverServiceProxyService().deleteAvailableDriver({ ids: rows.map(({ id }) => id) }),
};

/** The enterprise's drivers. */
export const DriverScene = (props: FleetListProps) => <FleetList {...props} kind={drivers} />;
