/*
 * Measures what a key press costs in the app's forms: how many rows are drawn again and how long
 * the next picture takes. For each form a fresh app is walked to it, and digits are typed into
 * each visible field that can be edited. `watchKey` is set up in the page before each press and
 * tells its outcome afterwards. The same typing into a bare input gives a time to compare with.
 */
import type { Browser, Locator } from 'playwright-core';
import { median, rounded, type Figure } from './figures';
import type { Step } from './hand';
import { BOTH_SIDES, openApp } from './openApp';

const forms: Readonly<Record<string, readonly Step[]>> = {
  'plan form': [
    { tap: '发布', until: '适用于长期货源.*' },
    { tap: '适用于长期货源.*', until: '计划数量' },
    { tap: '选择线路信息', until: '青白江至重庆' },
    { tap: '青白江至重庆', until: '计划数量' },
    { tap: '货品 请选择货品', until: '玉米' },
    { tap: '玉米', until: '计划数量' },
  ],
  'car form': [
    { tap: '管理', until: '车辆管理' },
    { tap: '车辆管理', until: '创建车辆' },
    { tap: '创建车辆', until: '保存' },
  ],
};

/** Fields whose first key rightly draws one more row: who has named a value is asked whether carriers may see it. */
const bringsUpRow = new Set(['货品价值']);

/** Runs in the page: the rows that the next key has drawn, and the time from that key to the next picture. */
const watchKey = () => ({
  outcome: new Promise<{ rows: number; milliseconds: number }>((resolve) => {
    const watch = async ({ timeStamp }: Event) => {
      // Listening on the window in the capture phase, this runs before handlers further down, so
      // the count starts at zero for this key.
      globalThis.__draws = 0;
      const milliseconds = (await hand.painted()) - timeStamp;
      // The time is already taken; a second picture lets rows drawn a little later be counted too.
      await hand.painted();
      resolve({ rows: globalThis.__draws, milliseconds });
    };
    addEventListener('keydown', watch, { once: true, capture: true });
  }),
});

interface Key {
  readonly name: string;
  readonly rows: number;
  readonly excepted: number;
  readonly milliseconds: number;
}

async function typeInto(field: Locator, digits: string) {
  await field.focus();
  const name = (await field.getAttribute('aria-label')) ?? '';
  const keys: Key[] = [];
  for (const digit of digits) {
    // The promise comes wrapped in an object because `evaluateHandle` would otherwise wait for it,
    // and the key that settles it is pressed only afterwards.
    const watched = await field.page().evaluateHandle(watchKey);
    await field.page().keyboard.press(digit);
    const { rows, milliseconds } = await watched.evaluate(({ outcome }) => outcome);
    // Only the first key into such a field is excused one row: 2 rows drawn count as 1, and the
    // remark names the field.
    const excepted = keys.length === 0 && bringsUpRow.has(name) ? 1 : 0;
    keys.push({ name, rows: rows - excepted, excepted, milliseconds });
  }
  return keys;
}

const usualTime = (keys: readonly Key[]) => rounded(median(keys.map(({ milliseconds }) => milliseconds)));

/** Types into every field of a form; the figure is that of the worst key. */
async function measureForm(browser: Browser, form: string, way: readonly Step[]): Promise<Figure> {
  await using app = await openApp(browser, { phone: BOTH_SIDES });
  await app.rest();
  await app.walk(way);
  await app.rest();
  const fields = await app.page.locator(':is(input, textarea):read-write:visible').all();
  const keys = [];
  for (const field of fields) keys.push(...(await typeInto(field, '123')));

  // Replaces the app's page, so the fields have to be measured before this.
  await app.page.setContent('<input>');
  const bare = await typeInto(app.page.locator('input'), '1234567890');
  // A set, since a field that draws too much may do so for several of its keys.
  const wasteful = new Set(keys.filter(({ rows }) => rows > 1).map(({ name }) => name));
  return {
    what: `rows drawn for a key, ${form}`,
    value: Math.max(...keys.map(({ rows }) => rows)),
    target: 1,
    remark: [
      `${fields.length} fields; key to picture ${usualTime(keys)} ms, in a bare input ${usualTime(bare)} ms`,
      ...keys.filter(({ excepted }) => excepted).map(({ name }) => `without the row that ${name} brings up`),
      ...[...wasteful].map((name) => `more in ${name}`),
    ].join('; '),
  };
}

export async function measureTyping(browser: Browser): Promise<Figure[]> {
  const figures = [];
  // One form after another, so that no two apps share the machine while keys are timed.
  for (const [form, way] of Object.entries(forms)) figures.push(await measureForm(browser, form, way));
  return figures;
}
