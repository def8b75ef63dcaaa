import { RoleEnum } from '@/config/enums/account';
import { AuditState } from '@/config/enums/certification';
import { GetUserAppLimitStore } from '@/config/settings/GetUserAppLimitStore';
import { GlobalData } from '@/config/settings/GlobalData';
import { Loads } from '@/network/Loads';
import { inSameTone } from '@/network/quietly';
import { forget, learn, take } from '@/network/take';
import type { UserInfo } from '@/services/auth/account';
import type { PatternSet } from '@/services/bill/patternSet';
import { AuthStore } from '@/stores/certification/AuthStore';

/** The side of the business for which the account is certified; until that is known, the one of the last time. */
export function roleOf({ shipperState, carrierState }: Partial<UserInfo>): RoleEnum {
  const isShipper = shipperState === AuditState.Audited;
  const isCarrier = carrierState === AuditState.Audited;
  if (isShipper && isCarrier) return RoleEnum.CarrierAndBroker;
  if (isCarrier) return RoleEnum.Carrier;
  if (isShipper) return RoleEnum.Broker;
  return GlobalData.getAudited() || RoleEnum.None;
}

/** Tells the other stores who the account is. */
export function handOnRecord(record: UserInfo): void {
  const isDriver = (record.driverState || AuditState.None) !== AuditState.None;
  GlobalData.setIsDriverAccount(isDriver);
  if (roleOf(record) !== GlobalData.getAudited()) forget('limits', 'role', 'patternSet');
  GlobalData.setAudited(roleOf(record));
  learn('account');
  if (isDriver) return void learn('certification');
  const goOn = inSameTone();
  // What follows needs the enterprise. A record that names none leaves the one that the phone has kept.
  void AuthStore.setEnterpriseId(record.enterpriseId || AuthStore.enterpriseId).then(() =>
    goOn(() => Loads.ask('record')),
  );
}

/** Resolves once the permissions of the account are in force. Drivers have none, nor has who isn't certified. */
export async function loadPermissions(): Promise<void> {
  if (GlobalData.getIsDriver() || GlobalData.getAudited() === RoleEnum.None) return void learn('limits');
  const answer = new Promise<void>((done, fail) => GetUserAppLimitStore.getUserAppLimit(done, fail));
  await take(answer, () => {}, 'limits');
  return answer;
}

/** Tells them how it does business. Belongs in an action. */
export function handOnPatternSet({ sourceOrderSet }: PatternSet): void {
  if (!sourceOrderSet) return;
  GetUserAppLimitStore.CarrierBidding = sourceOrderSet.carrierBidding ?? false;
  GetUserAppLimitStore.ShipperAppFirstPage = Math.max(0, sourceOrderSet.shipperAppFirstPage ?? 0);
}
