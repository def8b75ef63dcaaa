import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { LoginStore } from '@/stores/account/LoginStore';
import { AuthStore } from '@/stores/certification/AuthStore';

/** Whether the account is of an organisation that runs the platform: such a one is never cancelled. */
export const isOperator = (): boolean =>
  [AuthStore.orgcode, LoginStore.userInfo.orgCode].some((code) => code?.includes('E000'));

/** The server has ended the account: this phone forgets it. */
export function leaveAccount(message: TextKey): void {
  LoginStore.cleanUserInfo();
  Actions.reset('LoginScreen');
  Toast.plain(text(message));
}
