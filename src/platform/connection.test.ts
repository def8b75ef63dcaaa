import { DeviceEventEmitter, NativeModules } from 'react-native';
import type * as Connection from './connection';

/** As Android reports a network. */
const state = (type: string, isInternetReachable: boolean) => ({
  type,
  isConnected: type !== 'none',
  isInternetReachable,
  details: {},
});

it('tells of each report, and never again of the state before it', async () => {
  const present = state('wifi', true);
  NativeModules.RNCNetInfo.getCurrentState = () => Promise.resolve(present);
  const told: boolean[] = [];
  jest.requireActual<typeof Connection>('./connection').watchConnection((isConnected) => told.push(isConnected));
  await new Promise((resolve) => setTimeout(resolve, 0));
  // Out of reach; through again on the same network: what has failed may come.
  for (const [type, isReachable] of [
    ['none', false],
    ['cellular', false],
    ['cellular', true],
  ] as const)
    DeviceEventEmitter.emit('netInfo.networkStatusDidChange', state(type, isReachable));
  expect(told).toEqual([true, false, true, true]);
});
