import { readDivisions, type Division } from '@/config/settings/divisions';
import type { AreaNode } from '@/services/auth/area';

const areaOf = ({ name, code, childrens }: Division): AreaNode => ({
  id: code,
  code,
  name,
  childrens: childrens?.map(areaOf),
});

/** The provinces of the mainland with their cities and districts. */
export const areaTree = (): AreaNode[] => readDivisions().map(areaOf);
