/*
 * Holds the edit of one end of a waybill's route, between the screen that collects it and the
 * request that saves it. What the checks, the map and the request read is merged anew on each read
 * from the waybill handed in, the stored region that is fetched later, and the user's choices,
 * which win. Picking a region or a place replaces the layer of choices, and so shows up in the
 * merged values at once. checkParam judges the merged result and submit sends it.
 */
import { action, observableRef, runInAction } from 'mobx';
import { demand } from '@/components/form/demand';
import { CounterCheckAddress, filterAddress, type MapPlace } from '@/components/map/addressHelpers';
import type { RegionChoice } from '@/components/region/RegionRow';
import type { AddressInput, WaybillDetail, WaybillRegion } from '@/services/bill/consignment';
import { BillReview } from '@/services/facades';
import { Tools } from '@/stores/certification/Tools';

export type AddressedWaybill = Pick<WaybillDetail, 'id' | `${'delivery' | 'receiving'}${'Area' | 'Address'}`>;

/**
 * Empty strings, not absent keys: spread over the stored values they blank the region, so that
 * checkParam then asks for one.
 */
const NO_REGION = { provinceID: '', cityID: '', districtID: '', areaName: '' };

/**
 * Empty name parts are dropped before joining, so a region without a district gives "A-B" and an
 * empty districtID.
 */
const regionOf = ({ province, city, district }: RegionChoice) => ({
  provinceID: province.id ?? '',
  cityID: city.id ?? '',
  districtID: district?.id ?? '',
  areaName: [province.name, city.name, district?.name].filter(Boolean).join('-'),
});

/** One end of a waybill while the user moves it. */
export class AddressChange {
  @observableRef private accessor stored: WaybillRegion | undefined;
  /** Lies over what is stored, however late that comes. */
  @observableRef private accessor chosen: Partial<AddressInput> = {};

  constructor(
    private readonly info: AddressedWaybill,
    private readonly isReceive: boolean,
  ) {}

  get values(): AddressInput {
    const { info, isReceive, stored } = this;
    return {
      provinceID: stored?.provinceID ?? '',
      cityID: stored?.cityID ?? '',
      districtID: stored?.districtID ?? '',
      areaName: (isReceive ? info.receivingArea : info.deliveryArea) ?? '',
      address: (isReceive ? info.receivingAddress : info.deliveryAddress) ?? '',
      longitude: stored?.longitudes ?? 0,
      latitude: stored?.latitudes ?? 0,
      ...this.chosen,
    };
  }

  get regionOnMap(): string {
    return filterAddress(...Tools.addrArray(this.values.areaName));
  }

  async getAddressInfo() {
    // The service takes 2 for the receiving end and 1 for the delivery end, and the answer has a
    // field for each.
    const answer = await BillReview.getConsignmentService().getConsignmentAddress(this.info.id, this.isReceive ? 2 : 1);
    // After an await the code no longer runs inside an action, so the change needs its own.
    runInAction(() => (this.stored = this.isReceive ? answer?.recAddress : answer?.delAddress));
  }

  /** A place that was picked in another region doesn't lie in this one. */
  @action chooseRegion(region: RegionChoice) {
    // With district 12 in force, choosing 12 again keeps a picked point. Choosing 13 drops it, and
    // address and coordinates fall back to the stored ones, which checkParam rejects until a new
    // place is picked.
    const { districtID } = this.values;
    const isElsewhere = !!districtID && districtID !== region.district?.id;
    this.chosen = { ...(isElsewhere ? {} : this.chosen), ...regionOf(region) };
  }

  /** A place in a region that we don't know must not go out under the region of the one before. */
  @action choosePlace(place: MapPlace) {
    const { address, longitude, latitude } = place;
    const region = CounterCheckAddress(place);
    this.chosen = { ...(region ? regionOf(region) : NO_REGION), address, longitude, latitude };
  }

  checkParam(): boolean {
    const { provinceID, cityID, districtID, areaName, address, longitude, latitude } = this.values;
    // The order matters, since only the first failure is reported. A coordinate of 0 counts as
    // missing. The last check wants at least one coordinate to differ from the stored point, so a
    // new region name alone isn't enough.
    const checks = [
      [this.info.id, 'appLogisticsHint:toast.waybillnumberdoesnotexist'],
      [areaName, 'appLogisticsHint:toast.pleaseselectaregion'],
      [address, 'appLogisticsHint:toast.pleaseenterdetailedaddress'],
      [
        provinceID && cityID && districtID && Number(longitude) && Number(latitude),
        'appLogisticsHint:toast.addressinformationacquisition',
      ],
      [
        longitude !== this.stored?.longitudes || latitude !== this.stored.latitudes,
        'appLogisticsHint:toast.pleasemodifytheaddressagain',
      ],
    ] as const;
    return checks.every(([isRight, message]) => demand(!!isRight, message, 'plain'));
  }

  /**
   * Sends the merged values as they are, so checkParam has to pass first.
   */
  submit() {
    const service = BillReview.getConsignmentService();
    const consignmentID = this.info.id;
    return this.isReceive
      ? service.updateReceiveAddress({ consignmentID, receiveAddressInput: this.values })
      : service.updateDeliveryAddress({ consignmentID, deliveryAddressInput: this.values });
  }
}
