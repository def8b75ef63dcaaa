import { client, get, put } from '@/network/operation';

export const LearnCenterServiceServiceProxy = client('Auth/LearnCenterService', {
  getLearnRecordByDriver: get().result(),
  driverLearnRecord: put().body(),
});
