import { lazy, type ComponentType } from 'react';
import type { SceneKey } from '@/platform/router';

type Scene = ComponentType<object>;

/** A screen that is loaded when it is first opened. */
const screen = <Name extends string>(load: () => Promise<Record<Name, unknown>>, name: Name): Scene =>
  lazy(async () => ({ default: (await load())[name] as Scene }));

/** The gallery is there for those who build the app. */
export const isWorkshop = __DEV__ || process.env.EXPO_PUBLIC_WORKSHOP === 'true';

/** Scene key to screen. What has no row here cannot be opened. */
export const scenes: Partial<Record<SceneKey, Scene>> = {
  ...(isWorkshop && { Gallery: screen(() => import('@/scene/gallery/GalleryScene'), 'GalleryScene') }),
  LoginScreen: screen(() => import('@/scene/account/login/LoginScreen'), 'LoginScreen'),
  MsgDetail: screen(() => import('@/scene/message/MsgDetail'), 'MsgDetail'),
  JpushConfig: screen(() => import('@/scene/message/JpushConfig'), 'JpushConfig'),
};
