import { DeviceEventEmitter, NativeModules } from 'react-native';
import type * as Connection from './connection';

/** As Android reports a network. */
const state = (isConnected: boolean) => ({
  type: isConnected ? 'wifi' : 'none',
  isConnected,
  isInternetReachable: isConnected,
  details: null,
});

it('tells of a change once, and never of the state before it', async () => {
  NativeModules.RNCNetInfo.getCurrentState = () => Promise.resolve(state(true));
  const told: boolean[] = [];
  jest.requireActual<typeof Connection>('./connection').watchConnection((isConnected) => told.push(isConnected));
  await new Promise((resolve) => setTimeout(resolve, 0));
  for (const isConnected of [false, true])
    DeviceEventEmitter.emit('netInfo.networkStatusDidChange', state(isConnected));
  expect(told).toEqual([true, false, true]);
});
