import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ApiTokenService } from '@/network/ApiTokenService';
import { Loads } from '@/network/Loads';
import { endLogin } from '@/network/loginSession';
import { learn } from '@/network/take';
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

test('a scene opens once the answers have come on which it rests, and then it stays', async () => {
  jest.useFakeTimers();
  ApiTokenService.setToken('token');
  const hurry = jest.spyOn(Loads, 'hurry');
  const Payment = lazyScreen(async () => ({ Payment: () => <Text>支付</Text> }), 'Payment', ['settings', 'channel']);
  render(<Payment />);
  act(() => void learn('settings'));
  await act(() => jest.advanceTimersByTimeAsync(4000));
  fireEvent.press(screen.getByRole('button'));
  expect([screen.queryByText('支付'), hurry.mock.calls.length]).toEqual([null, 2]);
  act(() => void learn('channel'));
  expect(screen.getByText('支付')).toBeTruthy();
  act(() => endLogin());
  expect(screen.getByText('支付')).toBeTruthy();
});
