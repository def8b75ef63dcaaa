import type { Chip } from '@/components/Chips';

/** A tab of a list's head, with up to two rows of chips that narrow it. */
export interface HeadTab<Key, Value> {
  readonly key: Key;
  readonly label: string;
  readonly filter?: readonly Chip<Value>[];
  readonly filter2?: readonly Chip<Value>[];
}

/** The chosen tab, and of each of its rows the chosen chip. */
export interface TabChoice<Key, Value> {
  readonly tab: Key;
  readonly filter?: Value;
  readonly filter2?: Value;
}

/** Both looks' heads hold nothing themselves. They report every choice, also one that is made again. */
export interface TabHeadProps<Key, Value> {
  tabs: readonly HeadTab<Key, Value>[];
  choice: TabChoice<Key, Value>;
  onChage: (choice: TabChoice<Key, Value>) => void;
}

/** A tab begins with its first chips. */
export const firstChoice = <Key, Value>({ key, filter, filter2 }: HeadTab<Key, Value>): TabChoice<Key, Value> => ({
  tab: key,
  filter: filter?.[0]?.value,
  filter2: filter2?.[0]?.value,
});
