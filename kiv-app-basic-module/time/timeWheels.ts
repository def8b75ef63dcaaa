import { AppBasicModule } from '../AppBasicModule';
import type { WheelColumn } from '../wheel/WheelPicker';

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

export const daysIn = (year: number, month: number) => new Date(Date.UTC(year, month, 0)).getUTCDate();

const clamp = (number: number, least: number, most: number) => Math.min(Math.max(number, least), most);

/** Wheels from the year to the second, as many as asked for. A month shows the days that it has. */
export function timeColumns([first, last]: readonly [number, number], count: number): WheelColumn<number>[] {
  const { yearUnit, monthUnit, dayUnit, hoursUnit, minutesUnit, secondsUnit } = AppBasicModule.appData;
  const column = (unit: string, entries: WheelColumn<number>['entries']): WheelColumn<number> => ({
    name: unit,
    entries,
    text: (number) => `${number}${unit}`,
    nearest: (all, missing = 0) => clamp(missing, all[0]!, all.at(-1)!),
  });
  return [
    { ...column(yearUnit, () => range(first, last)), share: count > 4 ? 1.5 : 1 },
    column(monthUnit, () => range(1, 12)),
    column(dayUnit, ([year, month]) => range(1, daysIn(year!, month!))),
    column(hoursUnit, () => range(0, 23)),
    column(minutesUnit, () => range(0, 59)),
    column(secondsUnit, () => range(0, 59)),
  ].slice(0, count);
}

/**
 * Moves a time to the right side of a limit, each wheel as little as it must. A limit may leave out the smaller parts.
 */
export function bounded(time: readonly number[], limit: readonly number[], side: 'from' | 'to'): readonly number[] {
  const further = side === 'from' ? Math.max : Math.min;
  let isOnLimit = true;
  const moved = time.map((part, index) => {
    const bound = limit[index];
    if (!isOnLimit || bound === undefined) return part;
    const kept = further(part, bound);
    isOnLimit = kept === bound;
    return kept;
  });
  const [year, month] = moved;
  return moved.map((part, index) => (index === 2 ? Math.min(part, daysIn(year!, month!)) : part));
}

const TOKENS = ['YY', 'MM', 'DD', 'HH', 'mm', 'SS'];

/** Writes a time into a pattern like "YY-MM-DD HH:mm". */
export const inPattern = (time: readonly number[], pattern: string): string =>
  time.reduce((text, part, index) => text.replace(TOKENS[index]!, String(part).padStart(2, '0')), pattern);
