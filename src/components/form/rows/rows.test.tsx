/*
 * Draws single rows through `CommonRow`, works them as a user would, and checks what reaches
 * `changeValue`. Sheets show up in the `ModalLayer` drawn beside the row, and the container types
 * come from a backend connected in the same process. Reported values are not fed back into the
 * row, so its `select` stays as it was first given.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { Loads } from '@/network/Loads';
import { Toast } from '@/platform/toast';
import { ModalLayer } from '../../modal/ModalLayer';
import { CommonRow } from '../CommonRow';
import type { RowDescriptor } from '../RowDescriptor';

connectPlatform();
// The toast outlives a rendered tree, so one left standing would be seen by the next test.
afterEach(() => Toast.hide());

/**
 * `row` is spread last, so a test could bring its own `changeValue`; the mock returned here would
 * then stay silent.
 */
function draw(row: RowDescriptor) {
  const changeValue = jest.fn<void, [value: unknown, index: number]>();
  render(
    <>
      <CommonRow array={[{ changeValue, ...row }]} />
      <ModalLayer />
    </>,
  );
  return changeValue;
}

/**
 * The async `act` lets promises started by the press settle before the test goes on.
 */
const press = (name: string | RegExp) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));

const wang = { name: '王 强', contactPhone: '13800000001' };
/**
 * Has `label` in place of `name`, so the fallback for an entry's text is covered too.
 */
const zhao = { label: '赵敏', contactPhone: '13800000002' };

// The index counts the entries that can be picked: 7 is neither text nor record and is dropped, so
// '船运' reports 1, not 2. The last case turns nothing and confirms the entry that `select` names.
it.each<[string, Partial<RowDescriptor>, string, [unknown, number]]>([
  ['a text', { selectItem: ['汽运', 7, '船运'] }, '船运', ['船运', 1]],
  ['a record', { selectItem: [wang, zhao] }, '赵敏', [zhao, 1]],
  ['a person', { selectItem: [zhao, wang], isTwo: true }, '王 强 13800000001', [wang, 1]],
  ['what is there already', { selectItem: ['汽运', '船运'], select: '船运' }, '确定', ['船运', 1]],
])('picks %s', async (_, row, tap, reported) => {
  const changeValue = draw({ rowType: 'picker', label: '选择', ...row });
  // Matches the start only, so a name that goes on after the label is found as well.
  await press(/^选择/);
  fireEvent.press(screen.getByText(tap));
  // The last case has already confirmed with its tap.
  if (tap !== '确定') fireEvent.press(screen.getByText('确定'));
  // Comparing all calls also proves that there was just one report.
  expect(changeValue.mock.calls).toEqual([reported]);
});

it('shows a person and the phone number apart', () => {
  // `getByText` throws when it finds nothing, so the two queries below are the checks.
  draw({ rowType: 'picker', isTwo: true, select: '王 强', select_a: '13800000001' });
  screen.getByText('王 强 13800000001');
  screen.getByText('13800000001');
});

it('opens nothing where there is nothing to pick, unless the owner has a way', async () => {
  const hurry = jest.spyOn(Loads, 'hurry');
  draw({ rowType: 'picker', label: '提货地址', emptyShow: '暂无提货地址，请添加' });
  await press('提货地址');
  expect(Toast.current?.text).toBe('暂无提货地址，请添加');
  // The server may only have excused itself for the list: the next tap finds it.
  expect(hurry).toHaveBeenCalled();
  // Cleared so that the final check speaks of the second row alone.
  Toast.hide();
  screen.unmount();

  const callBack = jest.fn();
  draw({ rowType: 'picker', label: '提货地址', callBack });
  await press('提货地址');
  expect(callBack).toHaveBeenCalledTimes(1);
  expect(Toast.current).toBeUndefined();
});

const items = ['A', 'B', 'C'].map((value) => ({ label: value, value }));

it('ticks and unticks without touching the list of the form', () => {
  // Frozen, so changing it in place would throw. Both presses start from ['A', 'B'], which is why
  // the second reports ['A', 'B', 'C'] and not ['B', 'C'].
  const select = Object.freeze(['A', 'B']);
  const changeValue = draw({ rowType: 'checkBox', selectItem: items, select });
  fireEvent.press(screen.getByRole('checkbox', { name: 'A', checked: true }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'C', checked: false }));
  expect(changeValue.mock.calls).toEqual([
    [['B'], 0],
    [['A', 'B', 'C'], 0],
  ]);
});

it('takes no choice in a locked row', () => {
  draw({ rowType: 'radio', selectItem: items, select: 'A', editable: false });
  expect(screen.getByRole('radio', { name: 'B' })).toBeDisabled();
});

it('switches only when the row can be edited', () => {
  draw({ rowType: 'switch', label: '拼车', select: true, editable: false });
  expect(screen.getByRole('switch')).toBeDisabled();
  screen.unmount();

  const changeValue = draw({ rowType: 'switch', label: '拼车', select: true, editable: true });
  fireEvent.press(screen.getByRole('switch', { checked: true }));
  expect(changeValue).toHaveBeenCalledWith(false, 0);
});

describe('containers', () => {
  // Leaves other fields, such as `containerId`, unchecked.
  const entry = (containerType: string, containerNum: string) =>
    expect.objectContaining({ containerType, containerNum }) as object;
  const records = [
    { containerName: '40尺高柜', number: 2 },
    { containerName: '20尺普柜', number: 1 },
  ];
  const open = async (selectItem?: RowDescriptor['selectItem']) => {
    let clear = () => {};
    // Keeps the function that the row hands over; `clear` below looks it up when called, so the
    // latest one counts.
    const onClear = (hand?: () => void) => void (clear = hand!);
    const changeValue = draw({ rowType: 'container', selectItem, onClear });
    await act(async () => {});
    return { changeValue, clear: () => act(clear), last: () => changeValue.mock.lastCall?.[0] };
  };

  it('begins with one line that stays, and gets its type from the server', async () => {
    const { changeValue, last } = await open();
    expect(screen.getByRole('button', { name: '移除' })).toBeDisabled();
    await press('添加');
    // A line added empty is not reported; the first report comes with the typed quantity and holds
    // both lines.
    expect(changeValue).not.toHaveBeenCalled();

    fireEvent.changeText(screen.getAllByPlaceholderText('请输入数量')[1]!, '3');
    expect(last()).toEqual([entry('', ''), entry('', '3')]);
    await act(async () => void fireEvent.press(screen.getAllByRole('button', { name: '请选择类型' })[1]!));
    // Waits for the wheel, which opens only once the types have arrived.
    fireEvent.press(await screen.findByText('40尺高柜'));
    fireEvent.press(screen.getByText('确定'));
    expect(last()).toEqual([
      entry('', ''),
      { containerType: '40尺高柜', containerId: 'container-3', containerNum: '3' },
    ]);
  });

  it('keeps a quantity that was typed while the types were on their way', async () => {
    const { last } = await open();
    await press('请选择类型');
    // Typed between the press and the wheel's opening: confirming must build on the line as it is
    // by then, not as it was at the press.
    fireEvent.changeText(screen.getByPlaceholderText('请输入数量'), '3');
    fireEvent.press(await screen.findByText('40尺高柜'));
    fireEvent.press(screen.getByText('确定'));
    expect(last()).toEqual([entry('40尺高柜', '3')]);
  });

  it('edits the containers of an order, and is emptied by its owner', async () => {
    const { clear, last } = await open(records);
    // Deleting the type empties that field only: the line stays with its quantity, and the number
    // 1 is reported as the text '1'.
    await press('删除 20尺普柜');
    expect(last()).toEqual([entry('40尺高柜', '2'), entry('', '1')]);
    await act(async () => void fireEvent.press(screen.getAllByRole('button', { name: '移除' })[0]!));
    expect(last()).toEqual([entry('', '1')]);
    clear();
    // Emptying leaves one blank line, never an empty list.
    expect(last()).toEqual([entry('', '')]);
    expect(screen.getAllByPlaceholderText('请输入数量')).toHaveLength(1);
  });
});
