import { client, get } from '@/network/operation';
import type { Page } from '../page';

export interface LinkMan {
  id: string;
  name?: string;
  mobileNo?: string;
}

export const StaffServiceProxy = client('Auth/Staff', {
  getIsLinkMan: get().result<Page<LinkMan>>(),
});
