/*
 * Checks the wording of units, prices and a month's receipts through tables of rows. In the unit
 * table each function is called inside its row, so those calls run while the tables are built and
 * a throw there stops the whole file. The expected texts are Chinese, so they also depend on the
 * translations in force.
 */
import {
  paymentReminder,
  showFindUnitNameText,
  showFormatPrice,
  showProportionUnitText,
  showPublishUnitText,
  showUnitText,
} from './unitTexts';

/**
 * Published by "cube" but weighed in "ton", the pair for which showPublishUnitText leaves unitName
 * aside. Rows override single fields to leave that branch.
 */
const byVehicle = {
  publishUnitType: 'cube',
  publishUnitType_Text: '车',
  unitType: 'ton',
  unitName: '吨',
  scrambleCarQty: 30,
};

it.each([
  ['the record has a unit', showUnitText({ goodsUnit_txt: '袋' }, '吨'), '袋'],
  ['the record has none', showUnitText({ goodsUnit_txt: '' }, '吨'), '吨'],
  ['there is no record', showUnitText(undefined, '吨'), ''],
  ['a unit weighs something', showProportionUnitText('30', '袋'), '袋 (30吨)'],
  ['a unit weighs nothing', showProportionUnitText('0', '袋'), '袋'],
  ['tons go by the vehicle', showPublishUnitText(byVehicle), '车'],
  ['tons go by the vehicle, with its load', showPublishUnitText(byVehicle, true), '车(30吨)'],
  ['vehicles go by the vehicle', showPublishUnitText({ ...byVehicle, unitType: 'cube', unitName: '车' }, true), '车'],
  ['the unit is the goods’ own', showFindUnitNameText({ ...byVehicle, publishUnitType: 'other' }), '吨'],
  ['the unit is the server’s', showFindUnitNameText(byVehicle), '车'],
  ['cubic metres are on offer by the truck', showFindUnitNameText({ ...byVehicle, unitType: 'square' }), '车'],
  ['nothing is on offer', showFindUnitNameText({ unitName: '吨' }), '吨'],
])('unit when %s', (_, shown, expected) => expect(shown).toBe(expected));

// Number('') is 0, so "12." loses its dot just as "12.00" loses its zeros.
it.each([
  ['', ''],
  [null, ''],
  [0, '0'],
  ['12', '12'],
  ['12.', '12'],
  ['12.00', '12'],
  ['0.00', '0'],
  ['12.50', '12.50'],
  ['1.05', '1.05'],
])('price %p shows as "%s"', (price, shown) => expect(showFormatPrice(price)).toBe(shown));

// Numbers and numeric texts mix: 100 and '200' must add up to 300.
it.each([
  [null, ''],
  [{}, '司机账户当月收款：暂无收款'],
  [{ walletAmount: 100, offonlineAmount: '200', oilcardAmount: 50 }, '司机账户当月收款：现金300元，油卡50元'],
  [{ walletAmount: 100.1, offonlineAmount: 200.2 }, '司机账户当月收款：现金300.3元，油卡0元'],
])('receipts %j', (receipts, shown) => expect(paymentReminder(receipts)).toBe(shown));
