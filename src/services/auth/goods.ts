import type {
  CargoDamageTypeEnum,
  GoodsUnitTypeEnum,
  LossUnitEnum,
  VerifyTypeEnum,
  ZhangVerifyTypeEnum,
} from '@/config/enums/goods';
import { client, get, post } from '@/network/operation';
import { filterAndPage, type Page } from '../page';

/** What becomes of lost and surplus cargo. */
export interface LossRules<Amount = number> {
  lossRate?: Amount;
  lossUnit?: LossUnitEnum;
  cargoDamageType?: CargoDamageTypeEnum;
  isRiseWeight?: boolean;
  riseWeight?: Amount;
  riseWeightUnit?: LossUnitEnum;
  isMoreCompensation?: boolean;
  moreCompensation?: Amount;
  moreCompensationMultiple?: Amount;
}

/** The same with the ways in which each is worked out. */
export interface LossChecks<Amount = number> extends LossRules<Amount> {
  cargoDamageVerifyType?: VerifyTypeEnum;
  moreVerifyType?: VerifyTypeEnum;
  riseWeightVerifyType?: ZhangVerifyTypeEnum;
}

export interface GoodsCategory extends LossRules<number | string> {
  id: string;
  name?: string;
  typeCode?: string;
  lossUnit_Text?: string;
  cargoDamageType_Text?: string;
  goodsTypeList?: GoodsTypeUnit[];
}

export interface GoodsTypeUnit {
  unitName?: string;
  /** Tons per unit. */
  proportion?: number;
}

export const CategoryServiceProxy = client('Auth/Category', {
  getTreeLastList: get().result<GoodsCategory[]>(),
  getAgreementList: get('categoryGuid').result(),
  getCargoDamageById: get('categoryId!').result(),
});

export interface Goods extends LossChecks<number | string> {
  id: string;
  name?: string;
  typeCode?: string;
  goodsCategoryId: string;
  goodsCategoryName?: string;
  goodsTypeList?: GoodsTypeUnit[];
  cargoDamageType_Text?: string;
}

export interface NewGoods extends LossRules<number | string> {
  goodsCategoryId: string;
  goodsCategoryName: string;
  goodsName: string;
  typeCode?: string;
  /** The shipper for whom the goods are added, empty for the own enterprise. */
  orgCode: string;
}

export const GoodsServiceProxy = client('Auth/Goods', {
  add: post().body<NewGoods>().result<string>(),
  getCombox: get(...filterAndPage).result<Page<Goods>>(),
});

export interface GoodsUnit {
  id: string;
  unitName?: string;
  unitCompany?: GoodsUnitTypeEnum;
  /** Tons per unit. */
  proportion?: number;
}

export const GoodUnitInTypeServiceProxy = client('Auth/GoodUnitInType', {
  getGoodUnitInTypeByTypeId: get('categoryId').result<GoodsUnit[]>(),
});
