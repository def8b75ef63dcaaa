import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { TransportStatusEnum } from '@/config/enums/waybills';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { TimeUtil } from '@/config/time/TimeUtil';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { StoredTransportNode, TransportNode } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';

const { Loadable, OnRoad, Arrived, Acceptance } = TransportStatusEnum;

/** The four nodes of a waybill in one record: "arriveGoods" at the loading point, "add", "arriveStation", "remove". */
export type TransportNodeInfo = ReturnType<typeof handleData>;

/** Of several entries for one node the last counts. */
function handleData(list: readonly StoredTransportNode[] | null | undefined) {
  const entryOf = (name: TransportStatusEnum) => list?.findLast(({ node }) => node === name);
  const picturesOf = (name: TransportStatusEnum) => entryOf(name)?.attachs?.split(',').filter(Boolean) ?? [];
  const [load, sign] = [entryOf(OnRoad), entryOf(Acceptance)];
  return {
    unitType: list?.find(({ unitType }) => unitType)?.unitType,
    signCode: sign?.transportCode ?? '',
    arriveGoodsTime: entryOf(Loadable)?.transportTime ?? '',
    addTime: load?.transportTime ?? '',
    arriveStationTime: entryOf(Arrived)?.transportTime ?? '',
    removeTime: sign?.transportTime ?? '',
    addTonNumber: String(load?.tonNumber ?? 0),
    addUnitAmount: String(load?.unitAmount ?? 0),
    removeTonNumber: String(sign?.tonNumber ?? 0),
    removeUnitAmount: String(sign?.unitAmount ?? 0),
    arriveGoodsImages: picturesOf(Loadable),
    addImages: picturesOf(OnRoad),
    arriveStationImages: picturesOf(Arrived),
    removeImages: picturesOf(Acceptance),
    loadRemark: load?.remark ?? undefined,
    signRemark: sign?.remark ?? undefined,
  };
}

export type NodeTime = Extract<keyof TransportNodeInfo, `${string}Time`>;
export type NodePictures = Extract<keyof TransportNodeInfo, `${string}Images`>;

/** What each time is missed with, and what says that it comes too early. */
const timeMessages = [
  ['stores.sig_12', 'stores.sig_20'],
  ['stores.sig_13', 'stores.sig_21'],
  ['stores.sig_14', 'stores.sig_22'],
  ['stores.sig_15', 'stores.sig_23'],
] as const;

const MISSING = 1;
const OUT_OF_ORDER = 2;

function getMsg(position: number, kind: number): string {
  const key = timeMessages[position]?.[kind - 1];
  return key ? text(key) : '';
}

/** The year 1, which servers write for a time that isn't set, lies before all others. */
const secondsOf = (time = '1970-01-01') =>
  time.startsWith('0001') ? -Infinity : Number(TimeUtil.getCurrentTimeStamp(time));

/** Whether the times, earliest node first, are all there and in order. The user is told of the first that isn't. */
function checkTimes(times: readonly string[]): boolean {
  const missing = times.findIndex((time) => !time);
  const early = times.findIndex((time, position) => secondsOf(time) < secondsOf(times[position - 1]));
  if (missing >= 0) Toast.fail(getMsg(missing, MISSING));
  else if (early >= 0) Toast.fail(getMsg(early, OUT_OF_ORDER));
  return times.length > 0 && missing < 0 && early < 0;
}

/** What a loading or a signing weighs. */
type Weighed = Pick<TransportNode, 'tonNumber' | 'unitAmount' | 'remark'>;

/** The rows of a request, in the order that the server wants: it is not that of time. */
function getTransportList(
  nodes: Pick<TransportNodeInfo, NodeTime | NodePictures>,
  loaded: Weighed,
  signed: Weighed,
): TransportNode[] {
  const row = (node: TransportStatusEnum, time: NodeTime, pictures: NodePictures, weighed?: Weighed) => ({
    node,
    transportTime: nodes[time],
    tonNumber: 0,
    unitAmount: 0,
    attachs: nodes[pictures].join(','),
    comment: '',
    serialNumber: 1,
    ...weighed,
  });
  return [
    row(Acceptance, 'removeTime', 'removeImages', signed),
    row(OnRoad, 'addTime', 'addImages', loaded),
    row(Loadable, 'arriveGoodsTime', 'arriveGoodsImages'),
    row(Arrived, 'arriveStationTime', 'arriveStationImages'),
  ];
}

/** A truck that is hired whole is one unit, whatever it weighs. */
const getUnitAmount = (unitType: GoodsUnitTypeEnum | undefined, quantity: string) =>
  FormatDecimal.formatWeightNumber(unitType === GoodsUnitTypeEnum.Cube ? 1 : quantity);

/** The rows that confirm the nodes as they are stored. */
function getStoredList(nodes: TransportNodeInfo, unitType = nodes.unitType): TransportNode[] {
  const weighed = (tons: string, quantity: string) => ({
    tonNumber: FormatDecimal.formatWeightNumber(tons),
    unitAmount: getUnitAmount(unitType, quantity),
  });
  const loaded = weighed(nodes.addTonNumber, nodes.addUnitAmount);
  return getTransportList(nodes, loaded, weighed(nodes.removeTonNumber, nodes.removeUnitAmount));
}

/** Reads the transport nodes of a waybill, checks their times, and writes them for a request. */
export const TransportNodeUtil = {
  getTransportInfo: async (consignmentId: string) =>
    handleData(await BillReview.getConsignmentService().getTransportInfo(consignmentId)),
  handleData,
  checkTimes,
  getMsg,
  getUnitAmount,
  getTransportList,
  getStoredList,
};
