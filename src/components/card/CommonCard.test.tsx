import { fireEvent, render, screen } from '@testing-library/react-native';
import { Linking, Text } from 'react-native';
import { Colors } from '@/platform/colors';
import type { CardSection, Conditional } from './CardSection';
import { CommonCard } from './CommonCard';
import { InfoRows } from './InfoRows';
import { StatusColorUtil } from './StatusColorUtil';

const show = (datas: readonly CardSection[], source?: object) => render(<CommonCard datas={datas} source={source} />);
const textOf = (element: ReturnType<typeof render>) => JSON.stringify(element.toJSON());

describe('CommonCard', () => {
  const lt = { field: 'qty', type: 'lt', value: 10 } as const;
  const eq = { field: 'state', type: 'eq', value: 'open' } as const;
  it.each<[string, Conditional, object, boolean]>([
    ['no conditions', {}, {}, true],
    ['an empty list', { condition: [] }, {}, true],
    ['all of them', { condition: [lt, eq], conditionType: 'and' }, { qty: 3, state: 'open' }, true],
    ['one of all missing', { condition: [lt, eq], conditionType: 'and' }, { qty: 30, state: 'open' }, false],
    ['one is enough', { condition: [lt, eq], conditionType: 'or' }, { qty: 3, state: 'closed' }, true],
    ['none of them', { condition: [lt, eq], conditionType: 'or' }, { qty: 30, state: 'closed' }, false],
    ['the last decides', { condition: [lt, eq] }, { qty: 3, state: 'closed' }, false],
    ['the last decides', { condition: [lt, eq] }, { qty: 30, state: 'open' }, true],
  ])('shows a section by its conditions: %s', (_, conditions, source, isShown) => {
    show([{ singleRow: { text: '重量' }, ...conditions }], source);
    expect(screen.queryAllByText('重量')).toHaveLength(isShown ? 1 : 0);
  });

  it('joins the goods, leaving out what is missing or does not apply', () => {
    const hidden = { condition: [{ field: 'price', type: 'gt', value: 0 } as const] };
    show([{ goodsInfo: [{ value: '32吨' }, { value: '' }, { value: '抢单' }, { value: '5元/吨', ...hidden }] }], {
      price: 0,
    });
    expect(screen.getByText('32吨 · 抢单')).toBeTruthy();
  });

  it('draws a label for each part of a main one, and a plain one whole', () => {
    show([{ label: { value: ['10米,整车', { name: '高栏,平板', isMain: true }, { name: '', isMain: true }, 0, ''] } }]);
    expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(['10米,整车', '高栏', '平板']);
  });

  it.each([
    ['winning', 'Image'],
    ['bidders', 'Image'],
    ['priced', '待选标'],
  ])('shows how a bid went: %s', (biddingStatus, shown) => {
    const card = show([{ biddingInfo: { value: { biddingStatus, runStatus_Text: '待选标' } } }]);
    expect(textOf(card)).toContain(shown);
    expect(screen.queryAllByText('待选标')).toHaveLength(shown === 'Image' ? 0 : 1);
  });

  it('hides the price where it is agreed by telephone, not what stands beside it', () => {
    show([{ bottomGoods: { adPrice: false, label: { value: ['煤炭'] }, status: { text: '待接单' } } }]);
    expect(screen.queryByText(/¥/)).toBeNull();
    expect(screen.getByText('煤炭')).toBeTruthy();
    expect(screen.getByText('待接单')).toBeTruthy();
  });

  it('opens on a touch of its title too, but a telephone number is dialled', () => {
    const onPress = jest.fn();
    const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue();
    const datas: CardSection[] = [
      { goodsTitle: { value: '宝山物流', orderPattern: 'cityDelivery' } },
      { address: { value: { addrName: '六合码头', phone: '13812345678', type: 'end' } } },
      { base: { render: () => <Text>备用</Text>, noPadding: true } },
    ];
    render(<CommonCard datas={datas} onPress={onPress} />);
    fireEvent.press(screen.getByText('13812345678'));
    expect(onPress).not.toHaveBeenCalled();
    expect(openURL).toHaveBeenCalledWith('tel:13812345678');
    fireEvent.press(screen.getByText('宝山物流'));
    expect(onPress).toHaveBeenCalledTimes(1);
    fireEvent.press(screen.getByText('备用'));
    fireEvent.press(screen.getByText('卸货:六合码头'));
    expect(onPress).toHaveBeenCalledTimes(1);
  });
});

it('lists the titles that have a value', () => {
  const rows = Object.entries({ 运距: 0, 备注: '', 货损: '0', 车型: '高栏' }).map(([title, value]) => ({
    title,
    value,
  }));
  render(<InfoRows rows={rows} />);
  expect(screen.getAllByText(/./).map(({ props }) => props.children)).toEqual(['货损', '0', '车型', '高栏']);
});

it.each([
  ['已签收', '#999'],
  ['被退回', '#FF4340'],
  ['运输中', Colors.theme],
  ['', Colors.theme],
])('colours the state %s', (text, colour) => {
  expect(StatusColorUtil.handleStatusColor(text)).toBe(colour);
});
