/*
 * Drives a two-page carousel with fake time and hand-sent layout and scroll events, checking that
 * dragging stops the turning and that the end wraps round.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { Carousel } from './Carousel';

afterEach(() => jest.useRealTimers());

test('it rests under a finger, and after the last page comes the first', () => {
  jest.useFakeTimers();
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
  render(
    <Carousel
      pages={['a', 'b'].map((page) => (
        <Text key={page}>{page}</Text>
      ))}
      seconds={5}
      style={null}
    />,
  );
  // The copies are hidden from queries, so just one text matches; the event climbs from it to the
  // nearest handler.
  const send = (event: string, nativeEvent = {}) => fireEvent(screen.getByText(/a|b/), event, { nativeEvent });
  send('layout', { layout: { width: 100, height: 70 } });

  send('scrollBeginDrag');
  send('scroll', { contentOffset: { x: 200 } });
  act(() => jest.advanceTimersByTime(9000));
  expect(screen.getByText('b')).toBeVisible();
  expect(scrollTo).not.toHaveBeenCalled();

  send('scrollEndDrag');
  act(() => jest.advanceTimersByTime(5000));
  // With pages 100 wide, 300 is the copy of "a", so the strip jumps to the real one at 100.
  send('scroll', { contentOffset: { x: 300 } });
  expect(scrollTo.mock.calls).toEqual([[{ x: 300 }], [{ x: 100, animated: false }]]);
  expect(screen.getByText('a')).toBeVisible();
});
