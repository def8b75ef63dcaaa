import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef, type ReactNode } from 'react';
import { Text } from 'react-native';
import { CommonList } from 'kiv-app-basic-module/CommonList';
import { OnceTouch } from 'kiv-app-basic-module/OnceTouch';
import { CardButton } from '../buttons/CardButton';
import { ExpandableText } from '../ExpandableText';

/** Two records; the function that it returns has each drawn by the other's row. */
function showRows(draw: (id: string) => ReactNode) {
  const list = createRef<CommonList<{ id: string }>>();
  render(
    <CommonList<{ id: string }>
      ref={list}
      onFetch={({ successCallback }) => successCallback([{ id: 'a' }, { id: 'b' }], 10)}
      renderItem={({ item }) => draw(item.id)}
    />,
  );
  return () => act(() => list.current!.updateList([...list.current!.getRows()].reverse()));
}

test('a row keeps its views for the next record', () => {
  const swap = showRows((id) => <Text>{id}</Text>);
  const view = screen.getByText('a');
  swap();
  expect(screen.getByText('b')).toBe(view);
});

test('a busy button goes with its record', async () => {
  let answer = () => {};
  const send = jest.fn(() => new Promise<void>((resolve) => (answer = resolve)));
  const swap = showRows((id) => <CardButton testID={id} text="支付" requestPromise={send} />);
  fireEvent.press(screen.getByTestId('a'));
  swap();
  expect(screen.getByTestId('a')).toBeBusy();
  expect(screen.getByTestId('b')).not.toBeBusy();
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
  fireEvent.press(screen.getByTestId('b'));
  expect(pressed).toEqual(['a', 'b']);
});

test('an unfolded text goes with its record', () => {
  const swap = showRows((id) => <ExpandableText>{id}</ExpandableText>);
  screen
    .getAllByText('a', { includeHiddenElements: true })
    .forEach((text, index) => fireEvent(text, 'layout', { nativeEvent: { layout: { height: 40 + 40 * index } } }));
  fireEvent.press(screen.getByRole('button'));
  swap();
  expect(screen.getByText('a').props.numberOfLines).toBeUndefined();
  expect(screen.getByText('b').props.numberOfLines).toBe(2);
});
