import { client, get, post, put } from '@/network/operation';

export const SourceOrderBiddingServiceProxy = client('Bill/SourceOrderBidding', {
  carrierBiddingPrice: post().body().result(),
  updateCarrierBiddingPrice: put().body().result(),
  closeBidding: post('sourceOrderId').result(),
  getCarrierBiddingList: get('Condition.SourceOrderId', 'Condition.OrderType', 'SkipCount', 'MaxResultCount').result(),
  getViewBiddingOrderList: get('Condition.TimeStart!', 'Condition.TimeEnd!', 'SkipCount', 'MaxResultCount').result(),
  getWaitBiddingOrderList: get('Condition.TimeStart!', 'Condition.TimeEnd!', 'SkipCount', 'MaxResultCount').result(),
  reOpenBidding: post().body().result(),
  shipperWinningCarrier: post().body().result(),
  sourceOrderPublishBidding: post().body().result(),
  getCarrierBiddingNoticeList: get(
    'Condition.SourceOrderId!',
    'Condition.OrderType',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getBiddingAnnouncementList: get('Condition.RecentDays', 'SkipCount', 'MaxResultCount').result(),
});
