import { client, get } from '@/network/operation';

export const RoleServiceProxy = client('Auth/Role', {
  getCurrentRoleLimit: get().result(),
});
