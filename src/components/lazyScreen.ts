import { lazy, type ComponentType } from 'react';

export type Screen = ComponentType<object>;

/** A screen that is loaded when it is first drawn. */
export const lazyScreen = <Name extends string>(load: () => Promise<Record<Name, unknown>>, name: Name): Screen =>
  lazy(async () => ({ default: (await load())[name] as Screen }));
