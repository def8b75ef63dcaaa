import { TranslateFactory } from '@/i18n/TranslateFactory';
import { Encrypt } from '@/network/aes';
import { tellRefusal } from '@/network/tellRefusal';
import { buildSettings } from '@/platform/buildSettings';
import { Toast } from '@/platform/toast';
import { AuthApi } from '@/services/facades';
import type { KIVScope } from './enums/account';
import { GlobalData } from './GlobalData';
import { Regular } from './Regular';

/** What the server makes of a request for a code. */
const SENT = 0;
const TOO_OFTEN = 1;
const DAILY_LIMIT = 2;

/** Requests that screens of many subjects make. */
export const CommonRequest = {
  /**
   * Has a code sent to the phone. Answers at once whether the number can be one; the callback learns whether the code
   * is on its way.
   */
  sendVerifyCode(phone: string, scope: KIVScope, callback?: (isSent: boolean) => void): boolean {
    if (!Regular.phone(phone)) {
      callback?.(false);
      return false;
    }
    const loading = Toast.loading(TranslateFactory.getI18nTextByStr('appLogisticsHint:toast.sending'));
    const token = Encrypt([Date.now(), buildSettings.smsMarker, phone].join('&'));
    AuthApi.getVerifyCodeService()
      .sendVerifyCode(scope, phone, token)
      .finally(() => loading.hide())
      .then(
        (answer) => {
          callback?.(answer?.code === SENT);
          tellOutcome(answer?.code);
        },
        (reason: unknown) => {
          tellRefusal(reason);
          callback?.(false);
        },
      );
    return true;
  },

  /** Refreshes the tree of provinces, cities and districts. The one that is held stays until a new one has come. */
  download_city(): void {
    AuthApi.getAreaService()
      .getTreeArea()
      .then(
        (provinces) => {
          const leftOut = TranslateFactory.getI18nTextByStr('commons.com_25');
          if (provinces) GlobalData.setArea(provinces.filter(({ name }) => name !== leftOut));
        },
        () => undefined,
      );
  },
};

function tellOutcome(code: number | undefined) {
  if (code === SENT) Toast.success(TranslateFactory.getI18nTextByStr('appLogisticsHint:toast.sentsuccessfully'));
  if (code === TOO_OFTEN) Toast.info(TranslateFactory.getI18nTextByStr('appLogisticsHint:toast.sendtoooften'));
  if (code === DAILY_LIMIT) Toast.info(TranslateFactory.getI18nTextByStr('appLogisticsHint:toast.capreached'));
}
