/*
 * Describes the collection templates and declares the requests that list them and load one. The
 * list gives little more than id and name; the items and the remark come with `getCollectDetail`,
 * asked for by id.
 */
import { client, get } from '@/network/operation';
import type { Page } from '../page';

/** How the freight of a plan is collected. */
export interface CollectionTemplate {
  id: string;
  templateName?: string;
}

export interface CollectionTemplateDetail extends CollectionTemplate {
  showName?: string;
  /**
   * The list may be missing, but an item always has its amount.
   */
  listCollectItem?: { optionInfo?: string; amountCollected: number }[];
  remark?: string;
}

export const CollectionTemplateServiceServiceProxy = client('Auth/CollectionTemplateService', {
  collectionTemplateList: get('Condition.TemplateName', 'Condition.IsEnabled', 'SkipCount', 'MaxResultCount').result<
    Page<CollectionTemplate>
  >(),
  getCollectDetail: get('id').result<CollectionTemplateDetail>(),
  collectDownList: get('name').result(),
});
