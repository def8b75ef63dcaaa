import type { PublicIsEnabled } from '@/config/enums/dictionaries';
import type { InformationFeeOperateTypeEnum, InformationFeeTypeEnum } from '@/config/enums/fees';
import { client, get } from '@/network/operation';
import type { Page } from '../page';

export interface InformationFeeBalance {
  recharge?: number;
  charging?: number;
  balance?: number;
  totalRecharge?: number;
  totalCharging?: number;
}

export interface InformationFeeEntry {
  informationFeeOperateType?: InformationFeeOperateTypeEnum;
  informationFeeOperateType_Text?: string;
  orderNo?: string;
  creationTime?: string;
  amount: number;
}

export interface InformationFeeRule {
  isEnabled?: PublicIsEnabled;
  /** "one" charges a fixed fee for each waybill, "proportion" a percentage. */
  informationFeeType?: InformationFeeTypeEnum;
  informationFeeVal: number | null;
  balance: number;
}

export const EnterpriseInformationFeeServiceServiceProxy = client('Auth/EnterpriseInformationFeeService', {
  getBalanceDetailList: get(
    'Condition.EnterpriseId',
    'Condition.StrTime',
    'Condition.EndTime',
    'Condition.InformationFeeOperateType',
    'Condition.OrderNo',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<InformationFeeEntry>>(),
  getBalanceInfo: get(
    'EnterpriseId',
    'StrTime',
    'EndTime',
    'InformationFeeOperateType',
    'OrderNo',
  ).result<InformationFeeBalance>(),
  isOpenInformationFee: get().result(),
  getInformationFeeByPartyB: get('enterpriseId').result<InformationFeeRule>(),
});
