import { screen, waitFor } from '@testing-library/react-native';
import { confirmBid, openOrderBidding, openPlanBidding, placeBid } from 'backend/model/freight/bids';
import { partyOf } from 'backend/model/freight/parties';
import { both, carrier, draft, shipper } from 'backend/seed/freightSteps';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { BillReview } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { market, press, show, told } from '../scenes.testing';
import { BiddingList } from './BiddingList';

const { platform, bodiesOf } = market();
const bidder = partyOf(platform.documents, carrier).name;
const button = (name: string) => screen.queryByRole('button', { name });

function bidding(ownerId: string) {
  const { id } = draft(platform, ownerId, 'bidding', 50);
  openPlanBidding(platform, ownerId, id, { planQty: 50, price: 100 });
  return id;
}

async function showPlan(id: string) {
  show(<BiddingList data={await BillReview.getSourceOrderService().getDetail(id)} />);
}

beforeAll(async () => {
  await logInAs('13800000003');
  await waitFor(() => expect(GetUserAppLimitStore.SourceOrderLimitBiddingClose).toBe(true));
});

test('a pool without bids has nothing to confirm, and can be closed', async () => {
  await showPlan(bidding(both));
  await press('确定承运商');
  expect(told()).toBe('该计划无承运商参与竞标');
  await press('关闭竞标');
  await press('确定');
  await waitFor(() => expect(button('关闭竞标')).toBeNull());
});

test('a failed confirmation keeps its reason and the tick; a refusal says so, and is final', async () => {
  const id = bidding(both);
  placeBid(platform, carrier, id, { qty: 20, price: 95, contactPhone: '13700000099' });
  await showPlan(id);
  await screen.findByText(bidder);
  await press('确定承运商');
  expect(told()).toBe('请选择承运商');

  const body = JSON.stringify({ success: false, error: { message: '承运商已停用' } });
  platform.faults.set({ on: 'ShipperWinningCarrier', times: 1, answer: { status: 500, body } });
  await press(bidder, 'radio');
  await press('确定承运商');
  await press('确定');
  await waitFor(() => expect(told()).toBe('承运商已停用'));

  await press('拒绝承运商');
  await screen.findByText('已拒绝');
  expect(told()).toBe('已拒绝该承运商');
  expect(screen.getByText('13700000099')).toBeOnTheScreen();
  await press(bidder, 'radio');
  await press('确定承运商');
  expect(told()).toBe('该状态无法进行承运竞标');
});

test("an order's pool goes by its own bidding, not by the one that the order was won in", async () => {
  const won = placeBid(platform, both, bidding(shipper), { qty: 50, price: 95 });
  const { id } = confirmBid(platform, shipper, won.id).order;
  openOrderBidding(platform, both, id, { planQty: 20, price: 90 });
  const bid = placeBid(platform, carrier, id, { qty: 20, price: 88 });
  const data = await BillReview.getCarrierOrderService().getDetail(id);
  expect(data.runStatus).toBe('biddingEnd');

  show(<BiddingList id={id} data={data} />);
  await press(bidder, 'radio');
  expect(button('关闭竞标')).toBeNull();
  await press('确定承运商');
  await press('确定');
  await waitFor(() => expect(button('确定承运商')).toBeNull());
  expect(bodiesOf('SifangShipperWinningCarrier')).toEqual([{ id: bid.id }]);
});
