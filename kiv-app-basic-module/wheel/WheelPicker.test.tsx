/*
 * Opens wheels directly with `pickFromWheels`, without a form row, and checks what `onConfirm`
 * receives. One test uses columns that depend on each other, the other a single very long column.
 * Sheets appear in the rendered layer, so it has to be there before anything is pressed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observer } from 'mobx-react';
import { Fragment } from 'react';
import { ScrollView } from 'react-native';
import { Overlays } from '@/platform/overlays';
import { ROW } from './row';
import { pickFromWheels, type WheelColumn } from './WheelPicker';

// A wheel comes to rest by a timer. With the clock standing still, it doesn't rest unless a test
// lets it.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const Layer = observer(() => Overlays.shown.map(({ id, content }) => <Fragment key={id}>{content}</Fragment>));

interface Place {
  name: string;
  children: readonly Place[];
}
const place = (name: string, ...children: Place[]): Place => ({ name, children });

const chaoyang = place('朝阳区');
const beijing = place('北京市', place('北京市', place('东城区'), chaoyang));
/**
 * 东莞市 has no districts, which makes the choice end after two columns.
 */
const guangdong = place('广东省', place('广州市', place('天河区')), place('东莞市'));
const china = [beijing, guangdong];

const level = (name: string): WheelColumn<Place> => ({
  name,
  // Returns the same objects each time, because the picker looks up chosen entries by identity.
  entries: (before) => (before.length === 0 ? china : before.at(-1)!.children),
  text: (entry) => entry.name,
});

it('follows from one wheel to the next, and ends where there is nothing more to choose', () => {
  const chosen: (readonly Place[])[] = [];
  const open = (start: readonly Place[]) =>
    act(() => {
      pickFromWheels({
        columns: [level('省'), level('市'), level('区')],
        chosen: start,
        onConfirm: (places) => chosen.push(places),
      });
    });
  render(<Layer />);
  open([beijing, beijing.children[0]!, chaoyang]);
  fireEvent.press(screen.getByText('确定'));
  // With nothing chosen, each wheel starts at its first entry.
  open([]);
  fireEvent.press(screen.getByText('广东省'));
  expect(screen.getByText('天河区')).toBeVisible();
  fireEvent.press(screen.getByText('东莞市'));
  fireEvent.press(screen.getByText('确定'));
  expect(chosen).toEqual([
    [beijing, beijing.children[0], chaoyang],
    [guangdong, guangdong.children[1]],
  ]);
});

it('draws what is in sight, and gives back the row in the middle while the wheel still turns', () => {
  const days = Array.from({ length: 73_000 }, (_, day) => day);
  const onConfirm = jest.fn();
  render(<Layer />);
  act(() => {
    pickFromWheels({
      columns: [{ name: '日', entries: () => days, text: String }],
      chosen: [40_000],
      onConfirm,
    });
  });
  const scroller = screen.UNSAFE_getByType(ScrollView);
  fireEvent(scroller, 'scrollBeginDrag');
  // The offset is 0.4 of a row past 60,000 and rounds back to it. At most 17 rows are drawn: the
  // middle one and eight on either side.
  fireEvent.scroll(scroller, { nativeEvent: { contentOffset: { y: 60_000.4 * ROW } } });
  expect(screen.getAllByText(/^\d+$/).length).toBeLessThan(30);
  fireEvent.press(screen.getByText('确定'));
  expect(onConfirm).toHaveBeenCalledWith([60_000]);
});
