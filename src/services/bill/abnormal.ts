import type { ReceiptStatusEnum } from '@/config/enums/receipts';
import { client, get } from '@/network/operation';
import { searchSortPage, type Page } from '../page';
import type { CarrierOrder } from './carrierOrder';
import type { DriverException, Waybill } from './consignment';

export interface AbnormalCarrierOrder extends CarrierOrder {
  createTime?: string;
}

export interface AbnormalWaybill extends Waybill {
  consignmentId: string;
  receiptStatus?: ReceiptStatusEnum;
  revocable?: boolean;
  /** The waybill may be signed off in one step. */
  signable?: boolean;
}

export const AbnormalServiceProxy = client('Bill/Abnormal', {
  carrierOrderAbnormalList: get('Condition.TimeStart!', 'Condition.TimeEnd!', ...searchSortPage).result<
    Page<AbnormalCarrierOrder>
  >(),
  consignmentAbnormalList: get(
    'Condition.Status',
    'Condition.LoadAditStatus',
    'Condition.ShipperName',
    'Condition.ReceivingAddress',
    'Condition.DeliveryAddress',
    'Condition.TimeStart!',
    'Condition.TimeEnd!',
    ...searchSortPage,
  ).result<Page<AbnormalWaybill>>(),
  getDriverExceptionList: get(
    'Condition.ExceptionType',
    'Condition.BillDateStart',
    'Condition.BillDateEnd',
    'Condition.ReplyerStatus',
    'Condition.ShipperStatus',
    'Condition.TimeStart!',
    'Condition.TimeEnd!',
    ...searchSortPage,
  ).result<Page<DriverException>>(),
});
