import { isRecord } from '@/platform/isRecord';

/** What an entry of a picker is called: a text stands for itself, a record for its `name` or `label`. */
export const entryTextOf = (entry: unknown): string =>
  String(isRecord(entry) ? entry.name || entry.label || '' : entry);
