import { fireEvent, render, screen } from '@testing-library/react-native';
import { Actions } from '@/platform/router';
import { DeliveryInfoCard } from './DeliveryInfoCard';
import { LineInfoCard } from './LineInfoCard';

const texts = () => screen.queryAllByText(/./).map(({ props }) => props.children);

it('leaves out what is empty, and makes links of contracts', () => {
  const url = 'https://example.org/contract';
  render(
    <DeliveryInfoCard
      source={[
        { title: '数量', value: 0 },
        { title: '单价', value: '0' },
        { title: '附件合同', value: {}, isContract: true },
        { title: '附件合同', value: { agEnclosureName: '%u5408%u540C%20A', url }, isContract: true },
        { title: '运输合同', value: url, isContract: true },
      ]}
    />,
  );
  expect(texts()).toEqual(['发货信息', '单价', '0', '附件合同', '合同 A', '运输合同', '查看运输合同', '下载']);
  fireEvent.press(screen.getByText('合同 A'));
  expect(Actions.stack.at(-1)).toMatchObject({ key: 'CommonWebPage', props: { url, title: '电子合同' } });
});

it.each([
  [{ lineType: 'regular' }, [], ['线路信息']],
  [{ lineType: 'common', isTrigger: true }, ['成渝线'], ['油费总价']],
  [
    { lineType: 'regular', isTrigger: true, maxPrice: 0, maxRatio: 5, linePayable: 'scale', linePayableVal: 20 },
    ['+5%', '20%'],
    ['运费调整范围上限价格'],
  ],
] as const)('shows of the line %j only what applies', (line, shown, hidden) => {
  render(<LineInfoCard data={{ lineInfoId: '1', lineInfoName: '成渝线', ...line }} />);
  expect(texts()).toEqual(expect.arrayContaining([...shown]));
  expect(texts()).not.toContain(hidden[0]);
});
