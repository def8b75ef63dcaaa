import { parseAddresses, type AddressStore } from './savedAddresses.shared';

const KEY = 'server-addresses';

export const savedAddresses: AddressStore = {
  read: () => parseAddresses(globalThis.localStorage?.getItem(KEY)),
  write(addresses) {
    if (addresses) localStorage.setItem(KEY, JSON.stringify(addresses));
    else localStorage.removeItem(KEY);
  },
};
