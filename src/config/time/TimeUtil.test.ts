import { Platform } from 'react-native';
import { writeTime } from '@/platform/chinaTime';
import { DateType, YearMonthDayType } from '@/platform/ListDateUtils';
import { DateBusinessType, TimeUtil } from './TimeUtil';

/** Sets the clock to a China time. */
const itIs = (time: string) => jest.useFakeTimers({ now: new Date(`${time.replace(' ', 'T')}+08:00`) });

beforeEach(() => itIs('2024-03-07 10:00:00'));
afterEach(() => jest.useRealTimers());

const onPhone = (os: 'ios' | 'android', run: () => void) => {
  const before = Platform.OS;
  Platform.OS = os;
  run();
  Platform.OS = before;
};

test('thinks in China time, whatever the zone of the phone', () => {
  // Half past midnight in Shanghai is the day before everywhere west of it.
  itIs('2024-03-01 00:30:05');
  expect(TimeUtil.getNowTime()).toBe('2024-03-01 00:30:05');
  expect(TimeUtil.getNowTimeForArr()).toEqual([2024, 3, 1, 0, 30, 5]);
  expect(TimeUtil.getCurrentDate()).toEqual({ currentYear: 2024, currentMonth: 3, currentDay: 1 });
  expect(TimeUtil.getCurrentTimeStamp('2024-03-01 00:30:05')).toBe(String(Date.now() / 1000));
  expect(TimeUtil.getMoreOneMinuteTimeStamp('2024/3/1 0:30')).toBe(String(Date.UTC(2024, 1, 29, 16, 31) / 1000));
  expect(TimeUtil.format(Date.now() / 1000)).toBe('2024-03-01 00:30');
});

test.each([
  ['2024-03-05T02:00:00Z', '2024-03-05 10:00'],
  ['2024-03-05T10:00:00+08:00', '2024-03-05 10:00'],
  ['2024-03-05T10:00:00', '2024-03-05 10:00'],
  ['2024/3/5 9:07', '2024-03-05 09:07'],
  ['2024-03-04T20:59:59.9999999 -0500', '2024-03-05 09:59'],
  ['2024.3.5', '2024-03-05 00:00'],
  ['20240305', '2024-03-05 00:00'],
  ['2024-03', '2024-03-01 00:00'],
  ['2024-02-30 10:00:00', ''],
  ['0001-01-01 00:00:00', ''],
  ['2024 March 5', ''],
  ['无', ''],
  ['12', ''],
  [null, ''],
])('reads the time %s', (text, written) => {
  expect(writeTime(text, 'YYYY-MM-DD HH:mm')).toBe(written);
});

test.each([
  ['2024年3月5日', '2024-03-05', '2024/03/05'],
  ['2024.3', '2024-03', '2024/03'],
  ['20240305', '2024-03-05', '2024-03-05'],
  ['2024-03-05 10:20:30', '2024-03-05', '2024-03-05'],
  ['长期', '2124-3-7', '2124-3-7'],
  ['永久', '2124-3-7', '2124-3-7'],
  ['2024年2月30日', '', ''],
  ['2024-13-01', '', ''],
  ['', '', ''],
])('takes the recognised date %s as %s', (text, date, dateOnIos) => {
  onPhone('android', () => expect(TimeUtil.dateIsValid(text)).toBe(date));
  onPhone('ios', () => expect(TimeUtil.dateIsValid(text)).toBe(dateOnIos));
});

test.each([
  ['2024-05-31', YearMonthDayType.按月, 3, '2024-03-02'],
  ['2023-05-31', YearMonthDayType.按月, 3, '2023-03-03'],
  ['2024-02-29', YearMonthDayType.按年, 1, '2023-03-01'],
  ['2024-03-01', YearMonthDayType.按日, 2, '2024-02-28'],
  ['2024-01-15', YearMonthDayType.按月, 6, '2023-07-15'],
])('counts back from %s %s %i', (today, step, count, startTime) => {
  itIs(`${today} 00:10:00`);
  expect(TimeUtil.getDate(step, count)).toMatchObject({ startTime, endTime: today });
});

test('knows the default range of each list', () => {
  const start = (type?: DateType) => TimeUtil.getDetaultDate(type).startTime;
  expect([DateType.半年, DateType.一年, DateType.货源, DateType.三个月, DateType.七天].map(start)).toEqual([
    '2023-09-07',
    '2023-03-07',
    '2023-03-07',
    '2023-12-07',
    '2023-12-07',
  ]);
  expect(TimeUtil.getDetaultDate().monthDate).toBe('2024-3');
});

test.each([
  ['2024-03-09 15:07:30', ['2', '05', '07']],
  ['2024-03-07 09:59:30', ['0', '00', '00']],
  ['2024-03-07 09:58:00', []],
  ['', []],
])('counts down to %s', (deadline, counts) => {
  expect(TimeUtil.getAutoEndTimeArray(deadline).map(({ count }) => count)).toEqual(counts);
});

test.each([
  ['2024-03-07 09:58:30', '刚刚'],
  ['2024-03-07 11:00:00', '刚刚'],
  ['2024-03-07 09:58:00', '2分钟前'],
  ['2024-03-07 09:00:00', '1小时前'],
  ['2024-03-06 10:00:00', '1天前'],
  ['2024-02-06 10:00:00', '1个月前'],
  ['', ''],
])('tells how long ago %s was', (time, age) => {
  expect(TimeUtil.formatTimeDifference(time)).toBe(age);
});

test.each([
  ['2024-05-20', '2023-01-01', DateBusinessType.行驶证年审期限开始, '2023-05-20'],
  ['2024-05-20', '2024-01-01', DateBusinessType.行驶证年审期限开始, '2024-01-01'],
  ['2024-02-29', '', DateBusinessType.行驶证年审期限开始, '2023-02-28'],
  ['2024-05-20', '2024/1/1', DateBusinessType.行驶证有效期至, '2024-05-20'],
  ['2024-02', '', DateBusinessType.行驶证有效期至, '2024-02-29'],
  ['2024/02', '', DateBusinessType.行驶证年审期限结束, '2024-02-29'],
  ['2024-05-20', '无', DateBusinessType.行驶证有效期至, '2024-05-20'],
  ['', '2024-01-01', DateBusinessType.行驶证有效期至, '2024-01-01'],
])('keeps the later of %s and %s as %s', (date, current, kind, kept) => {
  expect(TimeUtil.getLaterDate(date, current, kind)).toBe(kept);
});

test('writes the times of cards', () => {
  const [start, end] = ['2024-03-05 08:00:00', '2024-03-09 18:00:00'];
  expect(TimeUtil.convertBusinessTime(start, end)).toBe('2024-03-05 ~ 2024-03-09');
  expect(TimeUtil.convertBusinessTime('', end)).toBe('2024-03-09');
  expect(TimeUtil.convertBusinessTime('', '', start)).toBe('2024-03-05发布');
  expect(TimeUtil.handleWayBillTimeString({ status: 'waitAccept', orderDate: start })).toBe('2024-03-05发布');
  expect(TimeUtil.handleWayBillTimeString({ status: 'onRoad', statusTime: end })).toBe('2024-03-09 18:00');
  expect(TimeUtil.serviceTimeConvertTimeWithoutSecond('/')).toBe('');
  expect(TimeUtil.getDiffTime('2024-03-05 10:00:00', '2024-03-05 10:02:05')).toBe('2分5秒');
  expect(TimeUtil.handleRegisterTime('2024年3月5日')).toBe('2024-03-05');
  expect(TimeUtil.handleRegisterTime('2024年3月5日', '/')).toBe('2024/3/5');
  expect(TimeUtil.formatDate('2024年3月5日')).toBe('2024-03-05');
});
