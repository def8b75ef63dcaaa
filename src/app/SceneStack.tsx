import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import { ScreenStack, ScreenStackItem } from 'react-native-screens';
import type { Opening } from '@/platform/router';

interface SceneStackProps {
  stack: readonly Opening[];
  render: (opening: Opening) => ReactNode;
  /** The user left these scenes with a gesture. */
  onLeave: (count: number) => void;
}

/** The scenes on the phone's own navigation stack, with its transitions and gestures. */
export function SceneStack({ stack, render, onLeave }: SceneStackProps) {
  return (
    <ScreenStack style={StyleSheet.absoluteFill}>
      {stack.map((opening) => (
        <ScreenStackItem
          key={opening.id}
          screenId={String(opening.id)}
          activityState={2}
          style={StyleSheet.absoluteFill}
          headerConfig={{ hidden: true }}
          gestureEnabled={!opening.onBack}
          onDismissed={({ nativeEvent }) => onLeave(nativeEvent.dismissCount)}
        >
          {/* Android draws the keyboard over the window; on iOS the scroll views make room themselves. */}
          <KeyboardAvoidingView behavior="padding" enabled={Platform.OS === 'android'} style={styles.scene}>
            {render(opening)}
          </KeyboardAvoidingView>
        </ScreenStackItem>
      ))}
    </ScreenStack>
  );
}

const styles = StyleSheet.create({ scene: { flex: 1 } });
