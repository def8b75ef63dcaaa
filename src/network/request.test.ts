import { runInAction } from 'mobx';
import { text } from '@/i18n/TranslateFactory';
import { AppEventBus } from '@/platform/AppEventBus';
import { BugsnagHelper } from '@/platform/crashReporter';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { ApiTokenService } from './ApiTokenService';
import { HttpClient } from './HttpClient';
import { onLoginEnd } from './loginSession';
import { NetWorkStore } from './NetWorkStore';
import { client, get, post } from './operation';
import { createClient } from './ServiceProxyBase';
import { refuse } from './refusals';
import { serviceConfig } from './serviceConfig';
import { TimeoutRetry } from './TimeoutRetry';

const orders = createClient(
  client('Bill/Order', {
    getList: get('SkipCount', 'ids').result<unknown>(),
    searchList: post().as('read').body<object>().result<unknown>(),
    readMessage: get('id').as('trifle').result<unknown>(),
    save: post().body<object>().result<unknown>(),
  }),
  serviceConfig,
);

let answers: (() => Promise<Response>)[];
const server = jest.fn((_url: string, _init?: RequestInit) => answers.shift()?.() ?? Promise.resolve(json(true)));
const reports: string[] = [];

const json = (result: unknown, status = 200) => new Response(JSON.stringify({ success: true, result }), { status });
const refused = (error: object, status = 200) => new Response(JSON.stringify({ success: false, error }), { status });
const later = (response: Response, milliseconds: number) =>
  new Promise<Response>((resolve) => setTimeout(resolve, milliseconds, response));

const toastText = () => Toast.current?.text;

beforeAll(() => {
  global.fetch = server as typeof fetch;
  BugsnagHelper.init(({ message }) => reports.push(message));
});

beforeEach(() => {
  jest.useFakeTimers({ now: Date.now() + 60_000 });
  answers = [];
  reports.length = 0;
  server.mockClear();
  Toast.hide();
  ApiTokenService.setToken('T1');
  Actions.reset('MainScreen');
  runInAction(() => (NetWorkStore.isConnected = true));
});
afterEach(() => jest.useRealTimers());

describe('an answer', () => {
  const errors = [{ memberNames: ['carNo'], errorMessage: '车牌号有误' }];

  test.each<[string, Response, unknown]>([
    ['a result', json({ id: 1 }), { id: 1 }],
    ['no result', json(null), null],
    ['an empty list with its count', json({ totalCount: 0, items: [] }), { totalCount: 0, items: [] }],
  ])('with %s resolves as it is', async (_, response, result) => {
    answers = [() => Promise.resolve(response)];
    await expect(orders.getList()).resolves.toEqual(result);
    expect(toastText()).toBeUndefined();
  });

  test('loses the members that are null, however deep they lie', async () => {
    const row = { name: null, count: 0, note: '', car: { photos: null, isOwn: false } };
    answers = [() => Promise.resolve(json({ items: [null, row], summary: null }))];
    await expect(orders.getList()).resolves.toStrictEqual({ items: [{ count: 0, note: '', car: { isOwn: false } }] });
  });

  /** The platform's gateways use statuses that no Response can be made with. */
  const gateway = (status: number) => ({ status, text: () => Promise.resolve('') }) as Response;
  const hint = (
    name: 'servicebusy' | 'parametererror' | 'nopermission' | 'notfound' | 'routingerror' | 'minorsituation',
  ) => text(`appLogisticsHint:toast.${name}`);

  test.each<[string, Response, unknown, string | undefined, boolean]>([
    ['an unsuccessful envelope', refused({ message: '计划已关闭' }), [], '计划已关闭', true],
    ['a refused business action', json({ ret: -1, error: '余额不足' }), [], '余额不足', false],
    ['a reason that is no text', refused({ message: { zh: '错' } }), [], hint('servicebusy'), true],
    ['an empty body', new Response(''), [], hint('servicebusy'), true],
    ['a cut-off body', new Response('{"success":tr'), [], hint('servicebusy'), true],
    ['wrong fields', refused({ validationErrors: errors }, 400), errors, undefined, true],
    ['status 400 and nothing to mark', refused({ message: '计划已过期' }, 400), [], '计划已过期', true],
    ['nothing but status 400', new Response('', { status: 400 }), [], hint('parametererror'), true],
    ['status 403 and a reason', refused({ message: '仅限车主' }, 403), [], '仅限车主', true],
    ['status 403', new Response('', { status: 403 }), [], hint('nopermission'), false],
    ['a record that does not exist', refused({ message: '数据不存在' }, 500), [], undefined, true],
    ['status 404', new Response('', { status: 404 }), [], hint('notfound'), true],
    ['status 997', gateway(997), [], hint('routingerror'), false],
    ['status 502', new Response('<html>', { status: 502 }), [], hint('minorsituation'), true],
  ])('with %s rejects and tells the user', async (_, response, reason, text, isReported) => {
    answers = [() => Promise.resolve(response)];
    await expect(orders.getList()).rejects.toEqual(reason);
    expect(toastText()).toBe(text);
    expect(reports.length > 0).toBe(isReported);
  });

  test('that counts its rows is a mistake outside the counted lists', async () => {
    answers = [() => Promise.resolve(json({ totalCount: 3, items: [] }))];
    await expect(orders.getList()).rejects.toEqual([]);
    expect(toastText()).toContain(':totalCount');
  });
});

describe('the connection', () => {
  test('that breaks is told once in five seconds', async () => {
    for (const message of ['fetch failed: Unable to resolve host', 'Failed to fetch']) {
      answers = [() => Promise.reject(new TypeError(message))];
      await expect(orders.getList(message)).rejects.toEqual([]);
    }
    expect(toastText()).toBe('网络未连接');
    Toast.hide();
    answers = [() => Promise.reject(new TypeError('Failed to fetch'))];
    await expect(orders.getList()).rejects.toEqual([]);
    expect(toastText()).toBeUndefined();
  });

  test.each([
    ['a read', () => orders.searchList({ a: 4 }), 'fulfilled', 2],
    ['no write', () => orders.save({ a: 4 }), 'rejected', 1],
  ])('that the server has closed meanwhile is replaced for %s', async (_, send, status, times) => {
    answers = [() => Promise.reject(new TypeError('fetch failed: unexpected end of stream'))];
    const [{ status: outcome }] = await Promise.allSettled([send()]);
    expect([outcome, server.mock.calls.length]).toEqual([status, times]);
  });

  test.each([
    ['Failed to connect to /10.0.0.1:443', '网络未连接'],
    ['未能连接到服务器。', '网络未连接'],
    ['网络连接已中断。', '可能已生效'],
  ])('that ends a write with "%s" is told as %s', async (reason, told) => {
    answers = [() => Promise.reject(new TypeError(`fetch failed: ${reason}`))];
    await expect(orders.save({ reason })).rejects.toBeDefined();
    expect(toastText()).toContain(told);
  });

  test('that the phone has lost stops requests before they leave', async () => {
    NetWorkStore.updateConnectStatus(false);
    await expect(orders.getList()).rejects.toEqual([]);
    expect(server).not.toHaveBeenCalled();
  });

  test('that hangs ends after the time-out of the address, also half-way through an answer', async () => {
    const stalled = new Response(
      new ReadableStream({ start: (body) => body.enqueue(new TextEncoder().encode('{"su')) }),
    );
    answers = [() => Promise.resolve(stalled)];
    const call = orders.getList();
    const settled = expect(call).rejects.toEqual([]);
    await jest.advanceTimersByTimeAsync(8000);
    await settled;
    expect(toastText()).toBeTruthy();
    const { handleTimeout } = new HttpClient();
    expect(handleTimeout('/Bill/OcrService/UploadFile')).toBe(20000);
    expect(handleTimeout('/Bill/SourceOrder/AssginTurck')).toBe(10000);
  });

  test.each([
    ['a success', 'A', json(true), text('appLogisticsHint:toast.overtaken')],
    ['a success for another record', 'B', json(true), undefined],
    ['a refusal', 'A', refused({ message: '余额不足' }), undefined],
    ['a refused business action', 'A', json({ ret: -1, error: '余额不足' }), undefined],
    ['the no of a bank', 'A', json({ isOK: false }), undefined],
    ['a plain no', 'A', json(false), undefined],
  ])('that brings %s for a write after a later one tells of a change alone', async (_, billId, answer, told) => {
    let arrive = (_: Response) => {};
    answers = [() => new Promise((resolve) => (arrive = resolve))];
    const slow = expect(orders.save({ qty: 50, billId })).rejects.toEqual([]);
    await jest.advanceTimersByTimeAsync(8000);
    await slow;
    await orders.save({ qty: 40, billId: 'A' });
    arrive(answer);
    await jest.advanceTimersByTimeAsync(4000);
    expect(toastText()).toBe(told);
  });

  test('that hangs is given back: a minute later by a write, at once by all else', async () => {
    const never = () => new Promise<Response>(() => {});
    answers = [never, never, never];
    void Promise.allSettled([orders.getList(), orders.readMessage(1), orders.save({ hangs: true })]);
    const hungUp = () => server.mock.calls.map(([, init]) => init?.signal?.aborted);
    await jest.advanceTimersByTimeAsync(8001);
    expect(hungUp()).toEqual([true, true, false]);
    await jest.advanceTimersByTimeAsync(60_000);
    expect(hungUp()).toEqual([true, true, true]);
  });
});

test('a file is waited for as long as it moves, and given up when it stands still', async () => {
  const upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {};
  const request = { open() {}, setRequestHeader() {}, send() {}, abort: jest.fn(), upload };
  global.XMLHttpRequest = jest.fn(() => request) as unknown as typeof XMLHttpRequest;
  const shares: number[] = [];
  const onProgress = (share: number) => shares.push(share);
  const outcome = new HttpClient().fetch('/UploadFile', { method: 'POST', body: new FormData(), onProgress });
  for (const loaded of [1, 2, 3]) {
    await jest.advanceTimersByTimeAsync(7000);
    upload.onprogress?.({ loaded, total: 4 });
  }
  await jest.advanceTimersByTimeAsync(7000);
  expect(request.abort).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1000);
  await expect(outcome).resolves.toEqual({ kind: 'timeout' });
  expect(shares).toEqual([0.25, 0.5, 0.75]);
  expect(request.abort).toHaveBeenCalled();
});

test('a photo that the phone has taken over at once is given the time to leave it', async () => {
  const upload: { onprogress?: (event: { loaded: number; total: number }) => void } = {};
  const request = { open() {}, setRequestHeader() {}, send() {}, abort: jest.fn(), upload };
  global.XMLHttpRequest = jest.fn(() => request) as unknown as typeof XMLHttpRequest;
  const outcome = new HttpClient().fetch('/UploadFile', { method: 'POST', body: new FormData() });
  upload.onprogress?.({ loaded: 120_000, total: 120_000 });
  await jest.advanceTimersByTimeAsync(20_000);
  expect(request.abort).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(3000);
  await expect(outcome).resolves.toEqual({ kind: 'timeout' });
});

describe('the same request again', () => {
  test('is refused in silence when it writes, within a moment only', async () => {
    const both = Promise.allSettled([orders.save({ a: 1 }), orders.save({ a: 1 }), orders.save({ a: 2 })]);
    expect((await both).map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled']);
    expect(toastText()).toBeUndefined();
    await jest.advanceTimersByTimeAsync(400);
    await expect(orders.save({ a: 1 })).resolves.toBe(true);
  });

  test('shares the answer on its way when it reads', async () => {
    answers = [() => later(json([1]), 100)];
    const both = Promise.all([orders.searchList({}), orders.searchList({})]);
    await jest.advanceTimersByTimeAsync(100);
    expect(await both).toEqual([[1], [1]]);
    expect(server).toHaveBeenCalledTimes(1);
    await orders.searchList({});
    expect(server).toHaveBeenCalledTimes(2);
  });

  test.each([
    ['a write', () => orders.save({ a: 3 })],
    ['one that is made by GET', () => orders.readMessage(3)],
  ])('goes out anew when %s has come between', async (_, write) => {
    answers = [() => later(json('before'), 100), () => Promise.resolve(json(true))];
    const before = orders.getList();
    await write();
    answers = [() => Promise.resolve(json('after'))];
    await expect(orders.getList()).resolves.toBe('after');
    await jest.advanceTimersByTimeAsync(100);
    await expect(before).resolves.toBe('before');
  });
});

test.each<[string, () => Promise<unknown>, Response, number]>([
  ['a write', () => orders.save({ a: 11 }), json(true), 1],
  ['a write that is refused', () => orders.save({ a: 12 }), refused({ message: '计划已关闭' }), 0],
  ['a write that the server has not carried out', () => orders.save({ a: 13 }), json(false), 0],
  ['a trifle', () => orders.readMessage('m11'), json(true), 0],
])('after %s the lists hear of it so many times', async (_, send, answer, times) => {
  const look = jest.fn();
  const subscription = AppEventBus.addListener('updateList', look);
  answers = [() => Promise.resolve(answer)];
  await send().catch(() => {});
  subscription.remove();
  expect(look).toHaveBeenCalledTimes(times);
});

describe('the login', () => {
  const clear = jest.fn();
  beforeAll(() => onLoginEnd(clear));
  beforeEach(() => clear.mockClear());
  const unauthorized = () => Promise.resolve(new Response('', { status: 401 }));

  test('ends with a 401 and asks for a new one, without a toast', async () => {
    answers = [unauthorized];
    await expect(orders.getList()).rejects.toEqual([]);
    expect([ApiTokenService.getToken(), Actions.currentScene, toastText()]).toEqual(['', 'LoginScreen', undefined]);
    expect(clear).toHaveBeenCalledTimes(1);
  });

  test.each(['', 'T1'])('is left alone by the late 401 of a request sent with token "%s"', async (earlier) => {
    ApiTokenService.setToken(earlier);
    answers = [() => later(new Response('', { status: 401 }), 100)];
    const settled = expect(orders.getList()).rejects.toEqual([]);
    ApiTokenService.setToken('T2');
    await jest.advanceTimersByTimeAsync(100);
    await settled;
    expect([ApiTokenService.getToken(), Actions.currentScene]).toEqual(['T2', 'MainScreen']);
  });

  test('that ended gets none of its answers, and no retry', async () => {
    answers = [() => later(json('secret'), 100)];
    const settled = expect(orders.getList()).rejects.toEqual([]);
    const requestPromise = jest.fn(() => Promise.reject([]));
    TimeoutRetry.handleRetry({ requestPromise });
    ApiTokenService.setToken('T2');
    await jest.advanceTimersByTimeAsync(20_000);
    await settled;
    expect(requestPromise).toHaveBeenCalledTimes(1);
  });

  test('stays in force when a late read of the store comes back', async () => {
    const read = ApiTokenService.syncToken();
    ApiTokenService.setToken('T3');
    await read;
    expect(ApiTokenService.getToken()).toBe('T3');
  });
});

test.each([
  ['without a reason three times', [], 3],
  ['with a reason of its own once', [{ errorMessage: '有误' }], 1],
  ['because the server refuses it once', refuse([]), 1],
])('a request that fails %s is given up', async (_, reason, times) => {
  const requestPromise = jest.fn(() => Promise.reject(reason));
  const errorCallback = jest.fn();
  TimeoutRetry.handleRetry({ requestPromise, errorCallback });
  await jest.advanceTimersByTimeAsync(3500 * 3);
  expect(requestPromise).toHaveBeenCalledTimes(times);
  expect(errorCallback).toHaveBeenCalledTimes(1);
});

test('a retry that fails before it is sent ends the run, and nothing else', async () => {
  const requestPromise = jest.fn((): Promise<unknown> => {
    throw new Error('cannot be null');
  });
  requestPromise.mockRejectedValueOnce([]);
  const errorCallback = jest.fn();
  TimeoutRetry.handleRetry({ requestPromise, errorCallback });
  await jest.advanceTimersByTimeAsync(3500 * 3);
  expect([requestPromise.mock.calls.length, errorCallback.mock.calls.length]).toEqual([2, 0]);
});

test('a picker choice is sent as its value, a record as JSON, a list item by item', async () => {
  await orders.getList({ text: '车', value: 3 }, [1, 2]);
  await orders.getList({ a: 1, b: 2 });
  expect(server.mock.calls.map(([url]) => url.split('?')[1])).toEqual([
    'SkipCount=3&ids=1&ids=2',
    'SkipCount=%7B%22a%22%3A1%2C%22b%22%3A2%7D',
  ]);
});

test('reports hold no secrets', () => {
  BugsnagHelper.notify(new Error('url:/a?Password=1\'2&id=2&Token=x,response:{"idCard":"42","n":1,"pwd":"a\\"b"}'));
  expect(reports).toEqual(['url:/a?Password=&id=2&Token=,response:{"idCard":"","n":1,"pwd":""}']);
});
