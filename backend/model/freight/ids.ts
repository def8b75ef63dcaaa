import { refuse } from '../../answers';
import { chinaDateTime } from '../../clock';
import type { Collection, Document } from '../../documents';
import type { Platform } from '../platform';

/** For each kind of document, what users call it and how its numbers begin. */
const kinds = {
  plan: { name: '计划', prefix: 'JH' },
  order: { name: '订单', prefix: 'DD' },
  bidding: { name: '竞标', prefix: 'ZB' },
  bid: { name: '报价', prefix: 'BJ' },
  offer: { name: '抢单货源', prefix: 'HY' },
  grab: { name: '抢单', prefix: 'QD' },
  waybill: { name: '运单', prefix: 'YD' },
  exception: { name: '异常', prefix: 'YC' },
  evaluation: { name: '评价', prefix: 'PJ' },
  fee: { name: '结算单', prefix: 'JS' },
  payment: { name: '支付记录', prefix: 'ZF' },
  invoice: { name: '开票申请', prefix: 'KP' },
};

export type Kind = keyof typeof kinds;

export interface Numbered extends Document {
  /** The number that users see: "YD202612260007". */
  readonly billCode: string;
  /** "2026-12-26 08:00:00" */
  readonly createdAt: string;
}

/** Id, number and time of a new document. The id carries its kind: "plan-7". */
export const numbered = ({ documents, now }: Pick<Platform, 'documents' | 'now'>, kind: Kind): Numbered => {
  const counters = documents.collection<Document & { readonly last: number }>('counters');
  const { last } = counters.put({ id: kind, last: (counters.get(kind)?.last ?? 0) + 1 });
  const createdAt = chinaDateTime(now());
  const day = createdAt.slice(0, 10).replaceAll('-', '');
  return { id: `${kind}-${last}`, billCode: kinds[kind].prefix + day + String(last).padStart(4, '0'), createdAt };
};

export const isKind = (kind: Kind, id: unknown): id is string => typeof id === 'string' && id.startsWith(`${kind}-`);

/** For an operation that shares its rules with that of another kind of document. */
export const idOf = (kind: Kind, id: unknown) => (isKind(kind, id) ? id : refuse(`${kinds[kind].name}不存在`));

/** The document with this id. One that is missing, or of another kind, is refused. */
export const found = <Doc extends Document>(collection: Collection<Doc>, kind: Kind, id: unknown): Doc =>
  collection.get(idOf(kind, id)) ?? refuse(`${kinds[kind].name}不存在`);
