import { observable, runInAction } from 'mobx';
import { connectPlatform } from 'backend/inProcess';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Toast } from '@/platform/toast';
import { wire, wired } from '@/platform/wiring';
import { ApiTokenService } from './ApiTokenService';
import { Loads, type Load } from './Loads';
import { endLogin } from './loginSession';
import { NetWorkStore } from './NetWorkStore';
import { client, get } from './operation';
import { serviceConfig } from './serviceConfig';
import { createClient } from './ServiceProxyBase';
import { take, type Known } from './take';

const { faults } = connectPlatform();
const service = createClient(client('Auth/Login', { getMallSet: get().result<string>() }), serviceConfig);
const ask = jest.fn<Promise<Known> | boolean, []>();
const askedAfter = async (milliseconds: number) => {
  await jest.advanceTimersByTimeAsync(milliseconds);
  return ask.mock.calls.length;
};

function start(load: Partial<Load> = {}) {
  wire({ ...wired(), loads: { ofPlatform: [], ofAccount: [{ on: ['start'], ask, ...load }] } });
  return Loads.ask('start');
}

beforeAll(() => BugsnagHelper.init(() => {}));

beforeEach(() => {
  jest.useFakeTimers();
  Loads.stop();
  ask.mockReset().mockReturnValue(false);
  ApiTokenService.setToken('token');
});

test('asks at growing pauses, while there is a network, until it has come', async () => {
  await start();
  expect([await askedAfter(1999), await askedAfter(1), await askedAfter(12_000)]).toEqual([1, 2, 4]);
  expect(await askedAfter(20_000)).toBe(6);
  NetWorkStore.updateConnectStatus(false);
  expect(await askedAfter(60_000)).toBe(6);
  ask.mockReturnValue(true);
  NetWorkStore.updateConnectStatus(true);
  expect([await askedAfter(0), await askedAfter(60_000)]).toEqual([7, 7]);
});

test('what the server only excuses itself for holds nobody up, and is asked for ever more seldom', async () => {
  ask.mockResolvedValue('excused');
  await start();
  expect([Loads.isComplete, await askedAfter(62_000), await askedAfter(600_000)]).toEqual([true, 6, 9]);
});

test('waits for what it needs, runs once however often it is called for, and ends with the login', async () => {
  const isReady = observable.box(false);
  await start({ waitsFor: () => isReady.get() });
  await Loads.ask('start');
  expect(await askedAfter(60_000)).toBe(0);
  runInAction(() => isReady.set(true));
  expect(await askedAfter(0)).toBe(1);
  endLogin();
  await Loads.ask('start');
  expect(await askedAfter(60_000)).toBe(1);
});

test('the user hears of the first failure only', async () => {
  jest.useRealTimers();
  const told = jest.spyOn(Toast, 'fail');
  faults.set({ answer: { status: 502 } });
  let attempt = Promise.resolve<Known>(false);
  await start({ ask: () => (attempt = take(service.getMallSet(), () => {})) });
  const first = attempt;
  Loads.hurry();
  await attempt;
  expect([attempt === first, told.mock.calls.length]).toEqual([false, 1]);
});
