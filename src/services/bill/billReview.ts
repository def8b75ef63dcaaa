import { client, post } from '@/network/operation';

export const BillReviewServiceProxy = client('Bill/BillReview', {
  reviewCarrierOrder: post().body().result(),
  acceptCarrierOrder: post().body<{ billId: string }>().result<boolean>(),
  disallowCarrierOrder: post().body<{ refusedCause: string; billId: string }>().result<boolean>(),
  acceptConsignment: post().body().result(),
  disallowConsignment: post().body().result(),
  cancelConsignment: post().body().result(),
});
