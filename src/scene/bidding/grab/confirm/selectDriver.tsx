import type { PageRequest } from 'kiv-app-basic-module/CommonListController';
import { CommonUtil } from '@/config/CommonUtil';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import type { AssignableDriver } from '@/services/auth/driver';
import { AuthApi } from '@/services/facades';
import { DriverLines } from './DriverLines';
import { GrabOrderStore } from './GrabOrderStore';

async function fetchDrivers({ page, queryKey, successCallback }: PageRequest<AssignableDriver>) {
  const size = CommonUtil.PAGE_SIZE_TWENTY;
  const answer = await AuthApi.getDriverServiceProxyService().getAvailableDriverByOrgCode.byKey({
    'Condition.Key': queryKey,
    'Condition.IsHead': true,
    'Condition.DriveAge': GrabOrderStore.data?.driveAge ?? 0,
    'Condition.IsDai': false,
    'Condition.HasDefCar': true,
    SkipCount: page * size,
    MaxResultCount: size,
  });
  successCallback(answer?.items?.[0]?.listAvailableDriverOutput ?? [], size);
}

/** Has the carrier tick the drivers for whom it grabs. Each needs a car. */
export const selectDriver = () =>
  Actions.open('SelectList', {
    title: text('manage.gra_106'),
    contrastName: 'driverId',
    showName: 'driverName',
    isShowSearch: true,
    searchText: text('manage.gra_110'),
    selectCarList: GrabOrderStore.drivers,
    chooseBack: GrabOrderStore.setDrivers,
    isEnableSelect: (driver: AssignableDriver) => driver.carInfo,
    onRenderItem: (driver: AssignableDriver) => <DriverLines driver={driver} />,
    onFetch: fetchDrivers,
  });
