import { requireOptionalNativeModule } from 'expo';
import { Platform } from 'react-native';
import { AppEvent, AppEventBus, type AppEvents } from './AppEventBus';

type Handler = (...authorisation: AppEvents['wxLoginEvent']) => void;

/** The WeChat SDK that a phone's build brings along, and where iOS hears its answers. */
const native = requireOptionalNativeModule<{ WXLogin(): void; isSupportWXLogin(): Promise<boolean> }>(
  'ThreePartLoginMethod',
);
const notifications = requireOptionalNativeModule<{
  addListener(event: 'wxLoginEvent', handler: Handler): { remove(): void };
}>('NotificationManager');

/** Logging in with WeChat, which answers later and from another app. */
export const weChatLogin = {
  /** Whether this phone can; an iPhone may be without WeChat. */
  async isSupported(): Promise<boolean> {
    if (!native) return false;
    return Platform.OS !== 'ios' || native.isSupportWXLogin();
  },

  start(): void {
    native?.WXLogin();
  },

  /** Returns what ends the listening. */
  onAuthorised(handler: Handler): () => void {
    const subscription = notifications
      ? notifications.addListener(AppEvent.wxLoginEvent, handler)
      : AppEventBus.addListener(AppEvent.wxLoginEvent, handler);
    return () => subscription.remove();
  },
};
