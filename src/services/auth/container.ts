import { client, get } from '@/network/operation';

export interface Container {
  id: string;
  /** The name of the type. */
  containerType?: string;
}

export const ContainerServiceServiceProxy = client('Auth/ContainerService', {
  getDropDownBoxList: get('containerType').result<Container[]>(),
});
