import { parseAddresses, type AddressStore } from './savedAddresses.shared';

const KEY = 'server-addresses';

export const savedAddresses: AddressStore = {
  read() {
    try {
      return parseAddresses(localStorage.getItem(KEY));
    } catch {
      return undefined;
    }
  },
  write(addresses) {
    if (addresses) localStorage.setItem(KEY, JSON.stringify(addresses));
    else localStorage.removeItem(KEY);
  },
};
