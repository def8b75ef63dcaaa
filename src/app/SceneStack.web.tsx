import { StyleSheet, View } from 'react-native';
import type { SceneStack as PhoneStack } from './SceneStack';

/** In the browser the scenes lie on each other; those below keep their place and can't be reached. */
export const SceneStack: typeof PhoneStack = ({ stack, render }) => (
  <>
    {stack.map((opening, index) => {
      const isTop = index === stack.length - 1;
      return (
        <View key={opening.id} aria-hidden={!isTop} style={[StyleSheet.absoluteFill, !isTop && styles.below]}>
          {render(opening)}
        </View>
      );
    })}
  </>
);

const styles = StyleSheet.create({ below: { visibility: 'hidden' } as object });
