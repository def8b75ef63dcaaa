import { AppEvent, AppEventBus } from './AppEventBus';
import type { weChatLogin as WeChatLogin } from './weChatLogin';

/** Browsers have no WeChat. For those who build the app, a typed code stands in for its answer. */
export const weChatLogin: typeof WeChatLogin = {
  isSupported: () => Promise.resolve(__DEV__ || process.env.EXPO_PUBLIC_WORKSHOP === 'true'),

  start() {
    const wxCode = globalThis.prompt('WeChat code');
    if (wxCode) AppEventBus.emit(AppEvent.wxLoginEvent, { wxCode });
  },

  onAuthorised(handler) {
    const subscription = AppEventBus.addListener(AppEvent.wxLoginEvent, handler);
    return () => subscription.remove();
  },
};
