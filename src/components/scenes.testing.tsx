import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { observer } from 'mobx-react';
import type { ElementType } from 'react';
import { View } from 'react-native';
import { Actions, type SceneKey } from '@/platform/router';
import { ModalLayer } from './modal/ModalLayer';
import { OpeningContext } from './opening';

type Screens = Partial<Record<SceneKey, ElementType>>;

const Stack = observer(({ screens }: { screens: Screens }) =>
  Actions.stack.map((opening) => {
    const Screen = screens[opening.key];
    return (
      <View key={opening.id} aria-hidden={opening !== Actions.stack.at(-1)}>
        <OpeningContext value={opening}>{Screen && <Screen {...opening.props} />}</OpeningContext>
      </View>
    );
  }),
);

/** Draws the router's stack with these screens. All stay mounted; the user reaches the one on top. */
export const renderScenes = (screens: Screens) =>
  render(
    <ModalLayer>
      <Stack screens={screens} />
    </ModalLayer>,
  );

/** Presses these texts one after the other, each as soon as it is there. */
export async function press(...names: (string | RegExp)[]) {
  for (const name of names) {
    const [target] = await screen.findAllByText(name);
    await act(async () => void fireEvent.press(target!));
  }
}

/** Tabs draw their pages once they know their size. */
export const layOutTabs = () =>
  fireEvent(screen.getByTestId('tab-pages'), 'layout', { nativeEvent: { layout: { width: 390, height: 700 } } });
