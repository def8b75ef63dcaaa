import { client, get, post } from '@/network/operation';

export const SettleAccountServiceProxy = client('Bill/SettleAccount', {
  saveAndPay: post().body().result(),
  submitConsignmentPay: post().body().result(),
  getPayData: get(
    'PayWay',
    'ReceiverId',
    'ReceiverName',
    'ReceiverOrgCode',
    'ReceiverBusinessRole',
    'SettleAccountType',
    'IsUseReceiverName',
    'Belong',
    'IsOnlyDriverCaptionData',
    'DefaultReceiverId',
  ).result(),
  getDriverAppPayerAccountList: get('Condition', 'SkipCount', 'MaxResultCount').result(),
  getDriverAppTotalMoney: get('PayerId').result(),
  getDriverAppSettleAccountList: get(
    'Condition.PayerId',
    'Condition.BeginPayDate',
    'Condition.EndPayDate',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getDriverAppReceiveMoneyList: get(
    'Condition.PayerId',
    'Condition.JsId',
    'Condition.Key',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getAppReceiveMoneyList: get('Condition.JsId', 'SkipCount', 'MaxResultCount').result(),
  getDriverAppFee: get('consignmentId').result(),
  getDriverAppFeeList: get('Condition.ConsignmnetId', 'SkipCount', 'MaxResultCount').result(),
  getWaitPayConsignmentList: get(
    'Condition.PayStatus',
    'Condition.KeyValue',
    'Condition.BeginDate',
    'Condition.EndDate',
    'Condition.IsOnlyCount',
    'SkipCount',
    'MaxResultCount',
  ).result(),
});

export const StatementServiceProxy = client('Bill/Statement', {
  saveAccountAdjustment: post().body().result(),
});
