/*
 * Declares the calls under Bill/OilCard for cards, their passwords, transfers, consumption and
 * filling stations. The HTTP method does not always show what a call does: getMyOilCard is a PUT
 * marked as 'read', and driverConsume is a GET marked as 'write'. Go by the mark when deciding
 * whether a call may be repeated.
 */
import type { OilCardDepositWay, OilCardStatus, OilCardTransferStatus } from '@/config/enums/oilCards';
import { client, get, post, put } from '@/network/operation';
import type { Page } from '../page';

/**
 * The single card answered by getMyOilCard. Its amount is called totalBalance, whereas the rows of
 * getOwnOilCardList have balance, so the two shapes cannot stand in for each other.
 */
export interface OilCard {
  cardNum?: string;
  agentName?: string;
  status?: OilCardStatus;
  totalBalance?: number;
}

export interface OwnOilCard {
  cardNum?: string;
  agentName?: string;
  balance?: number;
}

/**
 * A row of getMyOilCardOrderList. Branch on transactionStatus and keep status_Text for display;
 * either may be missing.
 */
export interface OilCardRecord {
  depositWay?: OilCardDepositWay;
  transactionStatus?: OilCardTransferStatus;
  status_Text?: string;
  transferAmount?: number;
  transferSerialNum?: string;
  tradeTime?: string;
}

/**
 * The card number has a different filter name from list to list: Condition.CardNum for transfers,
 * consumption and own cards, but Condition.OilCardNum for getMyOilCardOrderList. In the answers of
 * validPayPassword and myOildCardExists the flag is optional, so only an explicit true confirms
 * the password or the card.
 */
export const OilCardServiceProxy = client('Bill/OilCard', {
  driverOilCard: post(),
  createDriverOilCard: post().body<{ driverId: string; belong?: string }>().result(),
  openMyCompanyOilCard: post().result(),
  getMyOilCard: put().as('read').body<{ belong?: string; isRefresh: boolean }>().result<OilCard>(),
  getMyConsumeUrl: get().result(),
  updateMyMobileRetry: post().body().result(),
  updatePayPassword: post().body().result(),
  validPayPassword: post('password').as('trifle').result<{ isSuccess?: boolean; message?: string }>(),
  getTransferOrderList: get(
    'Condition.CardNum!',
    'Condition.DepositWay',
    'Condition.DepositChannel',
    'Condition.Status',
    'Condition.TradeStartTime',
    'Condition.TradeEndTime',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getMyOilCardOrderList: get(
    'Condition.DepositWay',
    'Condition.DepositChannel',
    'Condition.Status',
    'Condition.TradeStartTime',
    'Condition.TradeEndTime',
    'Condition.OilCardNum!',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<OilCardRecord>>(),
  getOilCardConsumeList: get(
    'Condition.Status',
    'Condition.PayStatus',
    'Condition.CardNum',
    'Condition.StartTime',
    'Condition.EndTime',
    'Condition.TruckerId',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getOwnOilCardList: get('Condition.CardNum', 'SkipCount', 'MaxResultCount').result<Page<OwnOilCard>>(),
  getOwnOilCard: get().result(),
  getStations: get(
    'Condition.DriverLongitude',
    'Condition.DriverLatitude',
    'Condition.si_id',
    'Condition.KeyWords',
    'Condition.fuel_name',
    'Condition.stationHighspeedType',
    'Condition.stationPaychannelEnum',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  driverConsume: get('DriverId', 'si_id!', 'car_no!', 'OilCardNumber', 'fuel_no', 'money', 'AccountType')
    .as('write')
    .result(),
  getConsumeDetail: get('OrderId!').result(),
  getTransferOrderDetail: get('OrderId!').result(),
  findOilCardPwd: post().body(),
  myOildCardExists: get().result<{ exists?: boolean }>(),
});
