/*
 * Feeds the store's advertisements to the swiper, five seconds each, at the template's height.
 * Entries without an imgId are dropped, because the swiper builds both key and picture address
 * from it; if none remain, no strip is drawn.
 */
import { observer } from 'mobx-react';
import { StylesUtil } from 'kiv-app-basic-module/StylesUtil';
import { Colors } from '@/platform/colors';
import { AdvertisementStore } from '@/stores/mine/AdvertisementStore';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';
import { BannerSwiper } from './BannerSwiper';

/** The strip of advertisements on the mine tab. */
export const Banner = observer(() => (
  <BannerSwiper
    imageArray={AdvertisementStore.bannerList.filter(({ imgId }) => imgId)}
    seconds={5}
    style={[styles.strip, { height: UITemplateFactory.getUITemplate().getBannerHeight() }]}
  />
));

const styles = StylesUtil.create({
  strip: { marginTop: 12, marginHorizontal: 16, borderRadius: 12, overflow: 'hidden', backgroundColor: Colors.page },
});
