import { connectPlatform } from 'backend/inProcess';
import { endLogin } from '@/network/loginSession';
import { NetWorkStore } from '@/network/NetWorkStore';
import { Toast } from '@/platform/toast';
import { AuthApi, BillReview } from '@/services/facades';
import { Questions } from './Questions';

const { faults, queriesOf } = connectPlatform();
const ask = () => AuthApi.getLoginService().getMallSet();
const inWords = { status: 500, body: '{"success":false,"error":{"message":"服务器内部错误"}}' };

/** Presses one after the other, each with whether it goes on. */
async function press(questions: Questions, times: number, shown?: () => unknown) {
  const goesOn = [];
  for (let press = 0; press < times; press++) {
    NetWorkStore.notePress();
    await questions.catchUp(shown);
    goesOn.push(!questions.holdsBack());
  }
  return goesOn;
}

test.each([
  ['an answer', undefined, [true, true], [true, true]],
  ['a refusal', { status: 403 }, [true, true], [true, true]],
  ['a no in words, once it is repeated', inWords, [true, true], [false, true]],
  ['a failure behind the gateway, once it is repeated', { status: 998 }, [true, true], [false, true]],
  ['a server that wants to be asked later', { status: 429 }, [false, true], [false, false]],
  ['a busy server', { body: '{"success":false,"error":{}}' }, [false, true], [false, false]],
  ['a broken line', 'no connection', [false, true], [false, false]],
] as const)('%s: may a press go on?', async (_, answer, once, whereItDecides) => {
  if (answer) faults.set({ on: 'GetMallSet', answer });
  for (const [kind, goesOn] of [
    ['ask', once],
    ['insist', whereItDecides],
  ] as const) {
    const questions = new Questions();
    await questions[kind]('mall', ask, () => {});
    expect(await press(questions, 2, () => 'the same')).toEqual(goesOn);
    endLogin();
  }
  faults.clear();
});

test('what the server says to every press holds back the first form, and no later one', async () => {
  faults.set({ on: 'GetMallSet', answer: inWords });
  const goesOn = [];
  for (const _ of [1, 2]) {
    const questions = new Questions();
    await questions.insist('mall', ask, () => {});
    goesOn.push(await press(questions, 2, () => 'the same'));
  }
  expect(goesOn).toEqual([
    [false, true],
    [true, true],
  ]);
  faults.clear();
  endLogin();
});

test('what a press waits for is read before it is sent, where it shows', async () => {
  faults.set({ on: 'GetMallSet', answer: 'no connection', times: 1 });
  const questions = new Questions();
  let shown = '';
  await questions.ask('mall', ask, () => (shown = 'the mall'));
  expect(await press(questions, 1, () => shown)).toEqual([false]);
  expect(Toast.current?.text).toBe('内容已更新，请核对后再提交');
  expect(await press(questions, 1, () => shown)).toEqual([true]);
});

test.each([
  ['a last word', { status: 403 }, [1, 1]],
  ['silence', { status: 502 }, [3, 2]],
] as const)('%s is told, and asked for again, only while a press waits for it', async (_, answer, expected) => {
  const fail = jest.spyOn(Toast, 'fail').mockClear();
  const before = queriesOf('GetMallSet').length;
  faults.set({ on: 'GetMallSet', answer });
  const questions = new Questions();
  await questions.ask('mall', ask, () => {});
  await press(questions, 2);
  faults.clear();
  expect([queriesOf('GetMallSet').length - before, fail.mock.calls.length]).toEqual(expected);
});

test.each([
  ['the same order', 'order', 0, true],
  ['the same order nine minutes ago', 'order', 540_000, true],
  ['another order', 'other', 0, false],
  ['the same order an hour ago', 'order', 3_600_000, false],
])('an excuse for the price of %s makes the next one a no: %j', async (_, earlier, age, isNo) => {
  const priceOf = (carrierOrderId: string) =>
    BillReview.getCarrierOrderService().getCarrierLinePrice({ carrierOrderId });
  faults.set({ on: 'GetCarrierLinePrice', answer: inWords });
  await priceOf(earlier).catch(() => {});
  const now = Date.now() + age;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now);
  NetWorkStore.notePress();
  const questions = new Questions();
  await questions.insist(
    'price',
    () => priceOf('order'),
    () => {},
  );
  expect(questions.isOpen('price')).toBe(!isNo);
  clock.mockRestore();
  faults.clear();
  endLogin();
});
