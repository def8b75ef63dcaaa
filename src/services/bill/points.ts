/*
 * Declares the calls for the points that drivers collect: levels, ranking and sign-in, the goods
 * offered for points, and the orders that exchange points for goods. Only the list of levels has
 * typed rows; the other results reach the caller without a declared shape.
 */
import { client, get, post } from '@/network/operation';
import type { Page } from '../page';

/**
 * The title may be missing, so use the id to tell levels apart.
 */
export interface PointsLevel {
  id: string;
  title?: string;
}

export const IntegralServiceProxy = client('Bill/Integral', {
  getIntegralLevelList: get('Condition.Title', 'SkipCount', 'MaxResultCount').result<Page<PointsLevel>>(),
  addorUpdateIntegralLevel: post().body(),
  driverLevelSort: post(),
  driverSignIn: post(),
  getDriverRankList: get('Condition.DriverName', 'Condition.DriverMobileNo', 'SkipCount', 'MaxResultCount').result(),
  getIntegralListByDriverId: get(
    'Condition.DriverId',
    'Condition.StarTime',
    'Condition.EndTime',
    'Condition.Node',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getDriverIntegralInfo: get('DriverId').result(),
});

/**
 * The two lists build on each other: integralGoods_List can be narrowed by GoodsClassifyId to one
 * class of goods.
 */
export const IntegralMallServiceProxy = client('Bill/IntegralMall', {
  integralGoodsClassify_List: get(
    'Condition.GoodsClassifyName',
    'Condition.ShowDisabled',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  integralGoods_List: get(
    'Condition.GoodsName',
    'Condition.GoodsClassifyId',
    'Condition.UnitName',
    'Condition.ListingStatus',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  integralGoods_Detail: get('Id').result(),
});

/**
 * exchangeGoods declares a result, writeOffOrder and cancelOrder do not. To show an order after
 * either of those, read it again with getIntegralOrderById.
 */
export const IntegralOrderServiceProxy = client('Bill/IntegralOrder', {
  getIntegralOrderList: get(
    'Condition.OrderCode',
    'Condition.OrderStatus',
    'Condition.GoodsName',
    'Condition.ShopName',
    'Condition.DriverMobileNo',
    'SkipCount',
    'MaxResultCount',
  ).result(),
  getIntegralOrderById: get('IntegralOrderId').result(),
  exchangeGoods: post().body().result(),
  writeOffOrder: post().body(),
  cancelOrder: post().body(),
});
