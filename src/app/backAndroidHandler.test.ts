import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { backAndroidHandler } from './backAndroidHandler';

test('the back key closes the top scene; the bottom one asks for a second press', () => {
  jest.useFakeTimers();
  const left = jest.fn();
  AppEventBus.addListener(AppEvent.back, left);
  Actions.reset('MainScreen');
  Actions.answerBack(Actions.stack[0]!.id, () => {});
  Actions.open('MessageScene');
  Toast.loading('…');

  expect(backAndroidHandler()).toBe(true);
  expect(Actions.currentScene).toBe('MainScreen');
  expect(left).toHaveBeenCalledTimes(1);
  expect(Toast.current).toBeUndefined();

  expect(backAndroidHandler()).toBe(true);
  expect(Toast.current?.text).toBe('再按一次退出应用');
  jest.advanceTimersByTime(2000);
  expect(backAndroidHandler()).toBe(true);
  jest.advanceTimersByTime(1999);
  expect(backAndroidHandler()).toBe(false);
  expect(Toast.current).toBeUndefined();
  expect(left).toHaveBeenCalledTimes(1);
});

test('a screen that asks first answers the back key while it is on top', () => {
  Actions.reset('MainScreen');
  Actions.open('Create');
  const ask = jest.fn();
  Actions.answerBack(Actions.stack[1]!.id, ask);
  Actions.open('AddGoods');
  expect([backAndroidHandler(), backAndroidHandler()]).toEqual([true, true]);
  expect(Actions.currentScene).toBe('Create');
  expect(ask).toHaveBeenCalledTimes(1);
});
