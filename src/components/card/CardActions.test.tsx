/*
 * Runs the button row of a card against a made-up table of three actions and follows a press
 * through refusal, question, request and answer. `show` draws the row inside a `ModalLayer`, which
 * the sheet and the question are looked up in, and hands back the two mocks. The toast is state
 * shared between tests, so it is hidden after each.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '@/platform/toast';
import { ModalLayer } from '../modal/ModalLayer';
import { CardActions, type CardAction } from './CardActions';

interface Order {
  isOpen?: boolean;
  isOwn?: boolean;
  grabs?: number;
}

function show(item: Order, answer: unknown = true) {
  const effect = jest.fn(() => Promise.resolve(answer));
  const onDone = jest.fn();
  const actions: readonly CardAction<Order>[] = [
    { text: 'manage.car_434', effect, count: ({ grabs }) => grabs },
    { text: 'manage.car_487', effect, refusal: ({ isOwn }) => !isOwn && 'manage.car_322', question: 'manage.car_395' },
    {
      text: 'manage.car_442',
      isShown: ({ isOpen }) => isOpen,
      question: 'manage.car_395',
      effect,
      success: 'appLogisticsHint:toast.success',
    },
  ];
  render(
    <ModalLayer>
      <CardActions actions={actions} item={item} onDone={onDone} />
    </ModalLayer>,
  );
  return { effect, onDone };
}

/**
 * The async `act` lets promises started by the press settle before the next line looks at the
 * screen.
 */
const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));

afterEach(() => Toast.hide());

it.each([
  [{ grabs: 0 }, ['公开池', '调度']],
  [{ isOpen: true, grabs: 12 }, ['公开池', '9+', '更多']],
])('draws two buttons, or the first and the way to the others: %j', (item, texts) => {
  show(item);
  // The texts come in drawing order. A count of 0 draws nothing, and 12 becomes 9+.
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(texts);
});

it('tells of a missing right before it asks anything', async () => {
  const { effect } = show({});
  await press('调度');
  expect(Toast.current?.text).toBe('你没有指派司机权限');
  expect(screen.queryByText('确定')).toBeNull();
  expect(effect).not.toHaveBeenCalled();
});

it.each([
  [true, '成功', 1],
  [false, undefined, 0],
])('asks from the sheet too, and takes only a truthy answer for success: %s', async (answer, toast, reloads) => {
  // `isOpen` brings in the third action, so only the first keeps its own button and 完结 has to be
  // reached through the sheet.
  const item = { isOpen: true };
  const { effect, onDone } = show(item, answer);
  await press('更多');
  // Cancelling ends that choice without running anything, and the sheet can be opened again.
  await press('取消');
  await press('更多');
  await press('完结');
  expect(effect).not.toHaveBeenCalled();
  await press('确定');
  expect(effect.mock.calls).toEqual([[item, expect.any(Function)]]);
  expect(Toast.current?.text).toBe(toast);
  expect(onDone).toHaveBeenCalledTimes(reloads);
});
