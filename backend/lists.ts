import { page } from './answers';
import { isWithin } from './clock';

interface Dated {
  readonly createdAt: string;
}

/** Whether a filter lets a value through. Empty and "none" let all through; `groups` names filters that mean several. */
export const passes = (filter: string, value: unknown, groups: Readonly<Record<string, readonly unknown[]>> = {}) =>
  filter === '' || filter === 'none' || (groups[filter] ?? [filter]).includes(value);

/** Whether a text has what was typed into a search box, in whichever case. */
export const hasText = (text: string | undefined, typed = '') =>
  (text ?? '').toLowerCase().includes(typed.trim().toLowerCase());

/** What a search box looks through: numbers, names, places and plates. */
const searched = /(Code|Name|Address|MobileNo)$|^(carNo|trailerNo|plateNumber)/;

/** Whether a row has what was searched for, in the field named or in any that a search box looks through. */
export const mentions = (row: object, key: string, field = '') => {
  const entries = Object.entries(row);
  const named = entries.filter(([name]) => name.toLowerCase() === field.toLowerCase());
  const fields = named.length > 0 ? named : entries.filter(([name]) => searched.test(name));
  return key.trim() === '' || fields.some(([, value]) => typeof value === 'string' && hasText(value, key));
};

/** The later of two that were made in the same second comes first too. */
export const newestFirst = <Doc extends Dated>(documents: readonly Doc[]) =>
  [...documents].reverse().sort((a, b) => b.createdAt.localeCompare(a.createdAt));

type ListQuery = Parameters<typeof page>[1] & Readonly<Partial<Record<string, string>>>;

/** Keeps the documents made in the range that a list or a counter asks for, under whichever keys it does. */
export const inRange = <Doc extends Dated>(
  documents: readonly Doc[],
  query: Readonly<Partial<Record<string, string>>>,
) => {
  const end = (side: 'Start' | 'End') =>
    [`Time${side}`, `Condition.Time${side}`, `Condition.BillDate${side}`, `Condition.OrderDate${side}`]
      .map((key) => query[key])
      .find(Boolean) ?? '';
  const [from, to] = [end('Start'), end('End')];
  return documents.filter(({ createdAt }) => isWithin(createdAt, from, to));
};

/** The answer of a list: the documents of the range asked for as rows, by rank and then newest first, searched and paged. */
export const listOf = <Doc extends Dated, Row extends object>(
  documents: readonly Doc[],
  query: ListQuery,
  rowOf: (document: Doc) => Row,
  rank: (document: Doc) => number = () => 0,
) => {
  const key = query['Condition.QueryKey'] || query['Condition.QueryContent'] || query['Condition.QueryVal1'] || '';
  const rows = newestFirst(inRange(documents, query))
    .sort((a, b) => rank(a) - rank(b))
    .map((document) => rowOf(document));
  return page(
    rows.filter((row) => mentions(row, key, query['Condition.FieldName'])),
    query,
  );
};
