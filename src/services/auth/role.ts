import { client, get } from '@/network/operation';

/** Names of the permission points and keys of the pages that the user's role allows. */
export interface RoleLimit {
  limitPoints?: string[];
  pages?: string[];
}

export const RoleServiceProxy = client('Auth/Role', {
  getCurrentRoleLimit: get().result<RoleLimit>(),
});
