import { fireEvent, render, screen } from '@testing-library/react-native';
import { CommonCell } from './CommonCell';

it('tells the handler of the cell, or else that of the list', () => {
  const own = jest.fn();
  const ofList = jest.fn();
  const cells = [
    { labelText: '修改密码', onPress: own },
    { labelText: '注销账号', statusText: '未申请' },
    { labelText: '换绑手机', showRow: false },
  ];
  render(<CommonCell cellData={cells} onPress={ofList} />);
  screen.getAllByRole('button').forEach((cell) => fireEvent.press(cell));
  expect(own.mock.calls).toEqual([[cells[0]]]);
  expect(ofList.mock.calls).toEqual([[cells[1]]]);
});
