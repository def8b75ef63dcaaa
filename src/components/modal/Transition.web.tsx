/*
 * Plays the coming and going as CSS keyframes, while a timer of the same length reports through
 * `onLeft` that the view has gone.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TransitionProps } from './Transition';

/** The browser moves it by itself, so the start needs no animation library. */
export function Transition({ effect, milliseconds, isLeaving, onLeft, style, ...view }: TransitionProps) {
  useEffect(() => {
    if (!isLeaving || !onLeft) return;
    // A new `onLeft` function restarts the wait, so callers should keep it stable; unmounting
    // cancels it.
    const timer = setTimeout(onLeft, milliseconds);
    return () => clearTimeout(timer);
  }, [milliseconds, isLeaving, onLeft]);
  const duration: object = { animationDuration: `${milliseconds}ms` };
  // Its children would still take presses, whatever `pointerEvents` says.
  const reach: object = { inert: !!isLeaving };
  return <View {...view} {...reach} style={[style, duration, effect && (isLeaving ? leaving : coming)[effect]]} />;
}

const away = { fade: { opacity: 0 }, rise: { transform: 'translateY(33vh)' } };

/**
 * Filling both ways holds the last frame, so a view that has left does not flash back before it is
 * removed.
 */
const animation = (keyframes: object): object => ({ animationKeyframes: [keyframes], animationFillMode: 'both' });

const coming = StyleSheet.create({ fade: animation({ from: away.fade }), rise: animation({ from: away.rise }) });
const leaving = StyleSheet.create({ fade: animation({ to: away.fade }), rise: animation({ to: away.rise }) });
