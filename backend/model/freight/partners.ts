import type { Document, Documents } from '../../documents';

/** A carrier that an enterprise has added to those it chooses from. */
interface Partner extends Document {
  readonly ownerId: string;
  readonly carrierId: string;
}

const partnersOf = (documents: Documents) => documents.collection<Partner>('partners');

export const addPartner = (documents: Documents, ownerId: string, carrierId: string) =>
  partnersOf(documents).put({ id: `${ownerId} ${carrierId}`, ownerId, carrierId });

export const partnerIdsOf = (documents: Documents, enterpriseId: string) =>
  partnersOf(documents)
    .list(({ ownerId }) => ownerId === enterpriseId)
    .map(({ carrierId }) => carrierId);
