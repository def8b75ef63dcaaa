import { now, partsOf } from '@/platform/chinaTime';
import type { OverlayHandle } from '@/platform/overlays';
import { Toast } from '@/platform/toast';
import { AppBasicModule } from '../AppBasicModule';
import { RowType } from '../RowType';
import { pickFromWheels } from '../wheel/WheelPicker';
import { bounded, inPattern, timeColumns } from './timeWheels';

type Parts = readonly (number | string)[];

/** A time as forms keep it: a text, or its numbers from the year on. */
export type PickedTime = string | readonly number[];

export interface TimeChoice {
  /** `RowDate`: year, month and day, given back as 2024年-3月-5日. `ComTimesPicker`: wheels as asked for, with limits. */
  rowType?: string;
  select?: string | Parts | null;
  onChange?: (time: PickedTime) => void;
  /** Offers a date a hundred years from now. */
  showLongTerm?: boolean;
  /** `RowDate`: years ahead that are offered, in place of those gone by. */
  futureTime?: number;

  // The rest is for `ComTimesPicker`.
  label?: string;
  /** The smallest wheel: "y", "m", "d", "h" or "mi"; anything else shows the seconds too. */
  timeType?: string;
  /** Without it, `onChange` receives numbers. The year is "YY", the month "MM", then "DD", "HH", "mm", "SS". */
  format?: string;
  /** Earliest and latest time, from the year on. */
  startTime?: Parts | null;
  endTime?: Parts | null;
  /** Years on the wheel after the first one. */
  length?: number;
  /** What the limits are called when a choice runs into them. */
  startTimeTips?: string;
  endTimeTips?: string;
}

const WHEELS: Readonly<Record<string, number>> = { y: 1, m: 2, d: 3, h: 4, mi: 5 };

const today = () => partsOf(now()).slice(0, 3) as [number, number, number];

const longTerm = () => {
  const [year, month, day] = today();
  return [year + 100, month, day];
};

/** Whether a value stands for "no end". */
export const isLongTerm = (time: TimeChoice['select']): boolean =>
  new RegExp(longTerm().join('.*')).test(String(time ?? ''));

const partsIn = (time: TimeChoice['select']): number[] =>
  (typeof time === 'string' ? (time.match(/\d+/g) ?? []) : (time ?? [])).map(Number);

function yearsOf(from: readonly number[], to: readonly number[], length: number): [number, number] {
  const [first] = from;
  const [last] = to;
  if (first !== undefined) return [first, first + (length || (last === undefined ? 50 : last - first))];
  return last !== undefined && length ? [last - length, last] : [1980, 2030];
}

/** Gives back a time in the form that its kind of row has. */
function report({ rowType, format, onChange }: TimeChoice, time: readonly number[]) {
  const { yearUnit, monthUnit, dayUnit } = AppBasicModule.appData;
  if (rowType === RowType.RowDate)
    onChange?.([yearUnit, monthUnit, dayUnit].map((unit, at) => time[at] + unit).join('-'));
  else onChange?.(format ? inPattern(time, format) : time);
}

/** The long-term choice: chosen a second time, it clears the value. */
export const toggleLongTerm = (choice: TimeChoice): void =>
  isLongTerm(choice.select) ? choice.onChange?.('') : report(choice, longTerm());

/** Has the user choose a time. Nothing opens for a kind of row that has none. */
export function pickTime(choice: TimeChoice): OverlayHandle | undefined {
  const { rowType, showLongTerm, futureTime = 0 } = choice;
  const { selectTimeTitle, longTerm: longTermText } = AppBasicModule.appData;
  const answers = {
    other: showLongTerm ? { text: longTermText, onPress: () => toggleLongTerm(choice) } : undefined,
    onConfirm: (time: readonly number[]) => report(choice, time),
  };

  if (rowType === RowType.RowDate) {
    const [year] = today();
    const years = futureTime > 0 ? ([year, year + futureTime] as const) : ([year - 200, year] as const);
    return pickFromWheels({ ...answers, title: selectTimeTitle, columns: timeColumns(years, 3), chosen: today() });
  }
  if (rowType !== RowType.ComTimesPicker) return undefined;

  const { label = selectTimeTitle, timeType = 'd', startTime = [1998], endTime, length = 100 } = choice;
  const from = partsIn(startTime);
  const to = partsIn(endTime);
  const chosen = isLongTerm(choice.select) ? [] : partsIn(choice.select);
  return pickFromWheels({
    ...answers,
    title: label,
    columns: timeColumns(yearsOf(from, to, length), WHEELS[timeType] ?? 6),
    chosen: chosen.length > 0 ? chosen : partsOf(now()),
    correct: (time) => withinLimits(time, from, to, choice),
  });
}

function withinLimits(
  time: readonly number[],
  from: readonly number[],
  to: readonly number[],
  { startTimeTips, endTimeTips }: TimeChoice,
): readonly number[] {
  const { currentTime, selectedTimeCannotLess, selectedTimeCannotGreater } = AppBasicModule.appData;
  const raised = bounded(time, from, 'from');
  const lowered = bounded(raised, to, 'to');
  if (String(raised) !== String(time)) Toast.info(`${selectedTimeCannotLess}${startTimeTips || currentTime}！`);
  else if (String(lowered) !== String(raised))
    Toast.info(`${selectedTimeCannotGreater}${endTimeTips ?? currentTime}！`);
  return lowered;
}
