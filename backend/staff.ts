/*
 * Gathers the cases that wait at the desks of the model and decides them in the staff's place.
 * `casesOf` pairs every waiting case with its desk; `waitingForStaff` lists these pairs, and
 * `playStaff` picks some of them and calls the desk's `yes` or `no`.
 */
import { refuse } from './answers';
import type { Decision, Desk } from './model/desk';
import { complaintDesk } from './model/freight/evaluations';
import { delegationDesks } from './model/freight/delegation';
import { feedbackDesk } from './model/feedback';
import { invoiceAuditDesk, invoiceDesk } from './model/fees/invoices';
import type { Platform } from './model/platform';
import { reviewDesks } from './model/review';
import { withdrawalDesk } from './model/withdrawals';

const desks: readonly Desk[] = [
  ...reviewDesks,
  withdrawalDesk,
  feedbackDesk,
  ...delegationDesks,
  complaintDesk,
  invoiceAuditDesk,
  invoiceDesk,
];

/** Yes, unless `refuse` gives a reason. Without an id it holds for all that waits, or for all of one `kind`. */
export interface StaffOrder extends Decision {
  readonly id?: string;
  readonly kind?: string;
  readonly refuse?: string;
}

const casesOf = (platform: Platform) =>
  desks.flatMap((desk) => desk.waiting(platform).map((waiting) => ({ desk, ...waiting })));

export const waitingForStaff = (platform: Platform) =>
  casesOf(platform).map(({ desk: { kind }, id, label }) => ({ kind, id, label }));

/** Plays the platform's staff and the bank. */
export const playStaff = (platform: Platform, { id, kind, refuse: reason, ...decision }: StaffOrder = {}) =>
  platform.documents.transaction(() => {
    // A `kind` narrows first, then an `id` picks one case. With neither, desks marked `oneByOne`
    // are passed over; naming their kind includes them. The list is complete before the first
    // decision, so cases that a decision brings about wait for the next call.
    const meant = casesOf(platform).filter(({ desk, ...waiting }) =>
      kind && desk.kind !== kind ? false : id ? waiting.id === id : Boolean(kind) || !desk.oneByOne,
    );
    if (id && meant.length === 0) refuse(`Nothing waits under the id ${id}`);
    for (const { desk, ...waiting } of meant) {
      // An empty reason still refuses, since only `undefined` means yes. A desk without `no` stops
      // the whole call.
      if (reason === undefined) desk.yes(platform, waiting.id, decision);
      else (desk.no ?? refuse(`No ${desk.kind} can be refused`))(platform, waiting.id, reason);
    }
  });
