import { client, get, post } from '@/network/operation';

export const DataDictionaryServiceProxy = client('Auth/DataDictionary', {
  getCarEnergy_Color_NoType: get().result(),
  getDataDictionaries: get('dicType').result(),
  updateDictStatus: post().body().result(),
  getEnums: get('version').result(),
});
