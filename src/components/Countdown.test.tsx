import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { NetWorkStore } from '@/network/NetWorkStore';
import { Countdown } from './Countdown';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const press = () => act(async () => void fireEvent.press(screen.getByRole('button')));

test('counts once the code is on its way, goes by the clock, and can be pressed again', async () => {
  let answer = (_isSent: boolean) => {};
  const send = jest.fn(() => new Promise<boolean>((resolve) => (answer = resolve)));
  const onCountdownOver = jest.fn();
  render(<Countdown shouldStartCountdown={send} onCountdownOver={onCountdownOver} />);

  await press();
  expect(screen.getByRole('button')).toBeBusy();
  await act(async () => answer(false));
  screen.getByText('获取验证码');

  await pass(2);
  await press();
  await act(async () => answer(true));
  screen.getByText('60s后重新获取');
  await pass(10);
  screen.getByText('50s后重新获取');
  // The phone slept for 20 seconds.
  jest.setSystemTime(Date.now() + 19_000);
  await pass(1);
  screen.getByText('30s后重新获取');
  expect(screen.getByRole('button')).toBeDisabled();

  await pass(30);
  screen.getByText('重新获取');
  expect(onCountdownOver).toHaveBeenCalledTimes(1);
  await press();
  expect(send).toHaveBeenCalledTimes(3);
});

test('waits for the network', () => {
  render(<Countdown />);
  act(() => runInAction(() => (NetWorkStore.isConnected = false)));
  expect(screen.getByRole('button')).toBeDisabled();
  act(() => runInAction(() => (NetWorkStore.isConnected = true)));
  expect(screen.getByRole('button')).toBeEnabled();
});
