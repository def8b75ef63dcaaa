/*
 * Runs modals through the real layer and checks them from the outside: a modal is opened with
 * `show`, buttons are pressed by their accessible name, and the result is read from the screen and
 * from the handle's `isShown`. Scenes and overlays are module-wide state, not part of the rendered
 * tree, so the route is reset before the layer is drawn. Only the back key is mocked, which lets a
 * test fire it by hand.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { onBackKey } from '@/platform/backKey';
import { Actions } from '@/platform/router';
import { ModalEnum, PositionEnum } from './ModalConfig';
import { ModalLayer } from './ModalLayer';
import { Modals, type ModalHandle } from './Modals';

// The mock returns a function because whoever registers a handler gets its unsubscriber back.
jest.mock('@/platform/backKey', () => ({ onBackKey: jest.fn(() => () => {}) }));

function show(...args: Parameters<typeof Modals.show>): ModalHandle {
  // `act` runs its callback synchronously, so the handle is assigned before the return; hence the
  // `!`.
  let modal!: ModalHandle;
  act(() => {
    modal = Modals.show(...args);
  });
  return modal;
}
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Calls the handler registered last; if none ever was, the optional chain makes this do nothing.
 */
const pressBackKey = () => act(() => void jest.mocked(onBackKey).mock.lastCall?.[0]());
/**
 * The element is hidden from accessibility, and such elements are left out of queries unless asked
 * for.
 */
const pressBeside = () => fireEvent.press(screen.getByTestId('beside', { includeHiddenElements: true }));

beforeEach(() => {
  act(() => Actions.reset('MainScreen'));
  render(
    <ModalLayer>
      <Text>运单列表</Text>
    </ModalLayer>,
  );
});

describe('a question', () => {
  it('closes and then tells the one who asked', () => {
    const shown: boolean[] = [];
    // `isShown` is read inside the callback, so the `false` below proves that `answer` hides the
    // modal before it tells the caller.
    const modal = show({ content: '确认接单？', onSubmit: () => shown.push(modal.isShown) });
    press('确定');
    expect(shown).toEqual([false]);
    expect(screen.queryByText('确认接单？')).toBeNull();
  });

  it('leaves nothing to the next one', () => {
    const onSubmit = jest.fn();
    const modal = show({
      title: '支付运费',
      content: '确认支付？',
      btnAutoHide: false,
      blankBackPress: false,
      onSubmit,
    });
    // `update` draws from the new configuration alone: `btnAutoHide` is true again, so the button
    // closes, and the earlier title and `onSubmit` are gone.
    act(() => modal.update({ type: ModalEnum.Alert, content: '已签收', submitText: '知道了' }));
    screen.getByText('提示');
    expect(screen.queryByRole('button', { name: '取消' })).toBeNull();
    press('知道了');
    expect(modal.isShown).toBe(false);
    expect(onSubmit).not.toHaveBeenCalled();
  });

  it('stays while the caller checks what was filled in, busy and deaf to a second press', async () => {
    const { promise, resolve } = Promise.withResolvers<void>();
    const onSubmit = jest.fn(() => promise);
    const modal = show({ content: '备注', btnAutoHide: false, onSubmit });
    press('确定');
    // The promise is still pending here, so this press must not reach `onSubmit` again.
    press('确定');
    expect(onSubmit).toHaveBeenCalledTimes(1);
    expect(screen.getByRole('button', { name: '确定' })).toBeBusy();
    // The async `act` lets the code that awaits the promise run before the button is looked at
    // again.
    await act(async () => resolve());
    expect(screen.getByRole('button', { name: '确定' })).not.toBeBusy();
    press('取消');
    expect(modal.isShown).toBe(false);
  });

  it.each([
    ['a tap beside it', pressBeside, 'blankBackPress'],
    ['the back key', pressBackKey, 'backdropPressToClose'],
  ] as const)('takes %s for a no, if it may', (_, dismiss, setting) => {
    const onCancel = jest.fn();
    // The computed key turns off just the setting under test: `blankBackPress` rules the tap
    // beside, `backdropPressToClose` the back key.
    const modal = show({ content: '确认取消？', [setting]: false, onCancel });
    dismiss();
    expect(modal.isShown).toBe(true);
    // Leaving the setting out brings back its default of true, so the same gesture now closes.
    act(() => modal.update({ content: '确认取消？', onCancel }));
    dismiss();
    expect(modal.isShown).toBe(false);
    // One call after two gestures: the refused one returned before it reached `onCancel`.
    expect(onCancel).toHaveBeenCalledTimes(1);
  });
});

it('hides the scenes from the screen reader while a modal stands over them', () => {
  const modal = show({ content: '确认接单？' });
  expect(screen.queryByText('运单列表')).toBeNull();
  act(modal.hide);
  screen.getByText('运单列表');
});

it('waits with its scene while another is on top, and goes with it', () => {
  act(() => Actions.open('WayBillDetail'));
  const modal = show({ content: '同意协议？' });
  const appWide = show({ content: '有新版本' }, 'every');
  act(() => Actions.open('ComAgreement'));
  expect(screen.queryByText('同意协议？')).toBeNull();
  screen.getByText('有新版本');
  act(() => Actions.pop());
  screen.getByText('同意协议？');
  act(() => Actions.pop());
  // The second pop removes WayBillDetail, which owned the first modal; the one opened with 'every'
  // has no scene to go with.
  expect([modal.isShown, appWide.isShown]).toEqual([false, true]);
  act(appWide.hide);
});

describe('bodies', () => {
  // The reverse of a question's submit: `onClick` still sees the modal shown, and it is closed
  // afterwards.
  it('runs the caller’s own button before it closes', () => {
    const calls: boolean[] = [];
    const modal = show({
      type: ModalEnum.Common,
      buttons: [{ text: '抢单', onClick: () => calls.push(modal.isShown) }],
    });
    press('抢单');
    expect([...calls, modal.isShown]).toEqual([true, false]);
  });

  it('hands over the chosen way to pay with its place', () => {
    const onSubmit = jest.fn();
    show({ type: ModalEnum.PayMethod, position: PositionEnum.Bottom, modalData: ['线上', '线下'], onSubmit });
    // No `selectIndex` is given, so `TabSelector` starts at entry 0.
    expect(screen.getByRole('radio', { name: '线上' })).toBeChecked();
    fireEvent.press(screen.getByRole('radio', { name: '线下' }));
    expect(onSubmit).toHaveBeenCalledWith('线下', 1);
  });

  // The second column lists the arguments of the expected calls: `[['updatePwd']]` is one call
  // with one argument, `[]` is no call.
  it.each([
    ['修改密码', [['updatePwd']]],
    ['重置密码', [['resetPwd']]],
    ['取消', []],
  ])('answers %s in the menu of the pay password', (name, calls) => {
    const onSubmit = jest.fn();
    const modal = show({ type: ModalEnum.PayPwdSet, onSubmit });
    press(name);
    expect(onSubmit.mock.calls).toEqual(calls);
    expect(modal.isShown).toBe(false);
  });

  it('draws a type that it does not know as a notice', () => {
    // `bodies` has no row for 'other', so `Modals` falls back to `AlertConfirmModalBody`.
    const modal = show({ type: 'other' as ModalEnum, content: '通知' });
    expect(screen.getAllByRole('button')).toHaveLength(1);
    press('确定');
    expect(modal.isShown).toBe(false);
  });
});
