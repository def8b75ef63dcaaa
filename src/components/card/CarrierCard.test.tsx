/*
 * Draws the card from one full order with a few fields changed, then checks which texts appear and
 * whether a touch reaches the handler.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CarrierCard, type CarrierCardItem } from './CarrierCard';

/**
 * 25 hours ahead of the run, so the deadline hasn't passed, whenever the tests are run.
 */
const tomorrow = new Date(Date.now() + 25 * 60 * 60 * 1000).toISOString();
const order: CarrierCardItem = {
  shipperName: '宝山钢铁',
  carrierName: '淞宝物流',
  goodsName: '煤炭',
  planQty: 32,
  unitName: '吨',
  adPrice: 86,
  runStatus_Text: '竞标中',
  biddingStatus_Text: '已报价',
  autoEndTime: tomorrow,
};

// Columns: what is tested, changed fields, whether the own bid is shown, texts that must appear,
// texts that must not.
it.each<[string, CarrierCardItem, boolean, string[], string[]]>([
  ['an order', {}, false, ['宝山钢铁', '淞宝物流', '32吨', '竞标中'], ['截止', '米', '已报价']],
  ['how the own bid stands', {}, true, ['已报价'], ['竞标中']],
  ['how it went', { biddingStatus: 'winning' }, true, [], ['已报价', '竞标中']],
  ['an order that came from a carrier', { fromBillType: 'carrierOrder' }, false, ['淞宝物流'], ['宝山钢铁']],
  ['a deadline while it is shared', { publicMode: 'share' }, false, ['截止'], []],
  [
    'goods that are counted by vehicle',
    { publishUnitType: 'cube', publishUnitType_Text: '车' },
    false,
    ['32车'],
    ['吨'],
  ],
  ['no price that is agreed by telephone', { scrambleClass: 'telReserve' }, false, ['煤炭'], ['¥']],
])('shows %s', (_, fields, showBiddingStatus, shown, hidden) => {
  render(<CarrierCard item={{ ...order, ...fields }} showBiddingStatus={showBiddingStatus} />);
  // Parts of a text match too, so 吨 in the hidden list also rules out 32吨. A text drawn twice
  // fails as well.
  for (const text of shown) expect(screen.getAllByText(text, { exact: false })).toHaveLength(1);
  for (const text of hidden) expect(screen.queryAllByText(text, { exact: false })).toHaveLength(0);
});

it.each([
  [false, 1],
  [true, 0],
])('opens on a touch, unless touches are turned off: %s', (hideClick, times) => {
  const open = jest.fn();
  render(<CarrierCard item={order} hideClick={hideClick} onClickHandler={open} />);
  // The touch lands on a label inside the card and has to reach the card's own handler.
  fireEvent.press(screen.getByText('煤炭'));
  expect(open).toHaveBeenCalledTimes(times);
});
