import { connectedStores } from '../connectedStores';

/** Whether the user's role holds a permission point. Without a list of points it holds none. */
export const checkSingleLimit = (point: string): boolean =>
  connectedStores.LoginStore.roleLimit.limitPoints?.includes(point) ?? false;

export const checkMultipleLimit = (points: readonly string[]): boolean => points.every(checkSingleLimit);

/** Carrier orders may be ended. */
export const getFinishPermission = (): boolean => checkSingleLimit('CarrierOrderLimit.ToEnd');

export const getPagePermission = (page = ''): boolean =>
  connectedStores.LoginStore.roleLimit.pages?.includes(page) ?? false;

/** Whether drivers may grab carrier orders, and whether carriers may assign drivers. */
export function getPatternSet(): [driverScramble: boolean, assignDriver: boolean] {
  const { driverScramble, assignDriver } = connectedStores.LoginStore.patternSet.carrierOrderSet ?? {};
  return [driverScramble ?? false, assignDriver ?? false];
}
