import { client, get } from '@/network/operation';

/** Provinces hold cities, cities hold districts. */
export interface AreaNode {
  id: string;
  name?: string;
  code?: string;
  pyCode?: string;
  childrens?: AreaNode[];
}

/** A node that a user can choose. */
export interface Area extends AreaNode {
  name: string;
  childrens?: Area[];
}

export interface Region {
  provinceID: string;
  cityID: string;
  districtID: string;
  /** The three names, joined by "-". */
  areaName?: string;
}

export const AreaServiceProxy = client('Auth/Area', {
  getTreeArea: get().result<AreaNode[]>(),
});
