import { sessionsOf } from '../backend/accounts';
import type { Start } from './app';

/** What the phone keeps once the privacy agreement has been accepted. */
export const consent = { before_version_name_logistics_freight: '1.0.0' };

/** A phone on which this account has stayed logged in. */
export const loggedIn = (phone: string): Start & Required<Pick<Start, 'prepare'>> => ({
  stored: { ...consent, 'Admin-Token': `token of ${phone}`, phone },
  prepare: ({ documents, accountId }) =>
    sessionsOf(documents).put({ id: `token of ${phone}`, accountId: accountId(phone) ?? '' }),
});
