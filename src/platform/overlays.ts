import { action, observableShallow } from 'mobx';
import type { ReactNode } from 'react';

export interface OverlayOptions {
  /** Where it stands on the screen. */
  readonly position?: 'top' | 'middle' | 'bottom';
  /** Told of the back key and of a tap beside it; without it both do nothing. */
  readonly onDismiss?: () => void;
}

/** Something that stands over the scenes: a modal, a sheet, a picture viewer. */
export interface Overlay extends OverlayOptions {
  readonly id: number;
  readonly content: ReactNode;
}

/** Takes down its own overlay and no other; changes what it shows. */
export interface OverlayHandle {
  hide(): void;
  update(content: ReactNode, options?: OverlayOptions): void;
}

let lastId = 0;

/** What the one modal layer of the app draws, the newest on top. */
class OverlayStack {
  @observableShallow accessor shown: readonly Overlay[] = [];

  @action show(content: ReactNode, options: OverlayOptions = {}): OverlayHandle {
    const id = ++lastId;
    this.shown = [...this.shown, { ...options, id, content }];
    return {
      hide: action(() => {
        this.shown = this.shown.filter((overlay) => overlay.id !== id);
      }),
      update: action((next: ReactNode, changes?: OverlayOptions) => {
        this.shown = this.shown.map((overlay) =>
          overlay.id === id ? { ...overlay, ...changes, content: next } : overlay,
        );
      }),
    };
  }
}

export const Overlays = new OverlayStack();
