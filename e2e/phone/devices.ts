export type System = 'android' | 'ios';

/** In points. */
export interface Device {
  readonly system: System;
  readonly width: number;
  readonly height: number;
  readonly scale: number;
  /** By which the user has enlarged all writing. */
  readonly fontScale: number;
  /** What the system's own bars cover. */
  readonly insets: { readonly top: number; readonly bottom: number; readonly left: number; readonly right: number };
  /** From the lower edge of the screen. */
  readonly keyboardHeight: number;
}

/** A cheap Android phone with three buttons and large writing, and an iPhone with a notch. */
export const devices: Readonly<Record<System, Device>> = {
  android: {
    system: 'android',
    width: 360,
    height: 720,
    scale: 2,
    fontScale: 1.3,
    insets: { top: 28, bottom: 48, left: 0, right: 0 },
    keyboardHeight: 320,
  },
  ios: {
    system: 'ios',
    width: 390,
    height: 844,
    scale: 3,
    fontScale: 1,
    insets: { top: 47, bottom: 34, left: 0, right: 0 },
    keyboardHeight: 336,
  },
};

/** As the safe area's native side reports it. */
export const metricsOf = ({ width, height, insets }: Device) => ({ insets, frame: { x: 0, y: 0, width, height } });
