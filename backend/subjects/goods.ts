/*
 * Serves the goods categories, the units of a category and the searchable list of goods, and
 * passes new goods on to be added to the caller's books.
 */
import { CategoryServiceProxy, GoodsServiceProxy, GoodUnitInTypeServiceProxy } from '@/services/auth/goods';

import { page } from '../answers';
import { hasText } from '../lists';
import { addGoods } from '../model/masterData/additions';
import { categoriesOf, categoryRow, goodsOf, goodsRow } from '../model/masterData/goods';
import { booksOf, isIn } from '../model/masterData/owners';
import type { Platform } from '../model/platform';
import { serve } from '../routes';

export const goods = ({ documents }: Platform) => [
  ...serve(CategoryServiceProxy, { getTreeLastList: () => categoriesOf(documents).list().map(categoryRow) }),
  ...serve(GoodUnitInTypeServiceProxy, {
    // An unknown category, or one without units, gives an empty list. The spread hands out a copy,
    // not the stored array.
    getGoodUnitInTypeByTypeId: ({ query }) => [...(categoriesOf(documents).get(query.categoryId)?.units ?? [])],
  }),
  ...serve(GoodsServiceProxy, {
    add: ({ account, body }) => addGoods(documents, account, body),
    // The books of the requested organisation limit the goods first, then the name is searched, so
    // only matching items are turned into rows and paged.
    getCombox: ({ account, query }) =>
      page(
        goodsOf(documents)
          .list(isIn(booksOf(documents, account, query['Condition.OrgCode'])))
          .filter(({ name }) => hasText(name, query['Condition.FilterKey']))
          .map((item) => goodsRow(documents, item)),
        query,
      ),
  }),
];
