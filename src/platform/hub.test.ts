/** @jest-environment node */
import { sessionsOf } from 'backend/model/accounts';
import { fetchOverHttp } from 'backend/fetchOverHttp';
import { startServer } from 'backend/httpServer';
import { createPlatform } from 'backend/platform';
import { SignalrConnect, type HubMessage } from './hub';

globalThis.fetch = fetchOverHttp;

const platform = createPlatform();
const { hub, documents } = platform;
const heard: string[] = [];
/** Of each opening, whether something may have been missed before it. */
const downs: boolean[] = [];
let opened = 0;
let refused = 0;
let server: Awaited<ReturnType<typeof startServer>>;

const connect = (token: string) =>
  SignalrConnect.connect({
    url: `${server.url}/ws/hubs/app`,
    token,
    retryInterval: () => 20,
    onOpen: (hasBeenDown) => {
      opened++;
      downs.push(hasBeenDown);
    },
    onRefused: () => void refused++,
  });

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));
const until = async (isSo: () => boolean) => {
  while (!isSo()) await pause(5);
};
const openings = async (count: number) => {
  await until(() => opened >= count);
  // One too many would come now.
  await pause(60);
  expect(opened).toBe(count);
};

beforeAll(async () => {
  const accountId = platform.accountId('13800000001')!;
  for (const id of ['first', 'second']) sessionsOf(documents).put({ id, accountId });
  server = await startServer({ platform });
  SignalrConnect.addRootRecvListner({ receiveEvent: ({ method }: HubMessage) => heard.push(method) });
});
beforeEach(() => {
  heard.length = downs.length = opened = refused = 0;
});
afterEach(() => SignalrConnect.stop());
afterAll(() => server.close());

test('a line that breaks comes back, and each event is heard once', async () => {
  connect('first');
  await openings(1);
  hub.send('all', 'before');
  await until(() => heard.includes('before'));

  const port = Number(new URL(server.url).port);
  await server.close();
  await pause(100);
  server = await startServer({ platform, port });
  await openings(2);
  hub.send('all', 'after');
  await until(() => heard.includes('after'));
  expect([heard, refused, downs]).toEqual([['before', 'after'], 0, [false, true]]);
});

test('a new connection takes the place of the one before, even of one that is still on its way', async () => {
  connect('first');
  connect('second');
  connect('first');
  await openings(1);
  connect('second');
  await openings(2);
  hub.send('first', 'for the first');
  hub.send('second', 'for the second');
  hub.send('all', 'for all');
  await until(() => heard.includes('for all'));
  expect(heard).toEqual(['for the second', 'for all']);
});

test('a token that the hub refuses is reported', async () => {
  connect('ended');
  await until(() => refused > 0);
  expect(opened).toBe(0);
});

test('after a stop there is silence, also from a line that was about to come back', async () => {
  connect('first');
  await openings(1);
  SignalrConnect.stop();
  hub.send('all', 'too late');

  const port = Number(new URL(server.url).port);
  await server.close();
  connect('first');
  await pause(50);
  SignalrConnect.stop();
  server = await startServer({ platform, port });
  await pause(100);
  hub.send('all', 'too late');
  await pause(20);
  expect([heard, opened]).toEqual([[], 1]);
});
