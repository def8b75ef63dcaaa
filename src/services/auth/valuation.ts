import type { MantissaTypeEnum, MantissaWayEnum } from '@/config/enums/fees';
import type { BalanceTypeEnum } from '@/config/enums/settlement';
import { client, get } from '@/network/operation';

export interface ValuationStrategy {
  isStepMetering?: boolean;
  carrierBalanceType?: BalanceTypeEnum;
  carrierIsRiseWeight?: boolean;
  shipperBalanceType?: BalanceTypeEnum;
  shipperIsRiseWeight?: boolean;
  /** Lost cargo is deducted. */
  isCargoDamange?: boolean;
  /** The tail of the sum is rounded by the two rules below. */
  isDriverPayAccounts?: boolean;
  payMantissaType?: MantissaTypeEnum;
  driverPayAccountsWay?: MantissaWayEnum;
}

export const ValuationServiceServiceProxy = client('Auth/ValuationService', {
  getValuationStrategyDetail: get('Id').result<ValuationStrategy>(),
});
