import type { TransportFeeTypeEnum } from '@/config/enums/fees';
import { client, get } from '@/network/operation';

/** A fee that raises or lowers a freight. */
export interface TransportFee {
  /** Missing on a row that is not saved yet. */
  id?: string;
  transportFeeId?: string;
  name?: string;
  type?: string;
  /** A text on a row that is not saved yet. */
  fee?: number | string;
  remark?: string;
  createTime?: string;
  operInfo?: string;
  m_Type?: TransportFeeTypeEnum;
  m_Type_Text?: string;
}

export const TransportFeeRelationServiceServiceProxy = client('Bill/TransportFeeRelationService', {
  getTransportFeeLogList: get(
    'Condition.PId',
    'Condition.From',
    'Condition.Target',
    'Condition.FeeId',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getTransportFeeRelationList: get('PId', 'SumFlag', 'From', 'Target', 'FeeId').result<TransportFee[]>(),
});
