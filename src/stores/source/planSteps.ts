import { ScrambleClassEnum } from '@/config/enums/grabbing';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { text } from '@/i18n/TranslateFactory';
import { isSure } from '@/network/take';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { SourceOrder } from '@/services/bill/sourceOrder';
import { SourceOrderDetailStore } from './SourceOrderDetailStore';

// What can be done with a plan from its own card and from an order's.

/** An enterprise that has changed its operating agency can't go on with its earlier plans. */
export function checkJsSameAgency({ isSameAgency }: Pick<SourceOrder, 'isSameAgency'>): boolean {
  if (isSameAgency === false) Toast.plain(text('appLogisticsHint:toast.enterprisehasswitched'));
  return isSameAgency !== false;
}

/** Whether the operator keeps the drivers' prices from the publisher as long as the offer is open. */
export const hasSecretPrices = ({ scrambleClass }: Pick<SourceOrder, 'scrambleClass'>): boolean =>
  scrambleClass === ScrambleClassEnum.BiddingPrice &&
  (BusinessSettingStore.storeObj.isOpenScramblePrivacy || !isSure('settings'));

/** Opens the plan's form: to change a draft, or to begin another plan like this one. */
export async function newOrder(
  { id }: { id: string },
  status: 'new' | 'update',
  callBack: () => void,
  isCreateOrder = true,
): Promise<void> {
  const isStillThere = Actions.noteWish();
  const source = await SourceOrderDetailStore.getTemplate(id);
  if (source && isStillThere()) Actions.open('Create', { source, status, callBack, isCreateOrder });
}
