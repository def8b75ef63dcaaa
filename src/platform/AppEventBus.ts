import { DeviceEventEmitter, type EmitterSubscription } from 'react-native';

/** What screens, stores and the phone's own side tell each other, with what comes along. */
export interface AppEvents {
  /** Whether the phone is connected. */
  networkChangeEvent: [isConnected: boolean];
  /** After every write: lists refresh; with a way, only those that show plans of that way. */
  updateList: [implementationWay?: string];
  /** The Android back key is leaving a scene. */
  back: [];
  wxLoginEvent: [authorisation: { wxCode: string }];
  isShowFeedback: [feedback: { evaluateId: string; isShow: boolean }];
  tabChange: [];
  /** The app has come to the front. */
  foreground: [];
  bankList: [];
  updateSourceDetail: [];
  /** Something has changed on the server, or may have, without a word of it: lists and details look again. */
  unseenChange: [];
}

export const AppEvent: { readonly [Name in keyof AppEvents]: Name } = {
  networkChangeEvent: 'networkChangeEvent',
  updateList: 'updateList',
  back: 'back',
  wxLoginEvent: 'wxLoginEvent',
  isShowFeedback: 'isShowFeedback',
  tabChange: 'tabChange',
  foreground: 'foreground',
  bankList: 'bankList',
  updateSourceDetail: 'updateSourceDetail',
  unseenChange: 'unseenChange',
};

export const NativeEvent = { scanEvent: 'scanEvent' } as const;

/** Notices between those that hold no reference to each other. Handlers run before `emit` returns. */
export const AppEventBus = {
  emit<Name extends keyof AppEvents>(name: Name, ...args: AppEvents[Name]): void {
    DeviceEventEmitter.emit(name, ...args);
  },

  addListener<Name extends keyof AppEvents>(
    name: Name,
    handler: (...args: AppEvents[Name]) => void,
    context?: unknown,
  ): EmitterSubscription {
    return DeviceEventEmitter.addListener(name, handler as (...args: unknown[]) => void, context);
  },
};
