import { PromoterServiceProxy } from '@/services/auth/promoter';

import type { Platform } from '../platform';
import { serve, serveGuests } from '../routes';
import { settingsOf } from '../settings';

/** Code to whoever brings new accounts with it. */
const promoters: Readonly<Record<string, { name: string; telPhone: string }>> = {
  '2026': { name: '蜀道推广合作社', telPhone: '13900002026' },
  '8888': { name: '川渝货运联盟', telPhone: '13900008888' },
};

export const isPromoterCode = (code: string) => Object.hasOwn(promoters, code);

export const promoterCodes = ({ documents }: Platform) => [
  ...serveGuests(PromoterServiceProxy, {
    getPromoterSetting: () => settingsOf(documents).login.promoterCodes,
    validatePromoterCodeAndRetrunInfos: ({ query }) => (isPromoterCode(query.Code) ? [promoters[query.Code]!] : []),
  }),
  ...serve(PromoterServiceProxy, {
    getCodeByAcceptedAccountId: ({ account }) => account.promoterCode,
    /** Nobody who logs in here is a promoter. */
    validateCurrentUser: () => '',
  }),
];
