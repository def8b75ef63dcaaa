/*
 * Presses the keys as a user would, found by their accessible names, and checks the characters
 * handed over, the change between provinces and letters, and that the keyboard's owner alone can
 * take it down.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Overlays } from '@/platform/overlays';
import { ModalLayer } from './modal/ModalLayer';
import { PlateKeyboard, type PlateKeyboardProps } from './PlateKeyboard';

// Nothing fades while a test looks.
beforeEach(() => jest.useFakeTimers());

/**
 * Draws the keyboard with the layer that shows modals. `change` draws the same tree with other
 * props, so the component keeps its state, as it would under a real owner.
 */
function open(props: PlateKeyboardProps = {}) {
  const callback = jest.fn();
  const draw = (more: PlateKeyboardProps = {}) => (
    <>
      <PlateKeyboard showKeyBord callback={callback} {...props} {...more} />
      <ModalLayer />
    </>
  );
  const { rerender } = render(draw());
  return { callback, change: (more: PlateKeyboardProps) => rerender(draw(more)) };
}

/**
 * Each key is looked up when its turn comes, as the first character exchanges the whole set.
 */
const type = (keys: string) => [...keys].forEach((key) => fireEvent.press(screen.getByRole('button', { name: key })));
const erase = () => fireEvent.press(screen.getByRole('button', { name: '删除' }));
const finish = () => fireEvent.press(screen.getByText('完成'));

// Nine characters are typed: seven stay by default, eight with `maxLength` 8, and the rest are
// dropped.
it.each<[PlateKeyboardProps, string]>([
  [{}, '京A12345'],
  [{ maxLength: 8 }, '京A12345B'],
])('types as many characters as a plate has: %j', (props, plate) => {
  const { callback } = open(props);
  type('京A12345BC');
  finish();
  expect(callback).toHaveBeenCalledWith([...plate]);
});

// The first erase meets an empty plate and must do no harm. After 鲁挂 two erases empty it again,
// which brings the provinces back.
it('begins with a province, again after everything was erased', () => {
  open({ isGua: true });
  erase();
  expect(screen.queryByText('挂')).toBeNull();
  type('鲁挂');
  expect(screen.queryByText('京')).toBeNull();
  expect(screen.queryByText('I')).toBeNull();
  erase();
  erase();
  type('京');
});

it('stays until its owner takes it down, and keeps what was typed', () => {
  const { change, callback } = open();
  type('川A8');
  // Neither the back key nor a tap beside the keyboard may close it or clear the plate.
  Overlays.top?.onDismiss?.('back');
  Overlays.top?.onDismiss?.('beside');
  finish();
  expect(Overlays.top).toBeDefined();
  change({ showKeyBord: false });
  expect(Overlays.top).toBeUndefined();
  change({ showKeyBord: true });
  type('9');
  screen.getByText('川A89');
  expect(callback).toHaveBeenCalledTimes(1);
});
