import type { ContactEntry } from './contacts';

const person = (familyName: string, givenName: string, ...numbers: string[]): ContactEntry => ({
  familyName,
  givenName,
  phoneNumbers: numbers.map((number) => ({ number })),
});

export const mayReadContacts = () => Promise.resolve(true);

/** A browser has no address book. For those who build the app, these people stand in one. */
export const readContacts = (): Promise<readonly ContactEntry[]> =>
  Promise.resolve(
    __DEV__ || process.env.EXPO_PUBLIC_WORKSHOP === 'true'
      ? [
          person('张', '伟', '138 0000 0001'),
          person('王', '芳', '139-0000-0002', '021-55550102'),
          person('李', '师傅', '+86 137 0000 0003'),
          person('陈', '秀英'),
          person('', '宝山仓库', '021 5555 0105'),
        ]
      : [],
  );
