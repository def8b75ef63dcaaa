import { client, get } from '@/network/operation';

export const AreaServiceProxy = client('Auth/Area', {
  getTreeArea: get().result(),
});
