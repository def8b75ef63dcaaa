import { client, get } from '@/network/operation';
import type { Page } from '../page';

export interface Announcement {
  id: string;
  title?: string;
  content?: string;
  pushTime?: string;
  /** Pinned. */
  topUp?: boolean;
}

export interface AnnouncementDetail {
  title?: string;
  /** HTML. */
  content?: string;
  pushTime?: string;
  /** File ids. */
  attachmentInfos?: string[];
}

export const NewsCementServiceServiceProxy = client('Auth/NewsCementService', {
  generalCementList: get(
    'Condition.NewsType!',
    'Condition.SearchType',
    'Condition.SearchKey',
    'Condition.StartDate',
    'Condition.EndDate',
    'SkipCount',
    'MaxResultCount',
  ).result<Page<Announcement>>(),
  pollingList: get('NewsType!').result(),
  getGeneralNewsDetail: get('id').result<AnnouncementDetail>(),
});
