import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import type { ReactNode } from 'react';
import { connectPlatform } from 'backend/inProcess';
import { offerOn, orderWith } from 'backend/model/freight/documents';
import type { Order } from 'backend/model/freight/documents';
import { openOffer } from 'backend/model/freight/grabs';
import { orderRow } from 'backend/model/freight/orderRows';
import { refuseOrder } from 'backend/model/freight/orders';
import { acceptedOrder, both, carrier, draft, sendDriver, shipper, waitingOrder } from 'backend/seed/freightSteps';
import { CardActions } from '@/components/card/CardActions';
import { ModalLayer } from '@/components/modal/ModalLayer';
import { takeTime, toast, toastIs } from '@/components/scenes.testing';
import { BusinessSettingStore } from '@/config/settings/BusinessSettingStore';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { text } from '@/i18n/TranslateFactory';
import { endLogin } from '@/network/loginSession';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import type { CarrierOrder } from '@/services/bill/carrierOrder';
import { logInAs } from '@/stores/account/logIn.testing';
import { CarrierDetail } from './CarrierDetail';
import { CarrierOrderList } from './CarrierTabs';
import { detailActions } from './detailActions';
import { dealButton } from './listActions';
import { hasActions, orderActions, type OrderAction } from './orderActions';

const platform = connectPlatform();

async function open(content: ReactNode, phone = '13800000002') {
  await logInAs(phone);
  render(<ModalLayer>{content}</ModalLayer>);
}

const press = async (name: string) => {
  const target = (await screen.findAllByText(name)).at(-1);
  await act(async () => void (target && fireEvent.press(target)));
};

const newOrder = () => waitingOrder(platform, draft(platform, shipper, 'assign', 30), carrier, 30, 100);
const stored = ({ id }: Order) => orderWith(platform.documents, id);

beforeEach(() => {
  takeTime();
  endLogin();
  platform.faults.clear();
  Actions.reset('MainScreen');
  Toast.hide();
});

describe('the buttons', () => {
  const waiting = { orderIdentity: 'carrier', status: 'waitAccept', isAllowHandle: true } as const;
  const rights = { isAllowAssignTruck: true, isAllowSubcontract: true, isCanToEnd: true };
  const accepted = { ...waiting, ...rights, status: 'accepted', publicMode: 'none' } as const;
  const shared = {
    ...accepted,
    publicMode: 'share',
    carrierId: carrier,
    scrambleClass: 'appointment',
    scrambleInfoId: 'offer',
  } as const;
  const own = {
    orderIdentity: 'shipper',
    status: 'running',
    assignMode: 'driver',
    isAllowAssginTurck: true,
    isSameAgency: true,
  } as const;

  const secret = { ...shared, scrambleClass: 'biddingPrice' } as const;

  test.each<[string, Omit<CarrierOrder, 'id'>, string, string, 'unknown'?]>([
    ['a new order', waiting, '拒绝 接受', '拒绝 接受'],
    ['one that was given', { ...waiting, orderIdentity: 'shipper', shipperId: carrier }, '再来一单', ''],
    ['an accepted one', accepted, '公开 调度 分单 公开竞标 完结', '公开竞标 竞标池 完结 公开 分单 调度'],
    ['a drone’s', { ...accepted, vehiclesType: 'drone' }, '', ''],
    ['a scheduled one', { ...shared, status: 'scheduled' }, '公开池 分单 公开竞标', '公开竞标 竞标池 公开池 分单'],
    ['a refused one', { ...shared, status: 'refused', isAllowAssignTruck: false }, '公开池 完结', ''],
    [
      'one in the pool',
      { ...shared, isDirectAssign: true },
      '公开池 取消公开 调度 分单 公开竞标 完结',
      '公开竞标 竞标池 公开池 完结 取消公开 分单 调度',
    ],
    ['one with secret prices', secret, '取消公开 调度 分单 公开竞标 完结', '公开竞标 完结 取消公开 分单 调度'],
    [
      'one whose prices may be secret',
      secret,
      '取消公开 调度 分单 公开竞标 完结',
      '公开竞标 完结 取消公开 分单 调度',
      'unknown',
    ],
    [
      'one under bidding',
      { ...accepted, isSifangBidding: true, biddingStatus: 'priced' },
      '关闭竞标 完结',
      '关闭竞标 竞标池 完结',
    ],
    ['a draft’s', { ...own, runStatus: 'unpublished' }, '发布计划 删除', ''],
    ['the owner’s own', { ...own, runStatus: 'toDriver', isAllowBackout: true }, '调度 撤回', '调度'],
  ])('of %s', async (...[, fields, onCard, inDetail, settings]) => {
    if (settings) platform.faults.set({ on: 'GetAllSettingByTop', answer: 'no connection' });
    await logInAs('13800000002');
    runInAction(() => (BusinessSettingStore.storeObj.isOpenScramblePrivacy = !settings));
    const order = { id: 'order', ...fields };
    const shown = (actions: readonly OrderAction[]) =>
      actions.flatMap((action) => (action.isShown?.(order) ? text(action.text) : [])).join(' ');
    const bar = hasActions(order) ? detailActions({ hasCard: true, leave() {} }) : [];
    expect([shown(dealButton(order)), shown(bar)]).toEqual([onCard, inDetail]);
  });

  test('send a driver for the plan behind an order, not for the order', async () => {
    const order = { id: 'order-1', sourceOrderId: 'plan-1', ...own, runStatus: 'unpublished' } as const;
    await open(<CardActions actions={dealButton(order)} item={order} />, '13800000003');
    await press('发布计划');
    expect(Actions.stack.at(-1)).toMatchObject({ key: 'ShiperDispatch', props: { order: { id: 'plan-1' } } });

    const ofAnother = { ...order, runStatus: 'toDriver', isAllowBackout: true, isSameAgency: false } as const;
    await open(<CardActions actions={dealButton(ofAnother)} item={ofAnother} />, '13800000003');
    await press('撤回');
    expect(Toast.current?.text).toMatch('切换');
  });

  test('split an order under its plan, by its own id where it names no other', async () => {
    const order = { id: 'order-1', sourceOrderId: 'plan-1', ...accepted };
    await open(<CardActions actions={[orderActions.split]} item={order} />);
    await press('分单');
    expect(Actions.stack.at(-1)?.props).toMatchObject({
      allocation: true,
      source: { id: 'plan-1', carrierOrderId: 'order-1' },
    });
  });
});

describe('in the list', () => {
  async function find({ billCode }: { billCode: string }) {
    const box = screen.getByPlaceholderText('请输入关键词进行搜索');
    fireEvent.changeText(box, billCode);
    fireEvent(box, 'submitEditing');
    await waitFor(() => expect(screen.getAllByText(/^提货/)).toHaveLength(1));
  }

  test('a refusal needs its permission, and keeps its reason until the server has it', async () => {
    const order = newOrder();
    await open(<CarrierOrderList status="waitAccept" />);
    await find(order);
    runInAction(() => (GetUserAppLimitStore.BillReviewLimitDisallowCarrierOrder = false));
    await press('拒绝');
    screen.getByText('你没有拒绝订单权限');
    await press('知道了');

    runInAction(() => (GetUserAppLimitStore.BillReviewLimitDisallowCarrierOrder = true));
    platform.faults.set({ on: 'DisallowCarrierOrder', times: 1, answer: 'no connection' });
    await press('拒绝');
    fireEvent.changeText(await screen.findByPlaceholderText('请输入拒绝理由'), '没有 车');
    await press('确定');
    await toast('结果未知');
    expect(stored(order).state).toBe('waitAccept');
    // The same request passes for a double tap for a moment.
    await waitFor(() => {
      const button = screen.queryByText('确定');
      if (button) fireEvent.press(button);
      expect(stored(order)).toMatchObject({ state: 'refused', reason: '没有车' });
    });
    await screen.findByText('暂无数据');
  });

  test('the draft behind an order is deleted', async () => {
    const plan = draft(platform, both, 'driver', 30);
    await open(<CarrierOrderList />, '13800000003');
    await find(plan);
    await press('更多');
    await press('删除');
    await press('确定');
    await screen.findByText('暂无数据');
  });
});

describe('the detail', () => {
  test('accepts an order only with its contract ticked, and then offers to dispatch it', async () => {
    const order = newOrder();
    const dispatchCallBack = jest.fn();
    const data = orderRow(platform, order, carrier);
    await open(<CarrierDetail orderId={order.id} agreementStatus="used" {...{ data, dispatchCallBack }} />);
    await press('接受');
    await press('确定');
    await toastIs('请同意货物委托合同');
    expect(stored(order).state).toBe('waitAccept');

    fireEvent.press(screen.getByRole('checkbox'));
    await press('确定');
    await waitFor(() => expect(stored(order).state).toBe('accepted'));
    await screen.findByText('调度');
    expect(dispatchCallBack).toHaveBeenCalledTimes(1);
  });

  test('reports nothing that the server has not done', async () => {
    const dispatchCallBack = jest.fn();
    platform.faults.set({ on: 'AcceptCarrierOrder', answer: { body: '{"success":true,"result":false}' } });
    await open(<CarrierDetail orderId={newOrder().id} dispatchCallBack={dispatchCallBack} />);
    await press('接受');
    await press('确定');
    await toastIs('操作未成功，请刷新后重试');
    expect(dispatchCallBack).not.toHaveBeenCalled();
  });

  test('shows the waybills and what is left, and takes the order out of the pool', async () => {
    const order = acceptedOrder(platform, shipper, carrier, 60, 100);
    const waybill = sendDriver(platform, order, 10, 90);
    openOffer(platform, carrier, order.id, 20, { price: 80 });
    await open(<CarrierDetail orderId={order.id} />);
    await screen.findByText(waybill.billCode);
    screen.getByText('已调度运单');
    screen.getByText(/^剩余50.*可调度30/);

    await press('取消公开');
    screen.getByText(/^公开数据：共20吨\(剩余20吨\)，80元\/吨/);
    await press('确定');
    await screen.findByText('公开');
  });

  test('shows the shipper its waybills, and no price that it may not know', async () => {
    const order = acceptedOrder(platform, shipper, carrier, 60, 100);
    const waybill = sendDriver(platform, order, 10, 90);
    await open(<CarrierDetail orderId={order.id} orderIdentity="shipper" />, '13800000001');
    await screen.findByText(waybill.billCode);
    expect(screen.queryByText('单价')).toBeNull();
  });

  test('tells the shipper why it was refused', async () => {
    const { id } = newOrder();
    refuseOrder(platform, carrier, id, '运价太低');
    await open(<CarrierDetail orderId={id} orderIdentity="shipper" />, '13800000001');
    await screen.findByText('拒绝理由: 运价太低');
  });
});

test.each([
  ['0', { 请输入参考价格: '1.15' }, 1.15],
  // Drivers name theirs.
  ['2', { 请输入最低单价: '1', 请输入最高单价: '1.2' }, 0],
])(
  'an order in no known state of the pool is published from a dialog (class %s)',
  async (scrambleClass, typed, price) => {
    const order = acceptedOrder(platform, shipper, carrier, 8.7, 100);
    const item = { ...orderRow(platform, order, carrier), publicMode: undefined, publicPrice: undefined };
    const onDone = jest.fn();
    await logInAs('13800000002');
    runInAction(() => (BusinessSettingStore.storeObj.IsOpenAppointment = scrambleClass));
    render(
      <ModalLayer>
        <CardActions actions={[{ ...orderActions.publish, isShown: undefined }]} {...{ item, onDone }} />
      </ModalLayer>,
    );
    await press('公开');
    for (const [row, value] of Object.entries(typed))
      fireEvent.changeText(await screen.findByPlaceholderText(row), value);
    if (price) screen.getByDisplayValue('10.01');
    await press('确定');
    await waitFor(() => expect(onDone).toHaveBeenCalled());
    expect(offerOn(platform.documents, order.id)).toMatchObject({ qty: 8.7, price });
  },
);
