import { client, get } from '@/network/operation';

export interface StockRoom {
  id: string;
  name?: string;
}

export const StockRoomInfoServiceServiceProxy = client('Auth/StockRoomInfoService', {
  getStoreNameList: get('name').result<StockRoom[]>(),
});

/** A storage area inside a stock room. */
export interface WarehouseArea {
  id: string;
  name?: string;
}

export const WarehouseAreaInfoServiceServiceProxy = client('Auth/WarehouseAreaInfoService', {
  getWarehouseAreaNameList: get('Id!', 'Name').result<WarehouseArea[]>(),
});
