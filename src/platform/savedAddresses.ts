import { File, Paths } from 'expo-file-system';
import { parseAddresses, type AddressStore } from './savedAddresses.shared';

const file = () => new File(Paths.document, 'server-addresses.json');

export const savedAddresses: AddressStore = {
  read() {
    try {
      return file().exists ? parseAddresses(file().textSync()) : undefined;
    } catch {
      return undefined;
    }
  },
  write(addresses) {
    if (addresses) file().writeSync(JSON.stringify(addresses));
    else if (file().exists) file().delete();
  },
};
