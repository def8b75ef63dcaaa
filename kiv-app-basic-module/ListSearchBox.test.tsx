import { fireEvent, render, screen } from '@testing-library/react-native';
import { ListSearchBox } from './ListSearchBox';

it('searches on the search key, and for everything once it is cleared', () => {
  const calls: string[] = [];
  render(
    <ListSearchBox
      changeText={(text) => calls.push(`typed ${text}`)}
      search={(text) => calls.push(`searched ${text}`)}
    />,
  );
  const input = screen.getByPlaceholderText('请输入关键词进行搜索');
  expect(screen.queryByRole('button')).toBeNull();
  fireEvent.changeText(input, '水泥');
  fireEvent(input, 'submitEditing');
  fireEvent.press(screen.getByRole('button'));
  expect(calls).toEqual(['typed 水泥', 'searched 水泥', 'typed ', 'searched ']);
  expect(input).toHaveDisplayValue('');
});
