import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { endLogin } from '@/network/loginSession';
import { learn } from '@/network/take';
import { wire, wired } from '@/platform/wiring';
import { lazyScreen } from './lazyScreen';

test('a screen that could not be loaded is tried again, and from then on drawn at once', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  const read = jest
    .fn(async () => ({ Waybills: () => <Text>运单</Text> }))
    .mockRejectedValueOnce(new Error('offline'))
    .mockRejectedValueOnce(new Error('offline'));
  const Waybills = lazyScreen(read, 'Waybills');
  render(<Waybills />);
  await screen.findByRole('button');

  render(<Waybills />);
  fireEvent.press(await screen.findByRole('button'));
  await screen.findByText('运单');

  render(<Waybills />);
  expect(screen.getByText('运单')).toBeTruthy();
  expect(read).toHaveBeenCalledTimes(3);
});

test('a form waits for what it needs, and then it stays', async () => {
  ApiTokenService.setToken('token');
  const Payment = lazyScreen(async () => ({ Payment: () => <Text>支付</Text> }), 'Payment', ['settings', 'channel']);
  render(<Payment />);
  act(() => void learn('settings'));
  fireEvent.press(await screen.findByRole('button'));
  await screen.findByRole('button');
  expect(screen.queryByText('支付')).toBeNull();
  act(() => void learn('channel'));
  expect(screen.getByText('支付')).toBeTruthy();
  act(() => endLogin());
  expect(screen.getByText('支付')).toBeTruthy();
});

test('a form opens without the settings that are slow to come, after a moment', async () => {
  jest.useFakeTimers();
  wire({ ...wired(), loads: { ofPlatform: [{ on: ['start'], ask: () => new Promise(() => {}) }], ofAccount: [] } });
  void Loads.ask('start');
  const Plan = lazyScreen(async () => ({ Plan: () => <Text>计划</Text> }), 'Plan', []);
  render(<Plan />);
  await act(() => jest.advanceTimersByTimeAsync(2900));
  expect(screen.queryByText('计划')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(screen.getByText('计划')).toBeTruthy();
});
