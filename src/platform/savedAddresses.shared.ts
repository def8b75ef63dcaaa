/** Server addresses entered by hand. */
export interface Addresses {
  appApi: string;
  webApi: string;
  auto_update_url?: string;
}

export interface AddressStore {
  /** Read once, while the app loads; nothing when the build's own addresses are in force. */
  read(): Addresses | undefined;
  write(addresses: Addresses | undefined): void;
}

export function parseAddresses(text: string | null | undefined): Addresses | undefined {
  try {
    const value = JSON.parse(text ?? 'null') as Addresses | null;
    return value?.appApi && value.webApi ? value : undefined;
  } catch {
    return undefined;
  }
}
