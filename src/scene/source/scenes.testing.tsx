import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { OpeningContext } from '@/components/opening';
import { Actions } from '@/platform/router';

/** For tests: draws a screen as the router does, above the main one. Nobody presses twice by mistake in it. */
export function showScene(scene: ReactElement) {
  let time = performance.now();
  jest.spyOn(performance, 'now').mockImplementation(() => (time += 2000));
  Actions.reset('MainScreen');
  Actions.open('Gallery');
  return render(
    <ModalLayer>
      <OpeningContext value={Actions.stack.at(-1)}>{scene}</OpeningContext>
    </ModalLayer>,
  );
}

export const press = (name: string) => act(async () => void fireEvent.press(screen.getByRole('button', { name })));

export const isClosed = () => Actions.currentScene === 'MainScreen';
