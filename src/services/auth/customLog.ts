import { client, post } from '@/network/operation';

export const CustomLogServiceServiceProxy = client('Auth/CustomLogService', {
  insertCustomLog: post().as('trifle').body(),
});
