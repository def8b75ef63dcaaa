import type { Document, Documents } from '../documents';

/** A driver's place in the team of a captain. */
interface Membership extends Document {
  readonly driverId: string;
  readonly teamId: string;
  readonly captain: { readonly name: string; readonly phone: string };
}

export const membershipsOf = (documents: Documents) => documents.collection<Membership>('teamMemberships');

export const teamsOf = (documents: Documents, driverId: string | undefined) =>
  membershipsOf(documents).list((membership) => membership.driverId === driverId);
