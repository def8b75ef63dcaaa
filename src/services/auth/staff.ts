import { client, get } from '@/network/operation';

export const StaffServiceProxy = client('Auth/Staff', {
  getIsLinkMan: get().result(),
});
