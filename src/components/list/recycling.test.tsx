/*
 * Checks what a list row keeps and what it gives up when it is used again for another record. Most
 * tests draw two records through `showRows`, bring one into some state, swap the records between
 * the rows, and then see whether the state followed the record or the native view stayed. One test
 * does without the list and gives a single mounted text new content.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef, type ReactNode } from 'react';
import { Text } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { text } from '@/i18n/TranslateFactory';
import { CardButton } from '../buttons/CardButton';
import { CardActions, type CardAction } from '../card/CardActions';
import { CommonCard } from '../card/CommonCard';
import { ExpandableText } from '../ExpandableText';

/** Two records; the function that it returns has each drawn by the other's row. */
function showRows(draw: (name: string) => ReactNode, key: 'id' | 'code' = 'id') {
  const list = createRef<CommonList<Partial<Record<typeof key, string>>>>();
  render(
    <CommonList<Partial<Record<typeof key, string>>>
      ref={list}
      onFetch={({ successCallback }) => successCallback([{ [key]: 'a' }, { [key]: 'b' }], 10)}
      renderItem={({ item }) => draw(item[key] ?? '')}
    />,
  );
  // The order a, b becomes b, a, so the row that drew 'a' now draws 'b'. The rows are copied first
  // because `reverse` works in place, and `act` finishes the redraw before the test looks.
  return () => act(() => list.current!.updateList([...list.current!.getRows()].reverse()));
}

test('a row keeps its views for the next record', () => {
  const swap = showRows((id) => <Text>{id}</Text>);
  const view = screen.getByText('a');
  swap();
  // Identity is the point here: the same view now shows the other text, so it was reused and not
  // mounted anew.
  expect(screen.getByText('b')).toBe(view);
});

test.each(['id', 'code'] as const)('a busy button goes with its record, named by its %s', async (key) => {
  // Replaced by the promise's `resolve` when `send` runs, so the request stays open until the test
  // calls it.
  let answer = () => {};
  const send = jest.fn(() => new Promise<void>((resolve) => (answer = resolve)));
  const swap = showRows((id) => <CardButton testID={id} text="支付" requestPromise={send} />, key);
  fireEvent.press(screen.getByTestId('a'));
  swap();
  // 'a' is now drawn by the other row, so the busy state must have moved there with it, leaving
  // 'b' free.
  expect(screen.getByTestId('a')).toBeBusy();
  expect(screen.getByTestId('b')).not.toBeBusy();
  // The moved button must still refuse a second press while its request is open.
  fireEvent.press(screen.getByTestId('a'));
  expect(send).toHaveBeenCalledTimes(1);
  answer();
  await waitFor(() => expect(screen.getByTestId('a')).not.toBeBusy());
});

test("a press on the row's next record is no double tap", () => {
  const pressed: string[] = [];
  const swap = showRows((id) => <OnceTouch testID={id} onPress={() => pressed.push(id)} />);
  fireEvent.press(screen.getByTestId('a'));
  swap();
  // This is the view that was pressed a moment ago for 'a'; its guard against double taps must not
  // swallow the first press for 'b'.
  fireEvent.press(screen.getByTestId('b'));
  expect(pressed).toEqual(['a', 'b']);
});

test('an unfolded text goes with its record', () => {
  const swap = showRows((id) => <ExpandableText>{id}</ExpandableText>);
  // The text is drawn more than once, hidden copies included. The first gets a height of 40 and
  // the second 80, and this difference brings up the button that unfolds it.
  screen
    .getAllByText('a', { includeHiddenElements: true })
    .forEach((text, index) => fireEvent(text, 'layout', { nativeEvent: { layout: { height: 40 + 40 * index } } }));
  fireEvent.press(screen.getByRole('button'));
  swap();
  // No line limit means unfolded; the other record keeps the folded limit of two lines.
  expect(screen.getByText('a').props.numberOfLines).toBeUndefined();
  expect(screen.getByText('b').props.numberOfLines).toBe(2);
});

test('a text that takes the place of one as high is measured all the same', () => {
  const setHeight = (text: ReturnType<typeof screen.getByText>, height: number) =>
    fireEvent(text, 'layout', { nativeEvent: { layout: { height } } });
  const { rerender } = render(<ExpandableText>short</ExpandableText>);
  // Equal heights mean that nothing is cut off, so there is no button.
  screen.getAllByText('short', { includeHiddenElements: true }).forEach((text) => setHeight(text, 40));
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<ExpandableText>long</ExpandableText>);
  // Only the second copy reports a new height. The first is still 40 high, and a view whose layout
  // hasn't changed sends no layout event, so the earlier measure must still serve.
  setHeight(screen.getAllByText('long', { includeHiddenElements: true })[1]!, 80);
  expect(screen.getByRole('button')).toBeTruthy();
});

test('a card keeps its remark and its button for a record in another state', () => {
  // Each action is shown for one record only, so after the swap the same button view has to carry
  // a different action.
  const actions: CardAction<string>[] = [
    { text: 'manage.veh_98', isShown: (id) => id === 'a', effect: () => undefined },
    { text: 'manage.veh_99', isShown: (id) => id === 'b', effect: () => undefined },
  ];
  const swap = showRows((id) => (
    <CommonCard
      datas={[{ remark: { text: id } }, { base: { render: () => <CardActions actions={actions} item={id} /> } }]}
    />
  ));
  const [remark, button] = [screen.getByText(/：a/), screen.getByRole('button', { name: text('manage.veh_98') })];
  swap();
  // Comparing first and then expecting `true` keeps a failure from printing whole element trees.
  expect(screen.getByText(/：b/) === remark).toBe(true);
  expect(screen.getByRole('button', { name: text('manage.veh_99') }) === button).toBe(true);
});
