import { runInAction } from 'mobx';
import { Toast } from '@/platform/toast';
import { CommonUtil } from '../CommonUtil';
import { asGiven, money } from './amounts';
import { FormatDecimal } from './FormatDecimal';
import { GetAppInfoUtils } from '../settings/GetAppInfoUtils';

const builtIn = GetAppInfoUtils.decimalData;
const decimalsAre = (decimals: Record<string, string>) =>
  GetAppInfoUtils.initDecimalPointData({
    formatList: Object.entries(decimals).map(([key, value]) => ({ key, value })),
  });

jest.useFakeTimers();
beforeEach(() => GetAppInfoUtils.initDecimalPointData(builtIn));

test('writes each kind with its decimals', () => {
  expect([12.345, 12.5, 12, -9.995, 0.1 + 0.2 - 0.3].map(FormatDecimal.formatMoneyNumber)).toEqual([
    '12.35',
    '12.5',
    '12',
    '-10.00',
    '0.00',
  ]);
  expect(FormatDecimal.formatWeightNumber(2.71828)).toBe('2.7183');
  expect(FormatDecimal.formatAmountNumber(2.5)).toBe('3');
  expect(CommonUtil.addMoney('100.1', 200.2)).toBe('300.3');
});

test("follows the operator's decimals; a kind that they lack has two", () => {
  decimalsAre({ MoneyKeepNum: '3', KmKeepNum: '9' });
  expect(FormatDecimal.formatMoneyNumber(1.2345)).toBe('1.235');
  expect([1.23456, 1.005, 12, 0].map(FormatDecimal.formatWeightNumber)).toEqual(['1.23', '1.01', '12.00', '0']);
  expect(FormatDecimal.weightNumber('1.234')).toBe(false);
  expect([FormatDecimal.kmNumber('1.2345'), FormatDecimal.formatKmNumber(1.2345)]).toEqual([true, '1.23']);
});

test('an amount can stand as the server has written it', () => {
  decimalsAre({ MoneyKeepNum: '0' });
  expect([money(2950.5), ...[2950.5, '2950.50', 0.1 + 0.2, undefined].map(asGiven)]).toEqual([
    '2951',
    '2950.5',
    '2950.50',
    '0.3',
    '0',
  ]);
});

test.each([
  ['2', ['1234567.12', '12.'], ['12345678.1', '1234567.123', '']],
  // An estimate of 10 tons is one like any other.
  ['0', ['5', '10', '90', '1234567'], ['0', '00', '5.5', '12345678']],
])('estimates in tons with %s decimals accept %j and refuse %j', (decimals, good, bad) => {
  decimalsAre({ TonKeepNum: decimals });
  expect(good.filter((value) => !FormatDecimal.estimateWeightNumber(value))).toEqual([]);
  expect(bad.filter(FormatDecimal.estimateWeightNumber)).toEqual([]);
});

test('typed numbers keep to their kind', () => {
  expect(['12.', '0', '12.34'].every(FormatDecimal.moneyNumber)).toBe(true);
  expect(['', '12.345', '-1'].some(FormatDecimal.moneyNumber)).toBe(false);
  expect([FormatDecimal.amountNumber('0'), FormatDecimal.amountNumber('10')]).toEqual([false, true]);
});

test('a load factor stays below 100', () => {
  runInAction(() => Toast.hide());
  expect(FormatDecimal.weightFactor('99.99')).toBe(true);
  expect(Toast.current).toBeUndefined();
  expect(FormatDecimal.weightFactor(100)).toBe(false);
  expect(Toast.current?.text).toBe('重量限制0～100以内');
});
