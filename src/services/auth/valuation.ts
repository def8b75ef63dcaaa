import { client, get } from '@/network/operation';

export interface ValuationStrategy {
  isStepMetering?: boolean;
  carrierBalanceType?: string;
  carrierIsRiseWeight?: boolean;
  shipperBalanceType?: string;
  shipperIsRiseWeight?: boolean;
  /** Lost cargo is deducted. */
  isCargoDamange?: boolean;
  /** The tail of the sum is rounded by the two rules below. */
  isDriverPayAccounts?: boolean;
  payMantissaType?: string;
  driverPayAccountsWay?: string;
}

export const ValuationServiceServiceProxy = client('Auth/ValuationService', {
  getValuationStrategyDetail: get('Id').result<ValuationStrategy>(),
});
