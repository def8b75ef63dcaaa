/*
 * Answers questions about promoter codes. The setting and the check of a code are open to guests,
 * so they work before a login, while the code an account was registered with is read from the
 * login.
 */
import { PromoterServiceProxy } from '@/services/auth/promoter';

import type { Platform } from '../model/platform';
import { isPromoterCode, promoters } from '../model/promoters';
import { serve, serveGuests } from '../routes';
import { settingsOf } from '../model/settings';

export const promoterCodes = ({ documents }: Platform) => [
  ...serveGuests(PromoterServiceProxy, {
    getPromoterSetting: () => settingsOf(documents).login.promoterCodes,
    // The lookup relies on isPromoterCode having accepted the code, hence the !. An unknown code
    // gives an empty list, not an error.
    validatePromoterCodeAndRetrunInfos: ({ query }) => (isPromoterCode(query.Code) ? [promoters[query.Code]!] : []),
  }),
  ...serve(PromoterServiceProxy, {
    getCodeByAcceptedAccountId: ({ account }) => account.promoterCode,
    /** Nobody who logs in here is a promoter. */
    validateCurrentUser: () => '',
  }),
];
