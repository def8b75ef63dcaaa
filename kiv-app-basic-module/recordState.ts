import { createContext, use, useId, useState, useSyncExternalStore } from 'react';

/** What the controls of a row hold for its record. The list keeps it, since the row goes on to draw other records. */
export class RecordMemory {
  private readonly values = new Map<string, unknown>();

  constructor(readonly key = '') {}

  get<Value>(name: string, create: () => Value): Value {
    if (!this.values.has(name)) this.values.set(name, create());
    return this.values.get(name) as Value;
  }
}

export const RecordContext = createContext<RecordMemory | undefined>(undefined);

/**
 * An object made once for each record that this component draws; outside a list, once. With a name, which tells it
 * from the others of its row, the record finds it again in whichever row it comes back.
 */
export function useRecordValue<Value>(create: () => Value, name?: string): Value {
  const record = use(RecordContext);
  const id = useId();
  const [own] = useState(() => new RecordMemory());
  return record ? record.get(name ?? id, create) : own.get(id, create);
}

class State<Value> {
  private readonly listeners = new Set<() => void>();

  constructor(private value: Value) {}

  get = () => this.value;

  set = (next: Value | ((value: Value) => Value)) => {
    this.value = next instanceof Function ? next(this.value) : next;
    this.listeners.forEach((listener) => listener());
  };

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };
}

/** `useState` for what may stand in a list row. A setter that is called late still changes its own record's state. */
export function useRecordState<Value>(initial: Value, name?: string) {
  const state = useRecordValue(() => new State(initial), name);
  return [useSyncExternalStore(state.subscribe, state.get), state.set] as const;
}

/** The `key` for a piece of a row that has to be made anew for each record. */
export const useRecordKey = (): string | undefined => use(RecordContext)?.key;
