import { forbid } from '../../answers';
import type { Document, Documents } from '../../documents';
import { certifiedEnterpriseOf, enterprisesOf } from '../accounts';
import type { Account, Enterprise } from '../accounts';

/** What has this code belongs to the platform: everybody may use it, nobody may change it. */
export const PLATFORM_ORG = 'O1';

/** An entry of an enterprise's books. */
export interface Owned extends Document {
  readonly orgCode: string;
}

/** A business enterprise publishes for a shipper. */
interface Agency extends Document {
  readonly agentId: string;
  readonly shipperId: string;
}

export const agenciesOf = (documents: Documents) => documents.collection<Agency>('agencies');

export const agentShippersOf = (documents: Documents, agentId: string): Enterprise[] =>
  agenciesOf(documents)
    .list((agency) => agency.agentId === agentId)
    .flatMap(({ shipperId }) => enterprisesOf(documents).get(shipperId) ?? []);

/** Whose books a call means: the caller's, or those of a shipper that it publishes for, named by code or by id. */
export const booksOf = (documents: Documents, account: Account, named = ''): string => {
  const own = certifiedEnterpriseOf(documents, account);
  const meant = [own, ...agentShippersOf(documents, own.id)].find(({ id, info }) =>
    ['', id, info.orgcode].includes(named),
  );
  return meant?.info.orgcode ?? forbid('您不能代该货主发布');
};

export const isIn = (books: string) => (entry: Owned) => entry.orgCode === books || entry.orgCode === PLATFORM_ORG;

/** The entry, for a caller that wants to change it or add to it. */
export const changeable = <Entry extends Owned>(documents: Documents, account: Account, entry: Entry): Entry => {
  if (entry.orgCode === PLATFORM_ORG) forbid('请联系平台管理员完善详细信息');
  booksOf(documents, account, entry.orgCode);
  return entry;
};
