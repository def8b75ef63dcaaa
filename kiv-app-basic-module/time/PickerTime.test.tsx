/*
 * Drives the time row and the list's picker through the wheels they open, and compares what their
 * owner receives. The clock is held at one moment, so default values, year ranges and the
 * long-term date come out the same on each run. A test presses the row, then wheel rows by their
 * text, then 确定, which hands over the result. The form stores what it is given, so a later press
 * starts from the value before it.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { observer } from 'mobx-react';
import { Fragment, useState } from 'react';
import { Overlays } from '@/platform/overlays';
import { Toast } from '@/platform/toast';
import { RowType } from '../RowType';
import { ListTimePicker } from './ListTimePicker';
import { PickerTime, type PickerTimeProps } from './PickerTime';
import type { PickedTime } from './pickTime';

/** 08:30 in China. */
beforeEach(() => jest.useFakeTimers({ now: new Date('2026-12-26T08:30:00+08:00') }));
// `Toast.current` outlives a test, so a message left standing would fail the next case that
// expects none.
afterEach(() => {
  Toast.hide();
  jest.useRealTimers();
});

/**
 * Sheets are kept in `Overlays`, outside the row's own tree. Unless this is rendered too, no wheel
 * text can be found.
 */
const Layer = observer(() => Overlays.shown.map(({ id, content }) => <Fragment key={id}>{content}</Fragment>));

/** A form that writes each value back. */
function show({ select, ...props }: PickerTimeProps) {
  // Keeps each call, not just the last value, so a second or unwanted report fails the comparison
  // too.
  const changed: PickedTime[] = [];
  function Form() {
    const [value, setValue] = useState(select);
    const change = (time: PickedTime) => {
      changed.push(time);
      setValue(time);
    };
    return <PickerTime placeholder="请选择" {...props} select={value} onChange={change} />;
  }
  render(
    <>
      <Form />
      <Layer />
    </>,
  );
  return changed;
}

const press = (...texts: string[]) => texts.forEach((text) => fireEvent.press(screen.getByText(text)));

const columns = (props: PickerTimeProps): PickerTimeProps => ({ rowType: RowType.ComTimesPicker, ...props });

// With 31 March on the wheels, pressing 2月 leaves no 31st, and the day is clamped to 29, the last
// that February 2024 has. A pattern is filled only as far as there are parts: three of them leave
// "HH:mm" as it stands.
it.each<[string, PickerTimeProps, string[], PickedTime]>([
  ['year and month', columns({ timeType: 'm', select: ['2024', '3'] }), [], [2024, 3]],
  [
    'a pattern',
    columns({ select: '2024-03-05 08:07:09', timeType: 'mi', format: 'YY-MM-DD HH:mm' }),
    [],
    '2024-03-05 08:07',
  ],
  ['tokens without a wheel', columns({ select: '2024-03-05', format: 'YY-MM-DD HH:mm' }), [], '2024-03-05 HH:mm'],
  ['the present without a value', columns({ timeType: 's' }), [], [2026, 12, 26, 8, 30, 0]],
  ['the last day of a shorter month', columns({ select: '2024-03-31' }), ['2月'], [2024, 2, 29]],
  ['the days of the month, in text', { rowType: RowType.RowDate }, ['25日'], '2026年-12月-25日'],
  ['years to come', { rowType: RowType.RowDate, futureTime: 5 }, ['2028年'], '2028年-12月-26日'],
])('gives back %s', (_, props, rows, expected) => {
  const changed = show(props);
  fireEvent.press(screen.getByRole('button'));
  press(...rows, '确定');
  expect(changed).toEqual([expected]);
  expect(Toast.current).toBeUndefined();
});

// A limit binds part by part while the parts before it are equal to it. For 2027-01-31 against
// [2026, 12, 26] the year drops to 2026, January is then below December, and so the 31st stays.
it.each<[string, PickerTimeProps, string[], PickedTime, string]>([
  [
    'a turn of the wheel',
    { startTime: [2026, 12, 26, 8, 30] },
    ['25日'],
    [2026, 12, 26, 8, 30],
    '选择时间不能小于当前时间！',
  ],
  [
    'midnight',
    { startTime: [2026, 12, 26, 2], select: '2026-12-26 01:00' },
    ['0时'],
    [2026, 12, 26, 2, 0],
    '选择时间不能小于当前时间！',
  ],
  [
    'a value from before',
    { startTime: [2026, 12, 26], startTimeTips: '装货时间', select: '2026-12-01 09:00' },
    [],
    [2026, 12, 26, 9, 0],
    '选择时间不能小于装货时间！',
  ],
  [
    'a time too late',
    { endTime: [2026, 12, 26], select: '2027-01-31 00:00' },
    [],
    [2026, 1, 31, 0, 0],
    '选择时间不能大于当前时间！',
  ],
])('keeps %s within the limits and says so', (_, props, rows, expected, message) => {
  const changed = show(columns({ timeType: 'mi', ...props }));
  fireEvent.press(screen.getByRole('button'));
  press(...rows, '确定');
  expect(changed).toEqual([expected]);
  expect(Toast.current).toMatchObject({ kind: 'info', text: message });
});

// A turned wheel changes just the open sheet's state. The second sheet starts again from `select`,
// so the 5th comes back and not the 7th.
it('forgets a cancelled choice', () => {
  const changed = show(columns({ select: '2024-03-05' }));
  fireEvent.press(screen.getByRole('button'));
  press('7日', '取消');
  jest.advanceTimersByTime(2000);
  fireEvent.press(screen.getByRole('button'));
  press('确定');
  expect(changed).toEqual([[2024, 3, 5]]);
});

it('sets the long-term date and takes it back', () => {
  const changed = show({ rowType: RowType.RowDate, showLongTerm: true });
  const box = () => screen.getByRole('checkbox', { name: '长期' });
  fireEvent.press(box());
  expect(box()).toBeChecked();
  fireEvent.press(box());
  expect(changed).toEqual(['2126年-12月-26日', '']);
});

it('hands a list the days of a month', () => {
  const ranges: object[] = [];
  render(
    <>
      <ListTimePicker
        timeViewType="按月视图"
        inputDate={{ monthDate: '2024-1' }}
        dataCallBack={(range) => ranges.push(range)}
      />
      <Layer />
    </>,
  );
  press('2024-1', '2月', '确定');
  expect(ranges).toEqual([{ startTime: '2024-2-1', endTime: '2024-2-29' }]);
  expect(screen.getByText('2024-2')).toBeVisible();
});
