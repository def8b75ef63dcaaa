import { client, get } from '@/network/operation';

export const CollectionTemplateServiceServiceProxy = client('Auth/CollectionTemplateService', {
  collectionTemplateList: get('Condition.TemplateName', 'Condition.IsEnabled', 'SkipCount', 'MaxResultCount').result(),
  getCollectDetail: get('id').result(),
  collectDownList: get('name').result(),
});
