/*
 * Checks the seed through `createPlatform`: the balances on chosen days, the separation of
 * platforms that share the seeded documents, and when kept documents survive or are replaced. The
 * clock is passed in, so the results don't depend on the day of the run.
 */
import { createDocuments } from '../documents';
import { accountsOf } from '../model/accounts';
import { entriesIn, sumOf, walletOf } from '../model/purses';
import { createPlatform } from '../platform';
import { demoAccounts } from './accounts';

// The first day of a year, an ordinary noon, and the last second of a leap day, all in China's
// time.
test.each(['2027-01-01T00:00:00', '2027-03-05T12:00:00', '2028-02-29T23:59:59'])(
  'on %s every certified enterprise has 50,000, and nothing has moved in the month',
  (time) => {
    const { documents } = createPlatform({ now: () => Date.parse(`${time}+08:00`) });
    for (const { enterprise } of demoAccounts) {
      const wallet = walletOf(documents, enterprise?.id ?? '');
      expect(wallet !== undefined).toBe((enterprise?.shipper ?? enterprise?.carrier)?.auditState === 'audited');
      if (!wallet) continue;
      const entries = entriesIn(documents, wallet);
      expect(sumOf(entries)).toBe(50_000);
      // Times are compared as text: "2026-12-31" sorts before "2027-01" and any time in January
      // after it.
      expect(entries.filter((entry) => entry.time >= time.slice(0, 7))).toEqual([]);
    }
  },
);

test('platforms share the seed, but not their changes', () => {
  const [one, other] = [createPlatform(), createPlatform()].map(({ documents }) => accountsOf(documents));
  const [account] = one!.list();
  one!.remove(account!.id);
  expect(other!.get(account!.id)).toBe(account);
});

test('what was kept stays on a later day, and starts afresh after another edition of the seed', () => {
  const documents = createDocuments();
  const accounts = accountsOf(documents);
  const editions = documents.collection('editions');
  createPlatform({ documents, now: () => Date.parse('2027-01-01') });
  accounts.remove('account-13800000001');
  createPlatform({ documents, now: () => Date.parse('2027-03-05') });
  expect(accounts.get('account-13800000001')).toBeUndefined();

  // Without its edition mark the collection looks as if grown from another seed, so the next
  // platform replaces everything and the removed account is back.
  editions.list().forEach(({ id }) => editions.remove(id));
  createPlatform({ documents, now: () => Date.parse('2027-03-05') });
  expect(accounts.list()).toHaveLength(demoAccounts.length);
});
