import type { RefObject } from 'react';
import type { ScrollViewInstance } from 'react-native';

/** What moves a wheel besides the phone's own scrolling. */
export interface Hands {
  /** Holds the wheel: it doesn't rest before it is released. */
  hold(): void;
  release(): void;
  /** Turns it by so many rows. */
  turn(rows: number): void;
}

type UseBrowserHands = (scroller: RefObject<ScrollViewInstance | null>, hands: Hands) => void;

/** On a phone the scroll view does it all. */
export const useBrowserHands: UseBrowserHands = () => {};
