import { connectPlatform } from 'backend/inProcess';
import { take } from '@/network/take';
import { AuthApi } from '@/services/facades';
import { Questions } from './Questions';

const { faults } = connectPlatform();
const ask = () => AuthApi.getLoginService().getMallSet();

test.each([
  ['an answer', undefined, true],
  ['a refusal', { status: 403 }, true],
  ['a server that wants to be asked later', { status: 429 }, false],
  ['a broken line', 'no connection', false],
  ['a server in trouble', { status: 500, body: '{"success":false,"error":{"message":"服务器内部错误"}}' }, false],
] as const)('%s: may a press go on?', async (_, answer, mayGoOn) => {
  if (answer) faults.set({ on: 'GetMallSet', answer, times: 2 });
  const questions = new Questions();
  const asked = questions.ask('mall', ask, () => {});
  expect(questions.demand('mall')).toBe(false);
  await asked;
  expect(await take(ask(), () => {}, 'storage')).toBe(mayGoOn);
  // Also while it is asked again.
  questions.repeatFailed();
  expect(questions.demand('mall')).toBe(mayGoOn);
  await questions.awaiting();
  expect(questions.demand('mall')).toBe(true);
});
