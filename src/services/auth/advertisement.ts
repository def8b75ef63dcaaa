import type { AdvertisementNodeTypeEnum } from '@/config/enums/messages';
import { client, get } from '@/network/operation';

export interface Advertisement {
  /** File id of the picture. */
  imgId: string;
  /** The link that a tap follows. */
  imgPaht?: string;
}

export interface AdvertisementNode {
  advertisementNode?: AdvertisementNodeTypeEnum;
  imgList?: Advertisement[];
}

export const AdvertisementServiceServiceProxy = client('Auth/AdvertisementService', {
  getAdverMentInfoByType: get('type!').result<AdvertisementNode[]>(),
});
