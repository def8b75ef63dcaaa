import { text } from '@/i18n/TranslateFactory';
import { encrypted } from '@/network/encrypted';
import { take } from '@/network/take';
import { tellRefusal } from '@/network/tellRefusal';
import { buildSettings } from '@/platform/buildSettings';
import { Toast } from '@/platform/toast';
import type { Area, AreaNode } from '@/services/auth/area';
import { AuthApi } from '@/services/facades';
import type { KIVScope } from './enums/account';
import { GlobalData } from './settings/GlobalData';
import { Regular } from './rules/Regular';

/** What the server makes of a request for a code. */
const tellAnswer: Readonly<Record<number, () => unknown>> = {
  0: () => Toast.success(text('appLogisticsHint:toast.sentsuccessfully')),
  1: () => Toast.info(text('appLogisticsHint:toast.sendtoooften')),
  2: () => Toast.info(text('appLogisticsHint:toast.capreached')),
};

const named = (nodes: readonly AreaNode[]): Area[] =>
  nodes.flatMap(({ name, childrens, ...node }) =>
    name ? { ...node, name, childrens: childrens && named(childrens) } : [],
  );

/** Requests that screens of many subjects make. */
export const CommonRequest = {
  /** Has a code sent to the phone. Answers whether it is on its way; the user is told why not. */
  async sendVerifyCode(phone: string, scope: KIVScope): Promise<boolean> {
    if (!Regular.phone(phone)) return false;
    const loading = Toast.loading(text('appLogisticsHint:toast.sending'));
    try {
      const token = await encrypted([Date.now(), buildSettings.smsMarker, phone].join('&'));
      const answer = await AuthApi.getVerifyCodeService().sendVerifyCode(scope, phone, token);
      tellAnswer[answer?.code]?.();
      return answer?.code === 0;
    } catch (reason) {
      tellRefusal(reason);
      return false;
    } finally {
      loading.hide();
    }
  },

  /** Refreshes the tree of provinces, cities and districts. The one that is held stays until a new one has come. */
  download_city() {
    const leftOut = text('commons.com_25');
    return take(AuthApi.getAreaService().getTreeArea(), (provinces) => {
      if (provinces) GlobalData.setArea(named(provinces).filter(({ name }) => name !== leftOut));
    });
  },
};
