import { Regular } from '@/config/rules/Regular';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import { PromoterSettingStore } from './PromoterSettingStore';

export interface Credentials {
  readonly mobileNo: string;
  readonly smsCode?: string;
  readonly password?: string;
}

export interface RegistrationForm {
  phone: string;
  checkcode: string;
  pwd: string;
  /** The tab index that the login after the registration uses. */
  loginType: number;
  recommendCode: string;
  isCheckAgree: boolean;
}

const refuse = (key: TextKey): undefined => void Toast.fail(text(key));

/** As much of the input as the login needs; nothing when some of it is missing, which the user is told. */
export function checkLogin(
  { mobileNo, smsCode, password }: Credentials,
  needs: { readonly password: boolean; readonly code: boolean },
): Credentials | undefined {
  if (!mobileNo) return refuse('appLogisticsHint:toast.pleaseaccount');
  if (needs.password && !password) return refuse('appLogisticsHint:toast.pleasepassword');
  if (needs.code && !smsCode) return refuse('appLogisticsHint:toast.pleasecode');
  return { mobileNo, ...(needs.code && { smsCode }), ...(needs.password && { password }) };
}

/** The same for a registration. A promoter's code counts only where the platform has promoters. */
export function checkRegistration(form: RegistrationForm): RegistrationForm | undefined {
  if (!form.phone) return refuse('appLogisticsHint:toast.pleaseaccount');
  if (!form.checkcode) return refuse('appLogisticsHint:toast.pleasecode');
  if (!form.pwd) return refuse('appLogisticsHint:toast.pleasepassword');
  if (!form.isCheckAgree) return refuse('appLogisticsHint:toast.pleaseagreement');
  const recommendCode = PromoterSettingStore.open ? form.recommendCode : '';
  return recommendCode && !Regular.recommendCode(recommendCode) ? undefined : { ...form, recommendCode };
}
