import { client, get, post } from '@/network/operation';
import { filterAndPage, type Page } from '../page';

/** What becomes of lost and surplus cargo. */
export interface LossRules {
  lossRate?: string | number;
  lossUnit?: string;
  typeCode?: string;
  cargoDamageType?: string;
  isRiseWeight?: boolean;
  riseWeight?: number;
  riseWeightUnit?: string;
  isMoreCompensation?: boolean;
  moreCompensation?: number;
  moreCompensationMultiple?: number;
}

export interface GoodsCategory extends LossRules {
  id: string;
  name: string;
  lossUnit_Text?: string;
  cargoDamageType_Text?: string;
  goodsTypeList?: GoodsTypeUnit[];
}

export interface GoodsTypeUnit {
  unitName: string;
  /** Tons per unit. */
  proportion?: number;
}

export const CategoryServiceProxy = client('Auth/Category', {
  getTreeLastList: get().result<GoodsCategory[]>(),
  getAgreementList: get('categoryGuid').result(),
  getCargoDamageById: get('categoryId!').result(),
});

export interface Goods extends LossRules {
  id: string;
  name: string;
  goodsCategoryId: string;
  goodsCategoryName: string;
  goodsTypeList?: GoodsTypeUnit[];
  cargoDamageType_Text?: string;
  cargoDamageVerifyType?: string;
  moreVerifyType?: string;
  riseWeightVerifyType?: string;
}

export interface NewGoods extends LossRules {
  goodsCategoryId: string;
  goodsCategoryName: string;
  goodsName: string;
  /** The shipper for whom the goods are added, empty for the own enterprise. */
  orgCode: string;
}

export const GoodsServiceProxy = client('Auth/Goods', {
  add: post().body<NewGoods>().result<string>(),
  getCombox: get(...filterAndPage).result<Page<Goods>>(),
});

export interface GoodsUnit {
  id: string;
  unitName: string;
  /** The kind of unit: "ton", "cube", "square" or "other". */
  unitCompany: string;
  /** Tons per unit. */
  proportion?: number;
}

export const GoodUnitInTypeServiceProxy = client('Auth/GoodUnitInType', {
  getGoodUnitInTypeByTypeId: get('categoryId').result<GoodsUnit[]>(),
});
