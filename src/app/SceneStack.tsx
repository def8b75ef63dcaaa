import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';
import { ScreenStack, ScreenStackItem } from 'react-native-screens';
import { Actions, type Opening } from '@/platform/router';

interface SceneStackProps {
  stack: readonly Opening[];
  render: (opening: Opening) => ReactNode;
}

/** The scenes on the phone's own navigation stack, with its transitions and gestures. */
export const SceneStack = ({ stack, render }: SceneStackProps) => (
  <ScreenStack style={StyleSheet.absoluteFill}>
    {stack.map((opening, index) => (
      <ScreenStackItem
        key={opening.id}
        screenId={String(opening.id)}
        activityState={2}
        style={StyleSheet.absoluteFill}
        headerConfig={{ hidden: true }}
        stackAnimation={index === 0 ? 'fade' : 'default'}
        replaceAnimation="push"
        // The gesture has taken the scene away, or has been held back to let its screen ask first.
        onDismissed={() => Actions.close(opening.id)}
        preventNativeDismiss={opening.onBack !== undefined}
        onNativeDismissCancelled={opening.onBack}
      >
        {/* Android draws the keyboard over the window; on iOS the scroll views make room themselves. */}
        <KeyboardAvoidingView behavior="padding" enabled={Platform.OS === 'android'} style={styles.scene}>
          {render(opening)}
        </KeyboardAvoidingView>
      </ScreenStackItem>
    ))}
  </ScreenStack>
);

const styles = StyleSheet.create({ scene: { flex: 1 } });
