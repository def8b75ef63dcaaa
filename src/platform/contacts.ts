import { Contact, ContactField, requestPermissionsAsync } from 'expo-contacts';

export interface ContactEntry {
  readonly familyName: string;
  readonly givenName: string;
  /** As the phone writes them, with blanks and hyphens. */
  readonly phoneNumbers: readonly { readonly number: string }[];
}

/** Asks the user's leave, unless it has been given. */
export const mayReadContacts = async (): Promise<boolean> => (await requestPermissionsAsync()).granted;

/** Everybody in the phone's address book; nobody without the user's leave. */
export async function readContacts(): Promise<readonly ContactEntry[]> {
  if (!(await mayReadContacts())) return [];
  const fields = [
    ContactField.FAMILY_NAME,
    ContactField.MIDDLE_NAME,
    ContactField.GIVEN_NAME,
    ContactField.PHONES,
  ] as const;
  const contacts = await Contact.getAllDetails(fields);
  return contacts.map(({ familyName, middleName, givenName, phones }) => ({
    familyName: familyName ?? '',
    // Android keeps the second character of 王小明 as a middle name.
    givenName: (middleName ?? '') + (givenName ?? ''),
    phoneNumbers: phones.flatMap(({ number }) => (number ? [{ number }] : [])),
  }));
}
