import { action, computed, observableShallow } from 'mobx';
import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { Actions } from './router';

export interface OverlayOptions {
  /** Where it stands on the screen. */
  readonly position?: 'top' | 'middle' | 'bottom';
  /** Told of the back key and of a tap beside it; without it both do nothing. */
  readonly onDismiss?: (by: 'back' | 'beside') => void;
  /** The opening it belongs to, covered and closed with it: the one on top when none is given. */
  readonly opening?: number | 'every';
  /** It stood over every scene, could not be drawn, and has been taken down. */
  readonly onBroken?: () => void;
}

/** Something that stands over the scenes: a modal, a sheet, a picture viewer. */
export interface Overlay extends OverlayOptions {
  readonly id: number;
  readonly content: ReactNode;
}

/** Takes down its own overlay and no other; changes what it shows. */
export interface OverlayHandle {
  readonly isShown: boolean;
  hide(): void;
  update(content: ReactNode, options?: OverlayOptions): void;
}

let lastId = 0;

const topOpening = () => Actions.stack.at(-1)?.id;

/** What the one modal layer of the app draws, the newest on top. */
class OverlayStack {
  @observableShallow private accessor all: readonly Overlay[] = [];

  /** What a scene left open goes with it. */
  @computed get shown(): readonly Overlay[] {
    return this.all.filter(({ opening }) => opening === 'every' || Actions.isOpen(opening));
  }

  /** The one that can be seen and touched. */
  @computed get top(): Overlay | undefined {
    return this.shown.findLast((overlay) => !this.isCovered(overlay));
  }

  /** Its scene lies under another one; it comes back with it, as it was. */
  isCovered({ opening }: Overlay): boolean {
    return opening !== 'every' && opening !== topOpening();
  }

  @action takeDown(id: number) {
    this.all = this.all.filter((overlay) => overlay.id !== id);
  }

  @action show(
    content: ReactNode,
    { opening = topOpening() ?? 'every', ...options }: OverlayOptions = {},
  ): OverlayHandle {
    // It would cover what is shown.
    Keyboard.dismiss();
    const id = ++lastId;
    this.all = [...this.shown, { ...options, opening, id, content }];
    const isShown = () => this.shown.some((overlay) => overlay.id === id);
    return {
      get isShown() {
        return isShown();
      },
      hide: () => this.takeDown(id),
      update: action((next: ReactNode, changes?: OverlayOptions) => {
        this.all = this.all.map((overlay) => (overlay.id === id ? { ...overlay, ...changes, content: next } : overlay));
      }),
    };
  }
}

export const Overlays = new OverlayStack();
