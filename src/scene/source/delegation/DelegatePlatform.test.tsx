import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { answerOf } from 'backend/faults';
import { connectPlatform } from 'backend/inProcess';
import { ordersOf } from 'backend/model/freight/documents';
import { createPlan } from 'backend/model/freight/plans';
import { planInput, shipper } from 'backend/seed/freightSteps';
import { fill, isClosed, showScene, tap, toastIs, valueOf } from '@/components/scenes.testing';
import { logInAs } from '@/stores/account/logIn.testing';
import { DelegatePlatform } from './DelegatePlatform';

const platform = connectPlatform();

beforeAll(() => logInAs('13800000001'));

test.each([
  ['noStrict', 20],
  ['strict', 50],
] as const)('of a %s plan of 50, with 20 typed before it has loaded, %d are delegated', async (isStrict, quantity) => {
  const input = planInput(platform, shipper, 'delegate', 50);
  const { id } = createPlan(platform, shipper, { ...input, orderDetails: { ...input.orderDetails, isStrict } });
  const release = platform.faults.holdUp('SourceOrder/GetDetail');
  showScene(<DelegatePlatform orderId={id} />);
  fireEvent.changeText(screen.getByLabelText('分配数量'), '20');
  fireEvent.changeText(screen.getByLabelText('运输单价'), '0');
  await tap('确认');
  expect(await screen.findByRole('alert')).toHaveTextContent('运输单价输入错误');

  fireEvent.changeText(screen.getByLabelText('运输单价'), '80');
  await tap('确认');
  await toastIs('请等待数据获取完成');
  expect(ordersOf(platform.documents).find(({ planId }) => planId === id)).toBeUndefined();
  release();
  await screen.findByText('元/吨');
  screen.getByDisplayValue(String(quantity * 80));
  // Servers answer so, too, when it has been done.
  platform.faults.set({ on: 'DelegatePlatform', times: 1, answer: answerOf(null), carriedOut: true });
  await tap('确认');
  await waitFor(() => expect(isClosed()).toBe(true));
  expect(ordersOf(platform.documents).find(({ planId }) => planId === id)).toMatchObject({
    qty: quantity,
    price: 80,
  });
});

test('a plan that goes as a whole is delegated as it stands', async () => {
  const input = planInput(platform, shipper, 'delegate', 2.5, 'sand');
  const byTruck = { isStrict: 'strict', unitType: 'cube', unitName: '车', goodsUnitId: 'unit-truck' } as const;
  const { id } = createPlan(platform, shipper, { ...input, orderDetails: { ...input.orderDetails, ...byTruck } });
  showScene(<DelegatePlatform orderId={id} />);
  await screen.findByText('元/车');
  fill('运输单价', '80');
  await tap('确认');
  await waitFor(() => expect(isClosed()).toBe(true));
});

test('half a truck is not delegated, also when it was typed before the plan had loaded', async () => {
  const input = planInput(platform, shipper, 'delegate', 10, 'sand');
  const byTruck = { isStrict: 'noStrict', unitType: 'cube', unitName: '车', goodsUnitId: 'unit-truck' } as const;
  const { id } = createPlan(platform, shipper, { ...input, orderDetails: { ...input.orderDetails, ...byTruck } });
  const release = platform.faults.holdUp('SourceOrder/GetDetail');
  showScene(<DelegatePlatform orderId={id} />);
  fill('分配数量', '2.5');
  fill('运输单价', '80');
  release();
  await screen.findByText('元/车');
  await tap('确认');
  expect(await screen.findByRole('alert')).toHaveTextContent(/分配数量/);
  fill('分配数量', '3');
  fill('分配数量', '3.5');
  expect(valueOf('分配数量')).toBe('3');
});
