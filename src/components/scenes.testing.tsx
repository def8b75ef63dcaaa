import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { observer } from 'mobx-react';
import type { ElementType, ReactNode } from 'react';
import { View } from 'react-native';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { Actions, type SceneKey } from '@/platform/router';
import { Toast } from '@/platform/toast';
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

let time = 0;

/** Nobody presses twice by mistake here: whenever the clock of presses is read, two seconds have passed. */
export const takeTime = () => jest.spyOn(performance, 'now').mockImplementation(() => (time += 2000));

/** Draws one screen in an opening of its own, above the main screen. */
export function showScene(scene: ReactNode) {
  takeTime();
  Toast.hide();
  Actions.reset('MainScreen');
  Actions.open('Gallery');
  return render(
    <ModalLayer>
      <OpeningContext value={Actions.stack.at(-1)}>{scene}</OpeningContext>
    </ModalLayer>,
  );
}

/** Whether that screen has left. */
export const isClosed = () => Actions.currentScene === 'MainScreen';

/** Presses the first control of this name, as soon as it is there. */
export async function tap(name: string | RegExp, role: 'button' | 'radio' | 'checkbox' | 'switch' = 'button') {
  const [target] = await screen.findAllByRole(role, { name });
  await act(async () => void fireEvent.press(target!));
}

export const fill = (label: string, value: string) => fireEvent.changeText(screen.getByLabelText(label), value);
export const valueOf = (label: string): string => screen.getByLabelText(label).props.value;
/** What a form finds wrong with a row. */
export const mark = () => screen.queryByRole('alert');
export const told = () => Toast.current?.text;

export const setSettings = (changes: Partial<typeof BusinessSettingStore.storeObj>) =>
  act(() => void runInAction(() => Object.assign(BusinessSettingStore.storeObj, changes)));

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
