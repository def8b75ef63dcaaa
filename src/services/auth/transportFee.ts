import { client, get } from '@/network/operation';
import type { Page } from '../page';

/** A kind of fee by which a freight can be raised or lowered. */
export interface TransportFeeKind {
  id: string;
  name?: string;
  /** "add" or "reduce". */
  type?: string;
  type_Text?: string;
}

export const TransportFeeServiceServiceProxy = client('Auth/TransportFeeService', {
  getTransportFeeList: get('Condition.Name', 'Condition.Type', 'SkipCount', 'MaxResultCount').result(),
  getCombox: get('Condition.Name', 'SkipCount', 'MaxResultCount').result<Page<TransportFeeKind>>(),
});
