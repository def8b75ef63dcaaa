import { useEffect, useState } from 'react';
import { Animated, Dimensions, type ViewProps } from 'react-native';

export interface TransitionProps extends ViewProps {
  /** How it comes and goes; without one it just stands there. */
  effect?: 'fade' | 'rise';
  milliseconds: number;
  isLeaving: boolean;
  onLeft?: () => void;
}

/** A view that comes when it is first drawn, and goes when it is told to. */
export function Transition({ effect, milliseconds, isLeaving, onLeft, style, ...view }: TransitionProps) {
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const move = Animated.timing(progress, {
      toValue: isLeaving ? 0 : 1,
      duration: milliseconds,
      useNativeDriver: true,
    });
    move.start(({ finished }) => finished && isLeaving && onLeft?.());
    return () => move.stop();
  }, [progress, milliseconds, isLeaving, onLeft]);
  const below = progress.interpolate({ inputRange: [0, 1], outputRange: [Dimensions.get('window').height / 3, 0] });
  const effects = { fade: { opacity: progress }, rise: { transform: [{ translateY: below }] } };
  return <Animated.View {...view} style={[style, effect && effects[effect]]} />;
}
