import { client, get, post } from '@/network/operation';

export const CategoryServiceProxy = client('Auth/Category', {
  getTreeLastList: get().result(),
  getAgreementList: get('categoryGuid').result(),
  getCargoDamageById: get('categoryId!').result(),
});

export const GoodsServiceProxy = client('Auth/Goods', {
  add: post().body().result(),
  getCombox: get(
    'Condition.FilterKey',
    'Condition.OrgCode',
    'Condition.GoodsCategoryId',
    'SkipCount',
    'MaxResultCount',
  ).result(),
});

export const GoodUnitInTypeServiceProxy = client('Auth/GoodUnitInType', {
  getGoodUnitInTypeByTypeId: get('categoryId').result(),
});
