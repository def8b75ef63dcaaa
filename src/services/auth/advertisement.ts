import { client, get } from '@/network/operation';

export const AdvertisementServiceServiceProxy = client('Auth/AdvertisementService', {
  getAdverMentInfoByType: get('type!').result(),
});
