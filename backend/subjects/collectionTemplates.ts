import {
  CollectionTemplateServiceServiceProxy,
  type CollectionTemplateDetail,
} from '@/services/auth/collectionTemplate';
import { CarrierOrderServiceProxy } from '@/services/bill/carrierOrder';

import { page, refuse } from '../answers';
import { hasText } from '../lists';
import { serve } from '../routes';

/** The operator's own, the same for every enterprise. Nothing in the app changes them. */
const templates: readonly CollectionTemplateDetail[] = [
  {
    id: 'template-deposit',
    templateName: '订金',
    showName: '接单订金',
    listCollectItem: [{ optionInfo: '订金', amountCollected: 100 }],
    remark: '签收后退还',
  },
  {
    id: 'template-yard',
    templateName: '场地费用',
    showName: '装货场地费用',
    listCollectItem: [
      { optionInfo: '装车费', amountCollected: 50 },
      { optionInfo: '过磅费', amountCollected: 10 },
    ],
  },
];

/** What a driver who takes an offer is asked to pay. */
export const collectionTemplates = () => [
  ...serve(CarrierOrderServiceProxy, { getIsOpenOrderPayment: () => true }),
  ...serve(CollectionTemplateServiceServiceProxy, {
    collectionTemplateList: ({ query }) =>
      page(
        templates.filter(({ templateName }) => hasText(templateName, query['Condition.TemplateName'])),
        query,
      ),
    getCollectDetail: ({ query }) => templates.find(({ id }) => id === query.id) ?? refuse('收款模板不存在'),
  }),
];
