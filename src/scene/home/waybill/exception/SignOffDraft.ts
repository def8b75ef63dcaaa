import { actionBound } from 'mobx';
import { TimeUtil } from '@/config/time/TimeUtil';
import { readTime } from '@/platform/chinaTime';
import type { WaybillDetail } from '@/services/bill/consignment';
import { nodeCheck, nodeChecks, passesChecks, type NodeCheck } from '../nodes/nodeChecks';
import { NodeDraft, type NodeSource } from '../nodes/NodeDraft';
import type { NodeTime } from '../nodes/TransportNodeUtil';

const hint = (check: NodeCheck): NodeCheck => ({ ...check, kind: 'info' });

/** A missing quantity is out of range, too. */
const inRange = (quantity: 'addWeight' | 'removeWeight', limit: NodeCheck) =>
  hint({ ...limit, isRight: (draft) => parseFloat(draft.values[quantity]) > 0 && limit.isRight(draft) });

const checks = [
  hint(nodeChecks.addImages),
  hint(nodeChecks.removeImages),
  hint(nodeChecks.arriveGoodsImages),
  hint(nodeChecks.arriveStationImages),
  inRange('removeWeight', nodeChecks.signedLimit),
  inRange('addWeight', nodeChecks.loadedLimit),
  nodeCheck(({ values }) => values.addTime, 'appLogisticsHint:toast.selecttheloadingtime'),
  nodeChecks.deliveryTime,
  nodeCheck(({ values }) => values.removeTime, 'appLogisticsHint:toast.selectthereceipttime'),
  nodeCheck(({ values }) => values.arriveGoodsTime, 'appLogisticsHint:toast.selectthetimetoloadingpoint'),
  nodeCheck(({ values }) => values.arriveStationTime, 'stores.sig_14'),
  hint(nodeChecks.signCodeGiven),
];

/** The other time at the same place, and how many seconds later it is guessed to be. */
const partners = {
  arriveGoodsTime: ['addTime', 60],
  addTime: ['arriveGoodsTime', -60],
  arriveStationTime: ['removeTime', 60],
  removeTime: ['arriveStationTime', -60],
} as const satisfies Record<NodeTime, readonly [NodeTime, number]>;

const unlessZero = (quantity: string) => (Number(quantity) === 0 ? '' : quantity);

/** All four nodes of a waybill, entered at once in the driver's place. */
export class SignOffDraft extends NodeDraft<WaybillDetail> {
  constructor(source: NodeSource<WaybillDetail>) {
    super(source, source.detail.unitType || undefined);
    // What hasn't been weighed shows its placeholder, not a zero to delete.
    this.change({ addWeight: unlessZero(this.values.addWeight), removeWeight: unlessZero(this.values.removeWeight) });
    // A time that isn't set may come as one of the year 1.
    const unset = (Object.keys(partners) as NodeTime[]).filter((name) => !readTime(this.values[name]).isValid());
    this.change(Object.fromEntries(unset.map((name) => [name, ''])));
  }

  /** A time also fills its partner, as long as that has none. */
  @actionBound handleTime(name: NodeTime, time: string) {
    const [partner, seconds] = partners[name];
    this.values[name] = time;
    this.values[partner] ||= TimeUtil.format(Number(TimeUtil.getCurrentTimeStamp(time)) + seconds);
  }

  checkParam = () => passesChecks(this, checks);
}
