import { client, post } from '@/network/operation';

export const BillReviewServiceProxy = client('Bill/BillReview', {
  reviewCarrierOrder: post().body().result(),
  acceptCarrierOrder: post().body().result(),
  disallowCarrierOrder: post().body().result(),
  acceptConsignment: post().body().result(),
  disallowConsignment: post().body().result(),
  cancelConsignment: post().body().result(),
});
