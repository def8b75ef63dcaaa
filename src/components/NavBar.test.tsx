/*
 * Checks which scene the back arrow closes and how quick repeats are treated, at the arrow and at
 * the right item. Time is faked, so pauses between presses are exact and cost nothing.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Actions } from '@/platform/router';
import { NavBar } from './NavBar';
import { OpeningContext } from './opening';

beforeAll(() => jest.useFakeTimers());
// The arrow's guard lives as long as the module, so a press in one test would swallow the first
// press of the next without this second in between.
beforeEach(() => jest.advanceTimersByTime(1000));
afterAll(() => jest.useRealTimers());

it('closes its own scene, however often it is pressed', () => {
  Actions.reset('MainScreen');
  Actions.open('CarsScene');
  Actions.open('WayBillDetail');
  render(
    <OpeningContext value={Actions.stack.at(-1)}>
      <NavBar title="运单详情" />
    </OpeningContext>,
  );
  const back = screen.getByRole('button', { name: '返回' });
  fireEvent.press(back);
  fireEvent.press(back);
  expect(Actions.currentScene).toBe('CarsScene');
});

// The arrow ignores a repeat within 400 ms: after 200 the second press is lost, after 600 it
// closes the lower scene too.
it.each([
  [200, 'CarsScene'],
  [600, 'MainScreen'],
])('after %i ms the next scene’s arrow leads to %s', (pause, scene) => {
  Actions.reset('MainScreen');
  Actions.open('CarsScene');
  Actions.open('WayBillDetail');
  // Both upper scenes get a bar, in stack order, so the first arrow found belongs to the lower
  // one.
  const bars = Actions.stack.slice(1).map((opening) => (
    <OpeningContext key={opening.id} value={opening}>
      <NavBar title={opening.key} />
    </OpeningContext>
  ));
  render(<>{bars}</>);
  const [below, top] = screen.getAllByRole('button', { name: '返回' });
  fireEvent.press(top!);
  jest.advanceTimersByTime(pause);
  fireEvent.press(below!);
  expect(Actions.currentScene).toBe(scene);
});

it('takes a double tap at the right for one', () => {
  const onRight = jest.fn();
  render(<NavBar showGoBack={false} rightTitle="保存" onRight={onRight} />);
  const save = screen.getByRole('button');
  fireEvent.press(save);
  fireEvent.press(save);
  expect(onRight).toHaveBeenCalledTimes(1);
});
