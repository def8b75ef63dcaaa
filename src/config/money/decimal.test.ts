import { CommonUtil } from '../CommonUtil';
import { sum, toFixed } from './decimal';

test.each([
  ['1.005', 2, '1.01'],
  [1.005, 2, '1.01'],
  [12.344, 2, '12.34'],
  [1.2349, 2, '1.23'],
  [12.5, 2, '12.5'],
  [12, 2, '12'],
  ['12.301', 2, '12.30'],
  [0.1 + 0.2, 2, '0.30'],
  [0.995, 2, '1.00'],
  [9.995, 2, '10.00'],
  [-1.235, 2, '-1.24'],
  [-9.995, 2, '-10.00'],
  [-0.004, 2, '0.00'],
  [99.5, 0, '100'],
  [5.551115123125783e-17, 2, '0.00'],
  // 41.205, as binary arithmetic has it.
  [10.05 * 4.1, 2, '41.21'],
  ['1.00499999999999999999999999', 2, '1.00'],
  ['123456789012345678.125', 2, '123456789012345678.13'],
  ['***', 2, '***'],
  [null, 2, ''],
  [NaN, 2, ''],
])('rounds %s to %i decimals as %s', (amount, decimals, text) => {
  expect(toFixed(amount, decimals)).toBe(text);
});

test('fills zeros when asked', () => {
  expect([toFixed(12, 2, true), toFixed('12.5', 2, true), toFixed(12, 0, true)]).toEqual(['12.00', '12.50', '12']);
});

test('adds without the noise of binary numbers', () => {
  expect(sum(100.1, 200.2)).toBe(300.3);
  expect(sum('0.1', 0.2, '', null)).toBe(0.3);
});

test.each([
  [1.005, 2, '1.01'],
  [-1.005, 2, '-1.01'],
  [2.675, 2, '2.68'],
  [1.9999, 2, '2'],
  [1.1, 2, '1.1'],
  [12, 2, '12'],
  ['12.000', 2, '12.000'],
  [2.5, 0, '3'],
  [-2.5, 0, '-3'],
  [-0.004, 2, '0'],
  [1000.005 - 1000, 2, '0.01'],
  // 10.05 × 4.1 in binary; the true product ends in a 5 that rounds up.
  [10.05 * 4.1, 2, '41.21'],
])('writes %s for the calculators with %i decimals as %s', (amount, decimals, text) => {
  expect(CommonUtil.numberToFixed(amount, decimals)).toBe(text);
});

describe('the money tail', () => {
  const rules = [
    ['eraseZeros', 'decimalPlaces'],
    ['eraseZeros', 'singleDigits'],
    ['roundUp', 'decimalPlaces'],
    ['roundUp', 'singleDigits'],
    ['rounded', 'decimalPlaces'],
    ['rounded', 'singleDigits'],
  ] as const;

  test.each([
    [123.45, [123, 120, 124, 130, 123, 120]],
    [127.6, [127, 120, 128, 130, 128, 130]],
    [127.4, [127, 120, 128, 130, 127, 120]],
    [121.5, [121, 120, 122, 130, 122, 130]],
    [123, [123, 120, 123, 130, 123, 123]],
    [123.995, [123, 120, 124, 130, 124, 124]],
    [-12.5, [-12, -20, -12, -10, -12, -10]],
    // The sum of 0.1 and 0.7, ten times: 7.999999999999999 in binary.
    [(0.1 + 0.7) * 10, [8, 0, 8, 10, 8, 8]],
  ])('of %d', (amount, expected) => {
    expect(rules.map(([type, way]) => CommonUtil.mantissaTypeCount(type, way, amount))).toEqual(expected);
  });

  test('stays without a rule for it', () => {
    const settings = { payMantissaType: 'eraseZeros', driverPayAccountsWay: 'singleDigits' };
    expect(CommonUtil.mantissaTypeCount('eraseZeros', 'none', 123.45)).toBe(123.45);
    expect(CommonUtil.mantissaTypeCount('none', 'singleDigits', 123.45)).toBe(123.45);
    expect(CommonUtil.getMantissaMoneyFun({ ...settings, isDriverPayAccounts: false }, 123.45)).toBe(123.45);
    expect(CommonUtil.getMantissaMoneyFun({ ...settings, isDriverPayAccounts: true }, 123.45)).toBe(120);
  });

  test('holds for any amount: cutting twice changes nothing, and the tail is less than one step', () => {
    for (let cents = -30_000; cents <= 30_000; cents += 37) {
      for (const [type, way] of rules) {
        const once = CommonUtil.mantissaTypeCount(type, way, cents / 100);
        expect(CommonUtil.mantissaTypeCount(type, way, once)).toBe(once);
        expect(Math.abs(once - cents / 100)).toBeLessThan(way === 'singleDigits' ? 10 : 1);
      }
    }
  });
});

test('any split of an amount adds up to it again', () => {
  for (let cents = 1; cents < 100_000; cents += 373) {
    const part = Number(toFixed(cents / 300, 2));
    const rest = sum(cents / 100, -part);
    expect(sum(part, rest)).toBe(cents / 100);
    expect(toFixed(toFixed(rest, 2), 2)).toBe(String(rest));
  }
});
