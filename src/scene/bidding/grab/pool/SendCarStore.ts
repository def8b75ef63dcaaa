/*
 * Holds what the user enters to send the car of one grab, fills in the rest from the grab and the
 * line's price, and submits it. load asks for the line price and the offer, whose answers land in
 * observable fields. values lays the user's entries over the defaults, and body turns the result
 * into the request. sendCar hands sendOnce both the sending and a way to learn from the server
 * whether the car has gone.
 */
import { actionBound, computed, observableRef } from 'mobx';
import { sendOnce, watchForNew } from '@/components/buttons/sendOnce';
import { shows } from '@/components/list/findRow';
import { VehiclesType } from '@/config/enums/cars';
import { GoodsUnitTypeEnum } from '@/config/enums/goods';
import { DriverScrambleStatus, ScrambleClassEnum } from '@/config/enums/grabbing';
import { ChannelMode } from '@/config/enums/plans';
import { decimal, figure } from '@/config/money/decimal';
import { FormatDecimal } from '@/config/money/FormatDecimal';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { LinePrice } from '@/services/bill/order';
import type { Scramble, ScrambleDispatch } from '@/services/bill/scramble';
import { BillReview } from '@/services/facades';
import { unlessFalse } from '@/services/unlessFalse';
import { Questions } from '@/stores/Questions';
import { whileWaiting } from '@/stores/change';
import { latestWaybills } from '@/stores/dispatch/latestWaybills';
import { getCarrierLinePrice } from '@/stores/dispatch/priceLookups';
import type { PoolEntry } from './poolEntry';
import { wholePool } from './wholePool';

interface SendCarValues {
  readonly sendPrice: string;
  readonly sendWeight: string;
  readonly comment: string;
  readonly imageList: readonly string[];
}

/** What was grabbed, else what the truck carries. */
function usualWeight({ qty, carryCapacity, proportion }: PoolEntry): string {
  // The capacity divided by the proportion stands in for a missing qty: 30 at a proportion of 1.5
  // makes 20. A proportion of 0 gives 0 rather than a division by zero.
  const load = figure(proportion) ? decimal(figure(carryCapacity)).div(figure(proportion)) : 0;
  return FormatDecimal.formatMoneyNumber(figure(qty) || load);
}

/** The form with which the car of one grab is sent. */
export class SendCarStore {
  readonly questions = new Questions();

  /**
   * Only the fields that the user has changed. The reference alone is observed, so change has to
   * put a new object here; altering the old one would update nothing.
   */
  @observableRef private accessor typed: Partial<SendCarValues> = {};
  @observableRef private accessor line: LinePrice | undefined;
  @observableRef accessor scrambleDetail: Scramble | undefined;

  constructor(private readonly data: PoolEntry) {}

  /** Trucks are counted, not weighed. */
  get isCube(): boolean {
    return [this.data.publishUnitType, this.data.biddingPublishUnitType].includes(GoodsUnitTypeEnum.Cube);
  }

  /** The line's price takes the place of what would be agreed by telephone. */
  private get fixedPrice(): number {
    // 0 means that no price is fixed: another class of grab, a line without a price, or an answer
    // that hasn't come yet.
    return this.data.scrambleClass === ScrambleClassEnum.TelReserve ? figure(this.line?.freightPrice) : 0;
  }

  get isPriceEditable(): boolean {
    return !this.fixedPrice;
  }

  /** The line's quantity only stands where the user has typed none. */
  @computed get values(): SendCarValues {
    const sendWeight = this.isCube ? '1' : String(figure(this.line?.loadingQty) || usualWeight(this.data));
    const fixed = !this.isPriceEditable && { sendPrice: String(this.fixedPrice) };
    // Later spreads win. With a typed price of 100 and a fixed one of 120, sendPrice is '120';
    // where no price is fixed, fixed is false and spreads to nothing, so '100' stands. A field
    // that the user has emptied stays empty.
    return { sendPrice: '', sendWeight, comment: '', imageList: [], ...this.typed, ...fixed };
  }

  private get body(): ScrambleDispatch {
    const { data, values } = this;
    return {
      carId: data.carId,
      plateNumber: data.plateNumber,
      trailerCarId: data.trailerCarId,
      trailerPlateNumber: data.trailerPlateNumber,
      qty: figure(values.sendWeight),
      scrambleId: data.scrambleInfoId,
      driverScrambleId: data.id,
      scramblePicStr: values.imageList[0] ?? '',
      carType: data.carType,
      comment: values.comment,
      vehiclesType: VehiclesType.CargoTruck,
      channel: ChannelMode.App,
      telPrice: figure(values.sendPrice),
    };
  }

  @actionBound change(changes: Partial<SendCarValues>) {
    this.typed = { ...this.typed, ...changes };
  }

  /** Whether the car has been sent; the user has been told either way. */
  async sendCar(): Promise<boolean> {
    // Read once, so that the sending and the search for its result speak of the same values even
    // if the user types on.
    const { body } = this;
    const doneText = 'appLogisticsHint:toast.carsentsuccessfully';
    return sendOnce({
      subject: `send ${body.driverScrambleId}`,
      send: async () => {
        const isSent = unlessFalse(await whileWaiting(BillReview.getScrambleService().submitScramble(body)));
        if (isSent) Toast.success(text(doneText));
        return isSent;
      },
      watch: async () => {
        const find = await this.watchWaybill(body);
        // The grab's status is asked first; until that shows the car as sent, the waybills aren't
        // searched.
        return async () => (await this.isSent()) && find();
      },
      deed: 'dispatch',
      doneText,
    });
  }

  /** A colleague may have sent it, at another price. The waybill of another carrier has a price of its own. */
  private async watchWaybill({ plateNumber, telPrice }: ScrambleDispatch): Promise<() => Promise<boolean>> {
    // A telPrice of 0 adds no condition, so the plate alone has to match.
    const sent = { carNo: plateNumber, ...(telPrice && { freightPrice: telPrice }) };
    const order = { 'Condition.CarrierOrderId': this.data.carrierOrderId };
    const likeThis = async () => (await latestWaybills(order)).filter((made) => shows(made, sent)).map(({ id }) => id);
    // For another carrier's grab, or where this first look at the waybills fails, find is falsy
    // and the grab's status alone decides.
    const find = !this.data.agentCarrierId && (await watchForNew(likeThis)().catch(() => undefined));
    return async () => !find || !!(await find());
  }

  private async isSent(): Promise<boolean> {
    const { id, scrambleInfoId = '' } = this.data;
    const pool = await BillReview.getScrambleService().getDriverScrambleListByBillId(wholePool(scrambleInfoId));
    // A grab that is no longer in the pool counts as not sent.
    const now = pool?.items?.find((grab) => grab.id === id);
    return now?.status === DriverScrambleStatus.AssginTurcked;
  }

  /**
   * Waits for neither answer. Without a carrier order no line price is asked for: the price stays
   * open to the user and the weight comes from the grab.
   */
  load(): void {
    const { carrierOrderId, scrambleInfoId } = this.data;
    if (carrierOrderId) {
      void this.questions.insist(
        'line price',
        () => getCarrierLinePrice(carrierOrderId),
        ({ linePrice }) => (this.line = linePrice),
      );
    }
    void this.questions.ask(
      'offer',
      () => BillReview.getScrambleService().getScrambleDetail(scrambleInfoId),
      (offer) => (this.scrambleDetail = offer),
    );
  }
}
