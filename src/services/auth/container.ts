import { client, get } from '@/network/operation';

export const ContainerServiceServiceProxy = client('Auth/ContainerService', {
  getDropDownBoxList: get('containerType').result(),
});
