import { TaxValueMode } from '@/config/enums/fees';
import { AssignMode, ShipperAssignDriverTypeEnum, SourceOrderPattern, SourceOrderTrend } from '@/config/enums/plans';
import type { PatternSet } from '@/services/bill/patternSet';

/** What the shipper of a plan may do. */
export interface Rights {
  readonly ways: NonNullable<PatternSet['sourceOrderSet']>;
  readonly drivers: NonNullable<PatternSet['carrierOrderSet']>;
  /** It is certified as a carrier too. */
  readonly hasTrucks: boolean;
  /** It carries for the platform, and so can't leave its freight to it. */
  readonly isPlatformsOwn: boolean;
}

const allowed = <const Value>(...table: readonly (readonly [Value, unknown])[]): Value[] =>
  table.filter(([, isAllowed]) => isAllowed).map(([value]) => value);

export const businessModelsOf = ({ ways }: Rights): SourceOrderPattern[] =>
  allowed<SourceOrderPattern>(
    [SourceOrderPattern.Normal, true],
    [SourceOrderPattern.Dinas, ways.openDinas],
    [SourceOrderPattern.CityDelivery, ways.cityDistribution],
  );

export const targetsOf = ({ ways, hasTrucks, isPlatformsOwn }: Rights, isPlan: boolean) =>
  allowed<SourceOrderTrend>(
    [SourceOrderTrend.CarrierOrder, ways.carrierBidding || ways.assignCarrier],
    [SourceOrderTrend.Consignment, ways.assignDrvier && hasTrucks && !isPlan],
    [SourceOrderTrend.PlatformAppoint, ways.delegatePlatform && !isPlatformsOwn],
  );

export function modesOf({ ways, drivers }: Rights, target: SourceOrderTrend | undefined, isPlan: boolean) {
  const toCarriers = target === SourceOrderTrend.CarrierOrder;
  const toDrivers = target === SourceOrderTrend.Consignment;
  const onlyShows = ways.orderType_OnlyShowSource && !ways.orderType_NetWorkGoods && !ways.orderType_MatchBusiness;
  return allowed<AssignMode>(
    [AssignMode.Delegate, target === SourceOrderTrend.PlatformAppoint],
    [AssignMode.Scramble, toDrivers && drivers.driverScramble],
    [AssignMode.Driver, toDrivers && drivers.assignDriver && !onlyShows],
    [AssignMode.Assign, toCarriers && ways.assignCarrier],
    [AssignMode.Bidding, toCarriers && ways.carrierBidding && isPlan],
  );
}

export function businessTypesOf({ ways }: Rights, mode: AssignMode | undefined) {
  if (!ways.assignDrvier || (mode !== AssignMode.Scramble && mode !== AssignMode.Driver)) return [];
  return allowed<ShipperAssignDriverTypeEnum>(
    [ShipperAssignDriverTypeEnum.NetWorkGoods, ways.orderType_NetWorkGoods],
    [ShipperAssignDriverTypeEnum.MatchBusiness, ways.orderType_MatchBusiness],
    [ShipperAssignDriverTypeEnum.OnlyShowSource, ways.orderType_OnlyShowSource && mode === AssignMode.Scramble],
  );
}

export const taxModesOf = (withFee: boolean, withoutFee: boolean) =>
  allowed<TaxValueMode>([TaxValueMode.HaveTax, withFee], [TaxValueMode.NoTax, withoutFee]);
