import { GetAppInfoUtils } from '../settings/GetAppInfoUtils';
import { changeFreight, changeOpenFreight, type Freight } from './freight';

const empty: Freight = { quantity: '', price: '', total: '' };

/** Each step is what a form reports: the texts of a field as it is typed. */
it.each<[string, Partial<Freight>[], Partial<Freight>]>([
  ['a price for a quantity', [{ quantity: '3' }, { price: '0.1' }], { total: '0.3' }],
  ['a quantity for a price', [{ price: '12.5' }, { quantity: '3.33' }], { total: '41.63' }],
  ['a total for a quantity', [{ quantity: '3' }, { total: '20' }], { price: '6.67', total: '20' }],
  [
    'a total before the quantity',
    [{ total: '300' }, { quantity: '1' }, { quantity: '12' }],
    { price: '25', total: '300' },
  ],
  ['a price after all', [{ total: '300' }, { quantity: '12' }, { price: '20' }], { total: '240' }],
  ['another quantity', [{ quantity: '4' }, { total: '300' }, { quantity: '5' }], { price: '75', total: '375' }],
  ['no quantity', [{ quantity: '4' }, { price: '5' }, { quantity: '' }], { price: '5', total: '0' }],
  ['no total', [{ quantity: '4' }, { total: '300' }, { total: '' }], { price: '0', total: '' }],
  ['a total without a quantity', [{ price: '5' }, { total: '300' }], { price: '5', total: '300' }],
  [
    'the price of a line, which stands',
    [{ quantity: '4' }, { price: '100', fixed: 'price' }, { total: '1' }, { quantity: '5' }],
    { price: '100', total: '500' },
  ],
  [
    'a line that no longer counts',
    [{ quantity: '4' }, { price: '100', fixed: 'price' }, { fixed: undefined }, { total: '200' }],
    { price: '50' },
  ],
])('prices %s', (_, changes, expected) => {
  expect(changes.reduce(changeFreight, empty)).toMatchObject(expected);
});

it('may leave the total of a quantity open until there is a price', () => {
  const changes = [{ quantity: '4' }, { quantity: '40' }, { price: '5' }];
  const totals = changes.map((_, last) => changes.slice(0, last + 1).reduce(changeOpenFreight, empty).total);
  expect(totals).toEqual(['', '', '200']);
});

it('writes what follows with the decimals of the operator, however late they come', () => {
  const freight = changeFreight({ ...empty, quantity: '3' }, { total: '100' });
  expect(freight.price).toBe('33.33');
  GetAppInfoUtils.initDecimalPointData({ formatList: [{ key: 'MoneyKeepNum', value: '4' }] });
  expect(freight.price).toBe('33.3333');
});
