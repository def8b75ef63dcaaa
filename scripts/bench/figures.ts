/** One line of the bench's table. Less is better. */
export interface Figure {
  readonly what: string;
  readonly value: number;
  readonly unit?: string;
  /** The most that we accept. */
  readonly target?: number;
  readonly remark?: string;
}

export const sum = (values: readonly number[]) => values.reduce((total, value) => total + value, 0);

/**
 * Sorts a copy. An even count gives the upper of the two in the middle: 3 for 1, 2, 3, 4. An empty
 * list gives NaN.
 */
export const median = (values: readonly number[]) =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

/**
 * Keeps fewer decimals the larger the value: 1.234 becomes 1.23, 12.34 becomes 12.3 and 123.4
 * becomes 123.
 */
export const rounded = (value: number) => Number(value.toFixed(value < 2 ? 2 : value < 20 ? 1 : 0));

const columns = (what: string, value: string, target: string, rest: string) =>
  `${what.padEnd(54)}${value.padStart(9)}${target.padStart(9)}  ${rest}`.trimEnd();

export const heading = columns('', 'measured', 'target', '');

/**
 * A value equal to its target is still ok. Without a target the verdict stays blank but keeps its
 * width, so that remarks line up.
 */
export function lineOf({ what, value, unit = '', target, remark = '' }: Figure) {
  const amount = (number: number) => `${rounded(number)} ${unit}`.trim();
  const verdict = target === undefined ? '' : value <= target ? 'ok' : 'MISSED';
  return columns(what, amount(value), target === undefined ? '' : amount(target), verdict.padEnd(8) + remark);
}
