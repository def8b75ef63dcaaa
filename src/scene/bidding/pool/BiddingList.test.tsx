import { screen, waitFor, within } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { confirmBid, openOrderBidding, openPlanBidding, placeBid, refuseBid } from 'backend/model/freight/bids';
import { partyOf } from 'backend/model/freight/parties';
import { both, carrier, draft, shipper } from 'backend/seed/freightSteps';
import { Image } from 'react-native';
import { showScene, tap, told } from '@/components/scenes.testing';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { BillReview } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { BiddingList } from './BiddingList';

const platform = connectPlatform();
const bidder = partyOf(platform.documents, carrier).name;
const button = (name: string) => screen.queryByRole('button', { name });

function bidding(ownerId: string) {
  const { id } = draft(platform, ownerId, 'bidding', 50);
  openPlanBidding(platform, ownerId, id, { planQty: 50, price: 100 });
  return id;
}

async function showPlan(id: string) {
  showScene(<BiddingList data={await BillReview.getSourceOrderService().getDetail(id)} />);
}

beforeAll(async () => {
  await logInAs('13800000003');
  await waitFor(() => expect(GetUserAppLimitStore.SourceOrderLimitBiddingClose).toBe(true));
});

test.each([false, true])('a pool without bids can only be closed (answer lost: %s)', async (isLost) => {
  await showPlan(bidding(both));
  await tap('确定承运商');
  expect(told()).toBe('该计划无承运商参与竞标');
  if (isLost) platform.faults.set({ on: 'CloseBidding', times: 1, answer: 'no connection', carriedOut: true });
  await tap('关闭竞标');
  await tap('确定');
  await waitFor(() => expect(button('关闭竞标')).toBeNull());
});

test('a failed confirmation keeps its reason and the tick; a refusal says so, and is final', async () => {
  const id = bidding(both);
  placeBid(platform, carrier, id, { qty: 20, price: 95, contactPhone: '13700000099' });
  await showPlan(id);
  await screen.findByText(bidder);
  await tap('确定承运商');
  expect(told()).toBe('请选择承运商');

  const body = JSON.stringify({ success: false, error: { message: '承运商已停用' } });
  platform.faults.set({ on: 'ShipperWinningCarrier', times: 1, answer: { status: 500, body } });
  await tap(bidder, 'radio');
  await tap('确定承运商');
  await tap('确定');
  await waitFor(() => expect(told()).toBe('承运商已停用'));

  await tap('拒绝承运商');
  await screen.findByText('已拒绝');
  expect(told()).toBe('已拒绝该承运商');
  expect(screen.getByText('13700000099')).toBeOnTheScreen();
  await tap(bidder, 'radio');
  await tap('确定承运商');
  expect(told()).toBe('该状态无法进行承运竞标');
});

test('the carrier that was asked about is confirmed, also when the bids load anew behind the question', async () => {
  const id = bidding(both);
  const bid = placeBid(platform, carrier, id, { qty: 20, price: 95 });
  await showPlan(id);
  await tap(bidder, 'radio');
  const letGo = platform.faults.holdUp('GetCarrierBiddingList');
  await tap('按价格');
  await tap('确定承运商');
  letGo();
  await waitFor(() => expect(screen.getByLabelText(bidder, { includeHiddenElements: true })).not.toBeChecked());
  await tap('确定');
  await waitFor(() => expect(platform.bodiesOf('ShipperWinningCarrier').at(-1)).toEqual({ id: bid.id }));
});

test.each([
  [20, 99],
  [19, 95],
])('a bid that was changed to %d t at %d yuan since it was listed is asked about anew', async (qty, price) => {
  const id = bidding(both);
  placeBid(platform, carrier, id, { qty: 20, price: 95 });
  await showPlan(id);
  await tap(bidder, 'radio');
  const bid = placeBid(platform, carrier, id, { qty, price });
  const decided = platform.bodiesOf('ShipperWinningCarrier').length;
  await tap('确定承运商');
  await tap('确定');
  await waitFor(() => expect(told()).toBe('该承运商的报价已变化，请重新确认'));
  expect(platform.bodiesOf('ShipperWinningCarrier')).toHaveLength(decided);
  await screen.findByText(/^(99|19)/);
  await tap(bidder, 'radio');
  await tap('确定承运商');
  await screen.findByText(new RegExp(`最新竞标${price}元`));
  await tap('确定');
  await waitFor(() => expect(platform.bodiesOf('ShipperWinningCarrier').at(-1)).toEqual({ id: bid.id }));
});

test('when the bidding is over, only the winner has the sign of success', async () => {
  const id = bidding(both);
  refuseBid(platform, both, placeBid(platform, carrier, id, { qty: 50, price: 96 }).id);
  confirmBid(platform, both, placeBid(platform, carrier, id, { qty: 50, price: 95 }).id);
  await showPlan(id);
  await screen.findByText('已中标');
  const signs = screen.getAllByRole('radio').map((head) => within(head).UNSAFE_queryAllByType(Image).length);
  expect(signs).toEqual([1, 0]);
});

test("an order's pool goes by its own bidding, not by the one that the order was won in", async () => {
  const won = placeBid(platform, both, bidding(shipper), { qty: 50, price: 95 });
  const { id } = confirmBid(platform, shipper, won.id).order;
  openOrderBidding(platform, both, id, { planQty: 20, price: 90 });
  const bid = placeBid(platform, carrier, id, { qty: 20, price: 88 });
  const data = await BillReview.getCarrierOrderService().getDetail(id);
  platform.faults.answerNext('GetBiddingDetail', { runStatus: data.runStatus });
  expect(data.runStatus).toBe('biddingEnd');

  showScene(<BiddingList id={id} data={data} />);
  await tap(bidder, 'radio');
  expect(button('关闭竞标')).toBeNull();
  await tap('确定承运商');
  await tap('确定');
  await screen.findByText('已中标');
  expect(platform.bodiesOf('SifangShipperWinningCarrier')).toEqual([{ id: bid.id }]);
});
