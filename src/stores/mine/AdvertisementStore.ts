import { observableRef } from 'mobx';
import { AdvertisementNodeTypeEnum, AdvertisementPortTypeEnum } from '@/config/enums/messages';
import { take } from '@/network/take';
import type { Advertisement } from '@/services/auth/advertisement';
import { AuthApi } from '@/services/facades';

/** What the operator advertises: once at the start, and on the mine tab. */
class Advertising {
  @observableRef accessor bannerList: readonly Advertisement[] = [];

  /** Keeps the banners, and hands on the pictures of the start page. A failure tells nobody: the start goes on by its clock. */
  getAdvertisement(callback: (images: readonly Advertisement[]) => void) {
    const request = AuthApi.getAdvertisementService().getAdverMentInfoByType(AdvertisementPortTypeEnum.Enterprise);
    return take(request, (nodes) => {
      const entriesOf = (placement: AdvertisementNodeTypeEnum) =>
        nodes?.findLast((node) => node.advertisementNode === placement)?.imgList ?? [];
      this.bannerList = entriesOf(AdvertisementNodeTypeEnum.MyPage);
      callback(entriesOf(AdvertisementNodeTypeEnum.StartPage));
    });
  }
}

export const AdvertisementStore = new Advertising();
