import { client, get } from '@/network/operation';

export interface Advertisement {
  /** File id of the picture. */
  imgId: string;
  /** The link that a tap follows. */
  imgPaht?: string;
}

export interface AdvertisementNode {
  advertisementNode: string;
  imgList?: Advertisement[];
}

export const AdvertisementServiceServiceProxy = client('Auth/AdvertisementService', {
  getAdverMentInfoByType: get('type!').result<AdvertisementNode[]>(),
});
