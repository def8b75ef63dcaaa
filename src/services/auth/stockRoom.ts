import { client, get } from '@/network/operation';

export const StockRoomInfoServiceServiceProxy = client('Auth/StockRoomInfoService', {
  getStoreNameList: get('name').result(),
});

export const WarehouseAreaInfoServiceServiceProxy = client('Auth/WarehouseAreaInfoService', {
  getWarehouseAreaNameList: get('Id!', 'Name').result(),
});
