import { findingOf } from './findingOf';

test.each([
  ['nothing has been paid', 0, false],
  ["a colleague's smaller payment is not one's own", 500, false],
  ['one’s own, less its small change', 1000, true],
  ['one’s own, with its service fee', 1060.5, true],
  ['more than one’s own is no plain success', 1500, 'appLogisticsHint:toast.paidwithothers'],
])('%s', (_, growth, finding) => expect(findingOf(growth, 1000, 1060.5)).toBe(finding));
