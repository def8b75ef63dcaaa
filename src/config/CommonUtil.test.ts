import { Linking } from 'react-native';
import { endLogin } from '@/network/loginSession';
import { CommonUtil } from './CommonUtil';

test.each([
  [true, { price: 12.345 }, '12.35'],
  [true, { price: '-1', scrambleClass: 'appointment' }, '***'],
  [true, { price: '-1', scrambleClass: 'telReserve' }, ''],
  [true, { price: 0 }, ''],
  [true, {}, ''],
  [false, { price: 12 }, ''],
])('shown %s, a grab card of %j costs "%s"', (show, item, price) => {
  expect(CommonUtil.getPrice(show, item)).toBe(price);
});

test('writes dates and texts', () => {
  expect(['2024年3月5日', '2024/3/5', '', '无'].map((text) => CommonUtil.formatDate(text))).toEqual([
    '2024-03-05',
    '2024-03-05',
    '',
    '',
  ]);
  expect(CommonUtil.retainDate('2024-03-05 09:07:02', 'minute')).toBe('2024-03-05 09:07');
  expect([CommonUtil.getDateArray('2024-03-05 09:07:02'), CommonUtil.getDateArray('')]).toEqual([
    [2024, 3, 5, 9, 7, 2],
    [],
  ]);
  expect([CommonUtil.getContent('abcdef', 3), CommonUtil.getContent('abc', 3)]).toEqual(['abc...', 'abc']);
  expect(CommonUtil.getString(' 张 三\n')).toBe('张三');
});

test.each([0, 0.05, 0.999999999999])('random numbers keep their length when the dice show %d', (dice) => {
  const random = jest.spyOn(Math, 'random').mockReturnValue(dice);
  expect(CommonUtil.getRandom(10)).toMatch(/^[1-9]\d{9}$/);
  expect(CommonUtil.generateRandomString()).toMatch(/^[A-Za-z0-9]{32}$/);
  random.mockRestore();
});

test('a phone without a dialer troubles nobody', async () => {
  const log = jest.spyOn(console, 'warn').mockImplementation();
  const open = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('no dialer'));
  await CommonUtil.nativeCall('13800000000');
  expect(open).toHaveBeenCalledWith('tel:13800000000');
  expect(log).toHaveBeenCalled();
});

test('the waybill handed to the evaluation screens ends with the login', () => {
  CommonUtil.order = { id: '1' };
  endLogin();
  expect(CommonUtil.order).toBeUndefined();
});
