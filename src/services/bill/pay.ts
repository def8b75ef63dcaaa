import { client, get, post } from '@/network/operation';

export const PayServiceProxy = client('Bill/Pay', {
  confirmPrePayToDriver: post().body().result(),
  getDefaultReceiverWalletData: get('SettleAccountType', 'PayWay', 'ReceiverId').result(),
  getDriverProceedsStatistic: get('DriverId').result(),
  getAddPrePayList: get(
    'Condition.OrderDate_Start!',
    'Condition.OrderDate_End!',
    'Condition.ConsignmentNo',
    'Condition.DriverName',
    'Condition.KeyVal',
    'Condition.CarrierOrderCode',
    'Condition.Status',
    'Condition.HasPrePay',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getDriverPrePayRecodeList: get(
    'Condition.ReceiveStatus',
    'Condition.Date_Begin',
    'Condition.Date_End',
    'Condition.KeyVal',
    'SkipCount',
    'MaxResultCount',
  ).result(),
});

export const PayArouseServiceProxy = client('/Bill/PayArouse', {
  hasAppWallet: get().result(),
});

export const AggregationPayServiceProxy = client('Bill/AggregationPay', {
  createOrder: post().body().result(),
  refreshOrder: post().body().result(),
  getPayData: get('Id').result(),
});
