import { readDivisions, type Division } from '@/config/settings/divisions';

/** A province, a city or a district as banks know it. */
export interface BankRegion {
  readonly name: string;
  readonly code: number;
  readonly childrens?: readonly BankRegion[];
}

const municipality = /^(北京|天津|上海|重庆)市$/;

const regionOf = ({ name, code, childrens }: Division): BankRegion => ({
  name,
  code: Number(code),
  childrens: childrens?.map(regionOf),
});

/** The banks' regions. Their municipalities are the city "北京市" in the province "北京". Load it when it is needed. */
export const RegionData: readonly BankRegion[] = readDivisions()
  .map(regionOf)
  .map((province) => ({ ...province, name: province.name.replace(municipality, '$1') }));
