import { text } from '@/i18n/TranslateFactory';
import { AppEvent, AppEventBus } from '@/platform/AppEventBus';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';

/** Milliseconds in which a second press on the bottom scene lets the app go. */
const EXIT_WINDOW = 2000;

let lastBackPressed = -Infinity;

function leaveScene() {
  AppEventBus.emit(AppEvent.back);
  Actions.pop();
}

/** The back key, when no modal has taken it; false leaves the app to the phone. */
export function backAndroidHandler(): boolean {
  Toast.clear();
  // The bottom scene has nothing to go back to, whatever its screen would ask.
  if (Actions.stack.length > 1) {
    const { onBack = leaveScene } = Actions.stack.at(-1) ?? {};
    onBack();
    return true;
  }
  const now = performance.now();
  if (now - lastBackPressed < EXIT_WINDOW) return false;
  lastBackPressed = now;
  Toast.plain(text('app.app_199'));
  return true;
}
