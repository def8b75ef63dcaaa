import { act, fireEvent, render, screen, waitFor, within } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { observer } from 'mobx-react';
import type { ElementType, ReactNode } from 'react';
import { View } from 'react-native';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { pickPhoto } from '@/platform/photos';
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

/** The scenes above the main screen, the lowest first. */
export const openScenes = () => Actions.stack.slice(1).map(({ key }) => key);
export const reaches = (scene: SceneKey) => waitFor(() => expect(Actions.currentScene).toBe(scene));

/** Waits until nothing says so. It counts, since a failed try that has to print a view takes seconds. */
export const isGone = (words: string) => waitFor(() => expect(screen.queryAllByText(words).length).toBe(0));

/** Does this, and lets the screen follow. It doesn't wait for the end of the work. */
export const start = (work: () => unknown) => act(async () => void work());

/** Presses the first control of this name, as soon as it is there: the button in a card, which has its name, too. */
export async function tap(name: string | RegExp, role: 'button' | 'radio' | 'checkbox' | 'switch' = 'button') {
  const [first] = await screen.findAllByRole(role, { name });
  const [outer, inner = outer] = within(first!).getAllByRole(role, { name });
  await start(() => fireEvent.press(inner!));
}

export const fill = (label: string, value: string) => fireEvent.changeText(screen.getByLabelText(label), value);
export const fillAt = (placeholder: string | RegExp, value: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), value);
export const valueOf = (label: string): string => screen.getByLabelText(label).props.value;
/** What a form finds wrong with a row. */
export const mark = () => screen.queryByRole('alert');
export const told = () => Toast.current?.text;
/** Waits for a toast that has these words. */
export const toast = (words: string | RegExp) => waitFor(() => expect(told()).toMatch(words));
export const toastIs = (words: string) => waitFor(() => expect(told()).toBe(words));

export const setSettings = (changes: Partial<typeof BusinessSettingStore.storeObj>) =>
  act(() => void runInAction(() => Object.assign(BusinessSettingStore.storeObj, changes)));

/** Presses these texts one after the other, each as soon as it is there. */
export async function press(...names: (string | RegExp)[]) {
  for (const name of names) {
    const [target] = await screen.findAllByText(name);
    await start(() => fireEvent.press(target!));
  }
}

/** Presses these keys of the pay password's keypad. */
export async function keyIn(keys: Iterable<string>) {
  for (const key of keys) await tap(key);
}

/** Fills a photo tile from the album. The test mocks `@/platform/photos`. */
export async function photograph(tile: string) {
  jest.mocked(pickPhoto).mockResolvedValue({ uri: 'file:///a.jpg', type: 'image/jpeg', name: 'a.jpg' });
  await tap(tile);
  await press('选择照片');
  await screen.findByRole('button', { name: `删除${tile}` });
}

/** Tabs draw their pages once they know their size. */
export const layOutTabs = () =>
  fireEvent(screen.getByTestId('tab-pages'), 'layout', { nativeEvent: { layout: { width: 390, height: 700 } } });
