import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { connectPlatform } from 'backend/inProcess';
import { filesOf } from 'backend/model/files';
import { exceptionsOf, waybillWith } from 'backend/model/freight/documents';
import { replyNoGoods } from 'backend/model/freight/exceptions';
import { acceptOrder } from 'backend/model/freight/orders';
import { createPlan } from 'backend/model/freight/plans';
import { endsOf } from 'backend/model/freight/transport';
import { usualFormOf } from 'backend/model/masterData/usualForm';
import {
  acceptedOrder,
  both,
  carrier,
  draft,
  planInput,
  sendDriver,
  shipper,
  waitingOrder,
} from 'backend/seed/freightSteps';
import { PickerTime } from 'kiv-app-basic-module/time/PickerTime';
import { PlaceMap } from '@/components/map/PlaceMap';
import {
  fillAt,
  isGone,
  layOutTabs,
  press,
  reaches,
  renderScenes,
  takeTime,
  tap,
  toast,
} from '@/components/scenes.testing';
import { GeneralWebView } from '@/components/web/GeneralWebView';
import { CommonRequest } from '@/config/CommonRequest';
import { getBaiduMapConfigInfo } from '@/config/settings/mapKey';
import { endLogin } from '@/network/loginSession';
import { DateType, ListDateUtils } from '@/platform/ListDateUtils';
import { Actions } from '@/platform/router';
import { Toast } from '@/platform/toast';
import { BillReview } from '@/services/facades';
import { logInAs } from '@/stores/account/logIn.testing';
import { CarrierExceptionDetail } from './CarrierExceptionDetail';
import { ConsignmentExceptionDetail } from './ConsignmentExceptionDetail';
import { DriverExceptionDetail } from './DriverExceptionDetail';
import { ExceptiomSignOrder } from './ExceptiomSignOrder';
import { reportList } from './exceptionLists';
import { ExceptionStore } from './ExceptionStore';
import { ExceptionTabs } from './ExceptionTabs';
import { UpdateAddress } from './UpdateAddress';

const [S, C, B, P] = ['13800000001', '13800000002', '13800000003', '13800000004'];
const screens = {
  ...{ ExceptionTabs, DriverExceptionDetail, CarrierExceptionDetail, ConsignmentExceptionDetail },
  ...{ ExceptiomSignOrder, UpdateAddress },
};
const FIRST_CARD = /^提货:/;

type Platform = ReturnType<typeof connectPlatform>;

const thirtyTons = (platform: Platform) =>
  sendDriver(platform, acceptedOrder(platform, shipper, carrier, 30, 100), 30, 77);

function wholeTruck(platform: Platform) {
  const form = planInput(platform, shipper, 'assign', 1);
  const orderDetails = { ...form.orderDetails, ...usualFormOf(platform.documents, shipper, 'cube').orderDetails };
  const plan = createPlan(platform, shipper, { ...form, orderDetails });
  return sendDriver(
    platform,
    acceptOrder(platform, carrier, waitingOrder(platform, plan, carrier, 1, 2000).id),
    1,
    1800,
  );
}

/** The lists, with a new waybill of S and C at their top. */
async function start(
  phone: string,
  prepare?: (platform: Platform) => unknown,
  { limits = {}, send = thirtyTons } = {},
) {
  takeTime();
  const platform = connectPlatform();
  const { id } = send(platform);
  prepare?.(platform);
  platform.settings.changeAccount(phone, { limits });
  await logInAs(phone);
  Actions.reset('MainScreen');
  Actions.open('ExceptionTabs');
  renderScenes(screens);
  if (screen.queryByTestId('tab-pages')) layOutTabs();
  return { ...platform, waybill: () => waybillWith(platform.documents, id) };
}

const drivenTo = (to: 'goingLoad' | 'onRoad') => (platform: Platform) => platform.driver({ to });

afterEach(() =>
  act(() => {
    jest.restoreAllMocks();
    Toast.hide();
    endLogin();
  }),
);

test.each([S, C, B, P])("the dashboard's counter of %s is the length of the first list", async (phone) => {
  connectPlatform();
  await logInAs(phone);
  const { startTime, endTime } = ListDateUtils.getDetaultDate(DateType.半年);
  const paging = { SkipCount: 0, MaxResultCount: 20 };
  const page = await reportList.requestApi({ queryKey: '', startTime, endTime, paging });
  const counts = await BillReview.getConsignmentService().getAppConsignmentStatistics(startTime, endTime);
  expect(page?.items).toHaveLength(counts?.driverExceptionCount ?? NaN);
});

test('rights choose the tabs and the buttons, and a signed waybill takes no answer', async () => {
  await start(C, undefined, {
    limits: {
      'AbnormalLimit.CarrierOrderList': false,
      'AbnormalLimit.ConsignmentList': false,
      'AbnormalLimit.UpdateExceptionToIgnore': false,
    },
  });
  await screen.findByText('批复无货');
  expect(screen.getByText('司机处理')).toBeTruthy();
  for (const absent of ['协助处理', '忽略异常', '确认异常']) expect(screen.queryByText(absent)).toBeNull();
  expect(ExceptionStore.isToNoGoods({ replyerStatus: 'undisposed', consignmentStatus: 'acceptance' })).toBe(false);
});

test('an owner that also carries confirms that there were no goods for another carrier', async () => {
  const { documents, waybill } = await start(
    B,
    (platform) => {
      platform.driver({ to: 'goingLoad' });
      replyNoGoods(platform, carrier, platform.driver({ report: 'goods' }).id);
    },
    { send: (platform) => sendDriver(platform, acceptedOrder(platform, both, carrier, 30, 100), 30, 77) },
  );
  await press('确认异常', '确定');
  const isConfirmed = () => exceptionsOf(documents).list(({ waybillId }) => waybillId === waybill().id)[0]?.isConfirmed;
  await waitFor(() => expect(isConfirmed()).toBe(true));
});

test('who has sent the truck to its own goods confirms no answer of its own', async () => {
  const { waybill } = await start(
    B,
    ({ driver }) => {
      driver({ to: 'goingLoad' });
      driver({ report: 'goods' });
    },
    { send: (platform) => sendDriver(platform, draft(platform, both, 'driver', 30), 30, 77) },
  );
  const waiting = (await screen.findAllByText('批复无货')).length;
  const unconfirmed = screen.queryAllByText('确认异常').length;
  await press('批复无货', '确定');
  await waitFor(() => expect(screen.queryAllByText('批复无货')).toHaveLength(waiting - 1));
  expect([waybill().status, screen.queryAllByText('确认异常').length]).toEqual(['closed', unconfirmed]);
});

test('after an answer the detail shows its own exception anew, not the latest of the waybill', async () => {
  const { driver, documents, waybill } = await start(C, ({ driver }) => {
    driver({ to: 'goingLoad' });
    driver({ report: 'truck' });
  });
  await press(FIRST_CARD);
  await screen.findByText('车辆异常');
  driver({ report: 'weather' });
  await press('忽略异常');
  fireEvent.changeText(screen.getByPlaceholderText('忽略原因'), '已经 修好');
  await press('确定');
  await screen.findByText('已经修好');
  expect(screen.getByText('车辆异常')).toBeTruthy();
  expect(screen.queryByText('重开单')).toBeNull();
  const reports = exceptionsOf(documents).list(({ waybillId }) => waybillId === waybill().id);
  expect(reports.map(({ status }) => status)).toEqual(['closed', 'undisposed']);
});

test('a carrier order is revoked with a reason', async () => {
  await start(S, (platform) => acceptedOrder(platform, shipper, carrier, 12, 50));
  await press('承运处理', FIRST_CARD);
  await screen.findByText('50元/吨');
  await press('撤销', '确定');
  await toast('请填写撤销原因');
  fireEvent.changeText(screen.getByPlaceholderText('撤销原因'), '货已售出');
  await press('确定');
  await screen.findByText('货已售出');
  expect(screen.queryByText('撤销')).toBeNull();
});

describe('a waybill', () => {
  async function help(prepare: Parameters<typeof start>[1], choice?: string, send = thirtyTons) {
    const platform = await start(C, prepare, { send });
    await press('运单处理', FIRST_CARD);
    await screen.findByText(platform.waybill().billCode);
    await press('协助处理');
    if (choice) await press(choice);
    return platform;
  }
  const pick = (label: string, time: string) =>
    act(() =>
      screen
        .UNSAFE_getAllByType(PickerTime)
        .find(({ props }) => props.label === label)
        ?.props.onChange(time),
    );

  const signOff = () => tap('一键签收');

  test('is revoked before it is loaded', async () => {
    const { waybill } = await help(drivenTo('goingLoad'), '撤销');
    fillAt('撤销原因', '换车');
    await press('确定');
    await screen.findByText('换车');
    expect(waybill().status).toBe('backout');
    expect(screen.queryByText('协助处理')).toBeNull();
  });

  test('is signed off once all is there, each time filling its partner only while that is empty', async () => {
    const { waybill } = await help(drivenTo('goingLoad'), '一键签收');
    await signOff();
    await toast('请输入正确卸车数量(0<数量<=99吨)');
    fillAt('请输入签收数量', '29.5');
    fillAt('请输入装车数量', '99.1');
    await signOff();
    await toast('请输入正确装车数量(0<数量<=99吨)');
    fillAt('请输入装车数量', '30');
    await signOff();
    await toast('请选择装车时间');

    await pick('装车时间', '2024-03-01 00:00');
    await pick('到站时间', '2024-03-02 08:00');
    await pick('签收时间', '2024-03-02 09:30');
    await press('预览北斗轨迹');
    await reaches('WaybillTrack');
    expect(Actions.stack.at(-1)?.props).toMatchObject({
      url: expect.stringMatching(/vehicleTrajectory\?token=.+&startTime=2024-03-01 00:00&endTime=2024-03-02 09:30&/),
    });
    act(() => Actions.pop());

    await signOff();
    await reaches('ExceptionTabs');
    const at = (time: string) => ({ time: expect.stringContaining(time) });
    expect(waybill().nodes).toMatchObject({
      loadable: at('2024-02-29 23:59'),
      onRoad: { ...at('2024-03-01 00:00'), tons: 30 },
      arrived: at('2024-03-02 08:00'),
      acceptance: { ...at('2024-03-02 09:30'), tons: 29.5 },
    });
    await isGone('77');
  });

  test('keeps its values and its removed picture when the sign-off is answered with a no', async () => {
    const { waybill, documents } = await help(drivenTo('onRoad'), '一键签收');
    const [picture = ''] = waybill().nodes?.onRoad?.pictures ?? [];
    await screen.findByDisplayValue('30');
    await signOff();
    await toast('请输入正确卸车数量');
    await act(async () => void fireEvent.press(screen.getAllByLabelText(/^删除/)[0]!));
    fillAt('请输入签收数量', '29');
    await pick('签收时间', '2024-03-02 09:30');
    await signOff();
    await toast('时间');
    expect([Actions.currentScene, waybill().status]).toEqual(['ExceptiomSignOrder', 'onRoad']);
    expect(filesOf(documents).get(picture)).toBeDefined();

    await pick('到装货点时间', '2024-03-01 08:00');
    await pick('装车时间', '2024-03-01 09:00');
    await signOff();
    await reaches('ExceptionTabs');
    expect(waybill().nodes?.acceptance?.tons).toBe(29);
    await waitFor(() => expect(filesOf(documents).get(picture)).toBeUndefined());
  });

  test('for a whole truck is signed off in tons, with all that the settings demand', async () => {
    const demanding = ({ driver, settings }: Platform) => {
      driver({ to: 'arrived', loaded: 31 });
      settings.changePlatform({
        requiredPictures: { requireLoadPoundPic: 1 },
        business: { IsAcceptanceCodeMust: '1' },
      });
      settings.changeAccount(S, { role: { DriverDeliveryTimeSet: '1' } });
    };
    const { waybill } = await help(demanding, '一键签收', wholeTruck);
    await screen.findByText('装车磅单图片(必填)');
    fillAt('请输入签收数量', '30.5');
    await signOff();
    await toast('请选择出厂时间');
    await pick('出厂时间', '2024-03-01 09:05');
    await pick('签收时间', waybill().nodes?.onRoad?.time.slice(0, 16) ?? '');
    await press('预览北斗轨迹');
    await reaches('WaybillTrack');
    act(() => Actions.pop());
    await pick('签收时间', '2099-03-02 09:30');
    await signOff();
    await toast('请输入签收单号');
    // A keyboard of digits couldn't type it.
    expect(screen.getByPlaceholderText('请输入签收单号').props.keyboardType).not.toBe('numeric');
    fillAt('请输入签收单号', 'QS-01');
    await signOff();
    await reaches('ExceptionTabs');
    expect(waybill()).toMatchObject({
      driverDeliveryTime: '2024-03-01 09:05',
      receipt: { code: 'QS-01' },
      nodes: { onRoad: { amount: 1, tons: 31 }, acceptance: { amount: 1, tons: 30.5 } },
    });
  });

  test('gets another place of loading, on a map whose keys could not be asked for again', async () => {
    const { waybill, documents, faults } = await help(drivenTo('goingLoad'));
    await act(async () => void (await Promise.all([CommonRequest.download_city(), getBaiduMapConfigInfo()])));
    faults.set({ on: 'GetTrackMapConfigInfo', answer: { status: 502, body: '' } });
    await press('修改提货地址');
    expect(screen.getByText('四川省成都市青白江区')).toBeTruthy();
    const page = () => screen.UNSAFE_getByType(GeneralWebView).props;
    await waitFor(() => expect(page().url).toMatch(/Index\.html\?ak=local-map-key$/));
    const region = { provinceName: '四川省', cityName: '绵阳市', districtName: '涪城区' };
    const data = JSON.stringify({ ...region, address: '滨江路2号', point: { lng: 104.7, lat: 31.4 } });
    await act(() => page().onMessage({ nativeEvent: { data } }));
    await press('保存');
    await reaches('ConsignmentExceptionDetail');
    expect(endsOf(documents, waybill()).delivery).toMatchObject({
      areaName: '四川省-绵阳市-涪城区',
      address: '滨江路2号',
    });
  });

  test('on the road gets another place of unloading, in a region that is known', async () => {
    const { waybill, documents } = await help(drivenTo('onRoad'));
    expect(screen.queryByText('修改提货地址')).toBeNull();
    await act(async () => void (await CommonRequest.download_city()));
    await press('修改收货地址');
    await waitFor(async () => {
      await press('保存');
      expect(Toast.current?.text).toBe('请重新修改地址后再尝试提交');
    });

    const place = {
      address: '物流大道8号',
      longitude: 104.1,
      latitude: 30.6,
      provinceName: '四川省',
      cityName: '成都市',
    };
    const tapMap = (districtName: string) =>
      act(() => screen.UNSAFE_getByType(PlaceMap).props.onPlace({ ...place, districtName }));
    await tapMap('新设区');
    await press('保存');
    await toast('请选择地区');
    await tapMap('青白江区');
    await press(/^四川省/, '金牛区', '确定', '保存');
    await toast('请重新修改地址后再尝试提交');
    await tapMap('青白江区');
    await press('保存');
    await reaches('ConsignmentExceptionDetail');
    expect(endsOf(documents, waybill()).receiving).toMatchObject({
      areaName: '四川省-成都市-青白江区',
      address: '物流大道8号',
    });
  });
});
