/*
 * Checks key look-up, placeholder filling and the loading of server texts, all on the one shared
 * TranslateFactory. The loading tests replace fetchText on the wired object with a canned answer
 * and then await getNetworkData. Languages and server texts outlive a test on that shared object,
 * so a hook resets them after each one.
 */
import { wired } from '@/platform/wiring';
import type { TextKey } from './builtInTexts';
import { TranslateFactory, extractAndReplace } from './TranslateFactory';

/**
 * The cast lets the tests pass keys that TextKey rules out, such as one with an unknown source.
 */
const text = (key: string, params?: Parameters<typeof extractAndReplace>[1]) =>
  TranslateFactory.getI18nTextByStr(key as TextKey, params);

const answer = (body: string | undefined) => {
  wired().fetchText = () => Promise.resolve(body);
  return TranslateFactory.getNetworkData();
};

// An empty object still counts as an answer, so it clears both languages and server texts; an
// undefined body would leave those of the last test in force.
afterEach(() => answer('{}'));

test('a key is looked up in its source, and a missing text takes nothing down', () => {
  const complaint = jest.spyOn(console, 'error').mockImplementation();
  expect(text('manage.ind_248')).toBe('车辆管理');
  expect(text('appLogisticsUi:manage.ind_248')).toBe('车辆管理');
  expect(text('appLogisticsHint:toast.loading')).toBe('加载中...');
  // Without a colon the key is sought among the screen texts, where this hint is not found; an
  // unknown source ends in the same empty text.
  expect([text('toast.loading'), text('nowhere:toast.loading')]).toEqual(['', '']);
  expect(complaint).toHaveBeenLastCalledWith('请检查国际化语言配置！错误字符串：nowhere:toast.loading');
  complaint.mockRestore();
});

// The second row shows that filling is a single pass: a value that looks like a placeholder is not
// filled again. The fourth shows that inherited names such as toString do not count as values.
test.each([
  ['{{a}}-{{b}}', { a: 1 }, '1-{{b}}'],
  ['{{a}}{{a}}', { a: '{{b}}', b: 2 }, '{{b}}{{b}}'],
  ['{{a}}', (name: string) => name + name, 'aa'],
  ['{{toString}} {x}', {}, '{{toString}} {x}'],
  ['{{a}}', null, '{{a}}'],
])('%s filled with %p is %s', (template, params, filled) => {
  expect(extractAndReplace(template, params)).toBe(filled);
});

test('the server texts come first, the built-in ones fill their gaps', async () => {
  // The empty text for app.tab_59 counts as a gap, so the built-in one is used.
  await answer('{"languages":[{"name":"en"}],"values":{"appLogisticsUi":{"manage.ind_248":"Trucks","app.tab_59":""}}}');
  expect(TranslateFactory.languages).toEqual([{ name: 'en' }]);
  expect(text('manage.ind_248')).toBe('Trucks');
  expect(text('app.tab_59')).toBeTruthy();
});

test('an error is no answer: the texts are asked for again', async () => {
  wired().fetchText = () => Promise.resolve('{"success":false,"error":{"message":"busy"}}');
  expect(await TranslateFactory.getNetworkData()).toBe(false);
});

test.each([undefined, '', 'null', '<html>', '[]', '{"values":"x"}'])(
  'the answer %p leaves every text',
  async (body) => {
    const callback = jest.fn();
    // Here undefined stands for a request that fails, not for an empty body.
    wired().fetchText = () => (body === undefined ? Promise.reject(new Error()) : Promise.resolve(body));
    await TranslateFactory.getNetworkData(callback);
    expect(callback).toHaveBeenCalledTimes(1);
    expect(text('manage.ind_248')).toBe('车辆管理');
  },
);
