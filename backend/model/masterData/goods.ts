/*
 * Keeps categories and goods in two collections and turns each into the row the app shows. A goods
 * item stores only its category's id, so the category's name, type code and units are looked up
 * whenever a row is made and follow later changes of the category. The loss rules are the item's
 * own.
 */
import type { Goods, GoodsCategory, GoodsUnit, LossChecks } from '@/services/auth/goods';

import type { Document, Documents } from '../../documents';
import type { Owned } from './owners';

/** A kind of goods, the same for all enterprises. Its loss rules are what new goods begin with. */
export interface Category extends Document, LossChecks {
  readonly name: string;
  readonly typeCode: string;
  readonly units: readonly GoodsUnit[];
  /** Priced by fixed mileage, on lines that are too. */
  readonly isFixedPrice?: boolean;
}

export interface GoodsItem extends Owned, LossChecks {
  readonly name: string;
  readonly categoryId: string;
}

export const categoriesOf = (documents: Documents) => documents.collection<Category>('categories');
export const goodsOf = (documents: Documents) => documents.collection<GoodsItem>('goods');

const damageTextOf = ({ cargoDamageType }: LossChecks) => (cargoDamageType === 'all' ? '全额赔付' : '部分赔付');

export const categoryRow = ({ units, ...category }: Category): GoodsCategory => ({
  ...category,
  lossUnit_Text: category.lossUnit === 'kg' ? 'kg' : '‰',
  cargoDamageType_Text: damageTextOf(category),
  goodsTypeList: [...units],
});

/**
 * An unknown category doesn't fail: the name becomes '', the list of units empty and typeCode
 * undefined. The damage text comes from the item's own rules, not from the category's.
 */
export const goodsRow = (documents: Documents, { categoryId, ...goods }: GoodsItem): Goods => {
  const category = categoriesOf(documents).get(categoryId);
  return {
    ...goods,
    typeCode: category?.typeCode,
    goodsCategoryId: categoryId,
    goodsCategoryName: category?.name ?? '',
    goodsTypeList: [...(category?.units ?? [])],
    cargoDamageType_Text: damageTextOf(goods),
  };
};
