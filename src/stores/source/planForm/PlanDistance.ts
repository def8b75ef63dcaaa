import { action, computed, observable, observableRef, reaction } from 'mobx';
import { DistanceTypeEnum } from '@/config/enums/routes';
import { decimal } from '@/config/money/decimal';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { RoadDistances } from '@/services/bill/sourceOrder';
import { BillReview } from '@/services/facades';
import { AuthFieldSettingStore } from '../../certification/AuthFieldSettingStore';
import type { PlanCargo } from './PlanCargo';
import type { PlanRoute, RouteOwner } from './PlanRoute';

interface DistanceOwner extends RouteOwner {
  readonly route: PlanRoute;
  readonly cargo: PlanCargo;
}

/** How long the way is: as typed, as fixed for line and goods, or as the server estimates it. */
export class PlanDistance {
  @observable accessor type: DistanceTypeEnum = DistanceTypeEnum.None;
  @observableRef private accessor estimated: { ends: string; distances: RoadDistances } | undefined;

  constructor(private readonly owner: DistanceOwner) {}

  /** Kilometres; 0 unless both the line and the goods are priced by them. */
  @computed get fixedPriceNumber(): number {
    const [line, goods] = [this.owner.route.fixedPrice, this.owner.cargo.fixedPrice];
    return (line && goods && (line.fixedMileage || goods.fixedMileage)) || 0;
  }

  get isEstimated(): boolean {
    return !this.fixedPriceNumber && !AuthFieldSettingStore.HandwrittenDistance.isRequired;
  }

  /** Longitude and latitude of both ends; empty while one of them is unknown. */
  @computed get way(): string {
    const ends = [this.owner.deliver.address, this.owner.receive.address];
    return ends.every((end) => Number(end?.longitude))
      ? ends.flatMap((end) => [Number(end?.longitude), Number(end?.latitude) || 0]).join()
      : '';
  }

  /** Tells the way from any other, also while it has no coordinates. */
  @computed private get ends(): string {
    const { deliver, receive } = this.owner;
    return [deliver, receive].flatMap(({ unit, address }) => [unit?.id, address?.id]).join() + this.way;
  }

  /** An estimate holds for the way that it was made for. */
  @computed get estimate(): RoadDistances {
    return this.estimated?.ends === this.ends ? this.estimated.distances : {};
  }

  /** What the plan is saved with. */
  @computed get chosen(): { receivingDistance: string; receivingDistanceMetre: number | '' } {
    const kilometres = this.owner.route.handwrittenDistance || this.fixedPriceNumber;
    if (kilometres) {
      return {
        receivingDistance: `${kilometres}KM`,
        receivingDistanceMetre: decimal(kilometres).times(1000).toNumber(),
      };
    }
    const { estimate } = this;
    const [words, metres] =
      this.type === DistanceTypeEnum.NoFast
        ? [estimate.routineRoadDistanceDescribe, estimate.routineRoadDistance]
        : [estimate.thruwayFristDistanceDescribe, estimate.thruwayFristDistance];
    return { receivingDistance: words ?? '', receivingDistanceMetre: metres ?? '' };
  }

  @action setType(type: DistanceTypeEnum): void {
    this.type = type;
  }

  @action setEstimate(distances: RoadDistances, ends = this.ends): void {
    this.estimated = { ends, distances };
  }

  /** Estimates every way that the form comes to; answers with what ends that. */
  follow(): () => void {
    const endsToEstimate = () => this.isEstimated && this.way && this.ends;
    return reaction(endsToEstimate, (ends) => ends && void this.getDistance(), { fireImmediately: true });
  }

  /** Resolves with whether there is a distance to show. */
  async getDistance(): Promise<boolean> {
    const { way, ends } = this;
    if (!this.isEstimated || !way) return !!this.fixedPriceNumber;
    const [fromLongitude = 0, fromLatitude = 0, toLongitude = 0, toLatitude = 0] = way.split(',').map(Number);
    const toast = Toast.loading(text('appLogisticsHint:toast.calculatingnow'));
    return this.owner.questions
      .ask(
        'distance',
        () => BillReview.getSourceOrderService().computeDistance(fromLongitude, fromLatitude, toLongitude, toLatitude),
        (distances) => this.setEstimate(distances ?? {}, ends),
      )
      .finally(toast.hide);
  }
}
