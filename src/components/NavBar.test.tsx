import { fireEvent, render, screen } from '@testing-library/react-native';
import { Actions } from '@/platform/router';
import { NavBar } from './NavBar';
import { OpeningContext } from './opening';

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

it('takes a double tap at the right for one', () => {
  const onRight = jest.fn();
  render(<NavBar showGoBack={false} rightTitle="保存" onRight={onRight} />);
  const save = screen.getByRole('button');
  fireEvent.press(save);
  fireEvent.press(save);
  expect(onRight).toHaveBeenCalledTimes(1);
});
