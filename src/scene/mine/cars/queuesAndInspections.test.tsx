/*
 * Runs the queue and inspection screens against a simulated platform, whose stored waybills and
 * received request bodies are compared with what the screens show. `withTruck` sets up the fleet
 * and brings one truck to the wanted stage. The tests then open a scene and act by its visible
 * words, and those for inspections make chosen requests fail or hang through `platform.faults`.
 * Texts are matched in Chinese, so a changed translation breaks them.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { waybillsOf } from 'backend/model/freight/documents';
import { acceptedOrder, carrier, sendDriver, shipper } from 'backend/seed/freightSteps';
import { press, reaches, start, tap, toast } from '@/components/scenes.testing';
import { Actions } from '@/platform/router';
import { BillReview } from '@/services/facades';
import { beginFleet } from '../units/fleet.testing';
import { VehicleEstimate } from './inspection/VehicleEstimate';
import { VehicleEstimateDetails } from './inspection/VehicleEstimateDetails';
import { PlaceOfDelivery } from './queues/PlaceOfDelivery';
import { QueueManager } from './queues/QueueManager';

// Jest hoists this call above the imports, so the screens load with the mocked module.
jest.mock('@/platform/photos');

/** The carrier, with one more truck that has come so far. */
async function withTruck(to: 'loadable' | 'onRoad') {
  const stage = await beginFleet({ PlaceOfDelivery, QueueManager, VehicleEstimate, VehicleEstimateDetails });
  const { platform } = stage;

  const { id, billCode } = sendDriver(platform, acceptedOrder(platform, shipper, carrier, 30, 100), 30, 90, 1);
  platform.driver({ to, on: billCode });
  // A function, because the waybill is looked up anew on each call and so shows what was stored
  // since.
  return { ...stage, id, stored: () => waybillsOf(platform.documents).get(id)! };
}

test('the trucks at a loading point are numbered from the one that is being loaded', async () => {
  const { id, stored } = await withTruck('loadable');
  const { deliveryAddress } = await BillReview.getConsignmentService().getDetail(id);
  await start(() => Actions.open('PlaceOfDelivery'));
  await press(deliveryAddress!);
  // The row at index 0 is the truck being loaded, so this one, second in the queue, carries number
  // 1 and the total is 2.
  await screen.findByText(`1号 ${stored().truck.plateNumber}`);
  expect(screen.getByText('2 当前排队总数')).toBeOnTheScreen();
  expect(screen.getAllByText(/正在装货|等待中/).map(({ children }) => children[0])).toEqual(['正在装货', '等待中']);
});

test('an inspection keeps its input over a failure, sends one verdict, and is shown as it was recorded', async () => {
  const { platform, id, bodiesOf, stored } = await withTruck('loadable');
  const onRefresh = jest.fn();
  await start(() => Actions.open('VehicleEstimate', { consignmentId: id, typeMode: 'zhuang', onRefresh }));
  fireEvent.press(await screen.findByRole('radio', { name: '轮胎 异常' }));
  fireEvent.changeText(screen.getByPlaceholderText('在此输入备注信息'), '左后轮磨损');
  // The first adopt request is answered with 502. The button must come back enabled, with the
  // marked tyre and the remark still in place, as the record at the end shows.
  platform.faults.set({ on: 'AddCarEvaluate', times: 1, answer: { status: 502 } });
  await tap('检查通过');
  await waitFor(() => expect(screen.getByRole('button', { name: '检查通过' })).toBeEnabled());

  const release = platform.faults.holdUp('AddCarEvaluate');
  await tap('检查驳回');
  await press('再次提交');
  await waitFor(() => expect(bodiesOf('AddCarEvaluate')).toHaveLength(2));
  // Tapped while the rejection is still held up: it must add no third body, which the list of two
  // verdicts below proves.
  await tap('检查通过');
  await start(release);
  await waitFor(() => expect(Actions.currentScene).toBe('MainScreen'));
  expect(bodiesOf('AddCarEvaluate').map((body) => body.carEvaluateStatu)).toEqual(['adopt', 'reject']);
  expect(onRefresh).toHaveBeenCalledTimes(1);

  // An earlier rejection is not taken for one that has never arrived.
  await start(() => Actions.open('VehicleEstimate', { consignmentId: id, typeMode: 'zhuang' }));
  platform.faults.set({ on: 'AddCarEvaluate', times: 1, answer: { status: 502 } });
  await tap('检查驳回');
  await toast('提交结果未知');
  await start(() => Actions.pop());

  const carEvaluateDetail = stored().inspections![0]!;
  await start(() => Actions.open('VehicleEstimateDetails', { carEvaluateDetail, carEvaluateType: 'zhuangChe' }));
  // Six items were recorded: five normal and the tyre, whose '异常' must match just once. '暂无数据'
  // stands for the photos, as none were added.
  expect(screen.getAllByText('正常')).toHaveLength(5);
  for (const words of ['装车检查', '异常', '左后轮磨损', '暂无数据']) expect(screen.getByText(words)).toBeOnTheScreen();
});

test('no truck is let go before the items to look at have come', async () => {
  const { platform, id, stored } = await withTruck('onRoad');
  platform.faults.set({ on: 'GetEvaluateInfoSettingList', answer: { status: 502 }, times: 1 });
  await start(() => Actions.open('VehicleEstimate', { consignmentId: id, typeMode: 'shou' }));
  await screen.findByText('放车检查');
  // The items failed to load, so this tap brings them and sends nothing; the second tap sends.
  await tap('检查通过');
  await toast('内容已更新');
  await screen.findAllByRole('radio');
  expect(stored().inspections).toBeUndefined();
  await tap('检查通过');
  await waitFor(() => expect(stored().inspections?.[0]?.evaluateInfo).toHaveLength(4));
});

test('a truck is rejected without them', async () => {
  const { platform, id, stored } = await withTruck('onRoad');
  // The list is made to fail and the rejection must still be stored, as `checkParam` does not ask
  // for the items then.
  platform.faults.set({ on: 'GetEvaluateInfoSettingList', answer: { status: 502 } });
  await start(() => Actions.open('VehicleEstimate', { consignmentId: id, typeMode: 'shou' }));
  await tap('检查驳回');
  await reaches('MainScreen');
  expect(stored().inspections).toHaveLength(1);
});
