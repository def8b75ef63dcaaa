import type { RowDescriptor } from './RowDescriptor';

export interface ShowCondition {
  source: unknown;
  operate: string;
  value: unknown;
}

/** Shows a row when all conditions hold, or with "any" when one does. */
export interface ShowRule {
  operator?: string;
  conditions: readonly ShowCondition[];
}

const contains = (container: unknown, part: unknown): boolean => {
  if (typeof container === 'string') return container.includes(String(part));
  return Array.isArray(container) && container.includes(part);
};

const operators: Readonly<Record<string, (source: unknown, value: unknown) => boolean>> = {
  eq: (source, value) => source === value,
  neq: (source, value) => source !== value,
  gt: (source, value) => (source as number) > (value as number),
  lt: (source, value) => (source as number) < (value as number),
  gte: (source, value) => (source as number) >= (value as number),
  lte: (source, value) => (source as number) <= (value as number),
  in: (source, value) => contains(value, source),
  nin: (source, value) => !contains(value, source),
  nEm: (source) => Boolean(source),
  neEm: (source) => !source,
  includes: contains,
};

export const compareOperate = (operate: string, source: unknown, value: unknown): boolean =>
  Object.hasOwn(operators, operate) && operators[operate]!(source, value);

export const dealConditions = (conditions: readonly ShowCondition[]): boolean[] =>
  conditions.map(({ operate, source, value }) => compareOperate(operate, source, value));

export const areAllConditionsMet = (results: readonly boolean[]): boolean => results.every(Boolean);
export const isAnyConditionMet = (results: readonly boolean[]): boolean => results.some(Boolean);

/** Whether the row is shown, as far as its owner decides. */
export function isPassShowRules(row: Readonly<RowDescriptor>): boolean {
  if ('hideRow' in row) return !row.hideRow;
  const { compIsVisible } = row;
  if (!compIsVisible) return true;
  const results = dealConditions(compIsVisible.conditions);
  return compIsVisible.operator === 'any' ? isAnyConditionMet(results) : areAllConditionsMet(results);
}
