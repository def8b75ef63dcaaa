import type { RowDescriptor } from './RowDescriptor';
import { compareOperate, isPassShowRules, type ShowRule } from './showRules';

it.each<[string, unknown, unknown, boolean]>([
  ['eq', '1', 1, false],
  ['neq', '1', 1, true],
  ['gt', '10', '9', false],
  ['gt', '10', 9, true],
  ['lte', 'x', 9, false],
  ['lt', undefined, 9, false],
  ['in', 2, [1, 2], true],
  ['in', 'b', 'abc', true],
  ['in', 1, undefined, false],
  ['nin', 1, undefined, true],
  ['includes', 'abc', 'b', true],
  ['nEm', 0, '', false],
  ['neEm', '', '', true],
  ['toString', 1, 1, false],
])('%s: %j and %j', (operate, source, value, result) => {
  expect(compareOperate(operate, source, value)).toBe(result);
});

const fails = { source: false, operate: 'nEm', value: '' };
const holds = { source: true, operate: 'nEm', value: '' };
const rule = (operator: string | undefined, ...conditions: ShowRule['conditions']): Partial<RowDescriptor> => ({
  compIsVisible: { operator, conditions },
});

it.each<[Partial<RowDescriptor>, boolean]>([
  [{}, true],
  [{ hideRow: true }, false],
  [{ hideRow: undefined }, true],
  [{ hideRow: false, ...rule(undefined, fails) }, true],
  [rule(undefined, holds, fails), false],
  [rule('any', holds, fails), true],
  [rule(undefined), true],
  [rule('any'), false],
])('%j is shown: %s', (row, isShown) => {
  expect(isPassShowRules({ rowType: 'input', ...row })).toBe(isShown);
});
