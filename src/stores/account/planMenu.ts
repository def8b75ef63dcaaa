import { RoleEnum } from '@/config/enums/account';
import { SourceOrderImplementWay } from '@/config/enums/plans';
import { GlobalData } from '@/config/settings/GlobalData';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import type { UserInfo } from '@/services/auth/account';
import type { PatternSet } from '@/services/bill/patternSet';

/** A choice of plans, as the shipper's plan list filters them. */
export interface PlanMenuEntry {
  readonly title: string;
  readonly value: SourceOrderImplementWay;
}

/** The kinds of plans that an account may have. */
export function planMenu(
  { enterpriseOrgCode }: Partial<UserInfo>,
  role: RoleEnum,
  { sourceOrderSet }: PatternSet,
): PlanMenuEntry[] {
  const { delegatePlatform, assignCarrier, carrierBidding, assignDrvier } = sourceOrderSet ?? {};
  const isOfPlatform = !enterpriseOrgCode || enterpriseOrgCode === GlobalData.getOrgCode();
  const sendsDrivers = assignDrvier && role === RoleEnum.CarrierAndBroker;
  const entries: [isOffered: boolean | undefined, title: TextKey, value: SourceOrderImplementWay][] = [
    [true, 'account.log_70', SourceOrderImplementWay.None],
    [delegatePlatform && !isOfPlatform, 'account.log_454', SourceOrderImplementWay.Delegate],
    [assignCarrier, 'account.log_460', SourceOrderImplementWay.Assign],
    [carrierBidding, 'account.log_466', SourceOrderImplementWay.Bidding],
    [sendsDrivers, 'account.log_476', SourceOrderImplementWay.Scramble],
    [sendsDrivers, 'account.log_486', SourceOrderImplementWay.Driver],
  ];
  return entries.filter(([isOffered]) => isOffered).map(([, title, value]) => ({ title: text(title), value }));
}
