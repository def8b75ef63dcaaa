import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { NetWorkStore } from '@/network/NetWorkStore';
import { Toast } from '@/platform/toast';
import { OnceTouch, type OnceTouchProps } from './OnceTouch';

const draw = (props: OnceTouchProps) => render(<OnceTouch aria-label="提交" {...props} />);
const press = () => fireEvent.press(screen.getByRole('button', { name: '提交' }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['a double tap counts once, also when its owner redraws', undefined, 300, 1],
  ['a later press counts again', undefined, 1600, 2],
  ['a shorter time is kept', 10, 100, 2],
])('%s', (_, onceTouchTime, pause, count) => {
  const onPress = jest.fn();
  draw({ onPress, onceTouchTime });
  press();
  jest.advanceTimersByTime(pause);
  screen.rerender(<OnceTouch aria-label="提交" onPress={onPress} onceTouchTime={onceTouchTime} disable={false} />);
  press();
  expect(onPress).toHaveBeenCalledTimes(count);
});

it('takes a quick second press for meant when another button was pressed in between', () => {
  const onPress = jest.fn();
  render(
    <>
      <OnceTouch aria-label="提交" onPress={onPress} />
      <OnceTouch aria-label="返回" />
    </>,
  );
  press();
  fireEvent.press(screen.getByRole('button', { name: '返回' }));
  press();
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
});

it('keeps the presses that it refuses from the card that it stands on', () => {
  const openCard = jest.fn();
  render(
    <OnceTouch aria-label="运单" onPress={openCard}>
      <OnceTouch aria-label="提交" disable />
    </OnceTouch>,
  );
  const button = screen.getByLabelText('提交');
  fireEvent.press(button);
  expect(openCard).not.toHaveBeenCalled();
  expect(button).toBeDisabled();
});

it('leaves alone what comes under a finger that taps on a busy button, until it has paused', () => {
  const onPress = jest.fn();
  const tapOn = (name: string) =>
    fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { pageX: 200, pageY: 800 } });
  render(<View children={<OnceTouch key="form" aria-label="提交" busy />} />);
  tapOn('提交');
  jest.advanceTimersByTime(300);
  screen.rerender(<View children={<OnceTouch key="list" aria-label="拨打" onPress={onPress} />} />);
  tapOn('拨打');
  expect(onPress).not.toHaveBeenCalled();
  jest.advanceTimersByTime(800);
  tapOn('拨打');
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('doesn’t look pressed for good when it was disabled under the finger', () => {
  const touch = { nativeEvent: { pageX: 5, pageY: 5, touches: [] }, currentTarget: { measure() {} }, persist() {} };
  const button = () => screen.getByRole('button', { name: '提交' });
  draw({});
  fireEvent(button(), 'responderGrant', touch);
  act(() => jest.advanceTimersByTime(200));
  expect(button()).toHaveStyle({ opacity: 0.5 });
  screen.rerender(<OnceTouch aria-label="提交" disable />);
  fireEvent(button(), 'responderRelease', touch);
  screen.rerender(<OnceTouch aria-label="提交" />);
  expect(button()).not.toHaveStyle({ opacity: 0.5 });
});

it('is busy as long as what it began, and free after a refusal', async () => {
  const { promise, reject } = Promise.withResolvers<void>();
  const onPress = jest.fn(() => promise);
  draw({ onPress, onceTouchTime: 0 });
  press();
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('button')).toBeBusy();
  await act(async () => reject([]));
  await act(async () => press());
  expect(onPress).toHaveBeenCalledTimes(2);
});

it('has each press answered that finds no network, however soon it follows', () => {
  draw({ onPress: () => NetWorkStore.tipsNoNetWork(true) });
  for (const _ of [1, 2]) {
    press();
    expect(Toast.current?.text).toBe('网络未连接');
    Toast.hide();
    jest.advanceTimersByTime(1600);
  }
});
