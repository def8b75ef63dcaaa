import { GlobalData } from '@/config/settings/GlobalData';
import { isRecord } from '@/platform/isRecord';
import type { Area } from '@/services/auth/area';
import type { RegionChoice } from '../region/RegionRow';

interface RegionNames {
  readonly provinceName: string;
  readonly cityName: string;
  readonly districtName: string;
}

/** A place that was picked on the map. */
export interface MapPlace extends RegionNames {
  readonly address: string;
  readonly longitude: number;
  readonly latitude: number;
}

/** The region tree has these between a municipality and its districts; maps call them by the municipality's name. */
const cityOnMap = (province: string, city: string) => (['市辖区', '县'].includes(city) ? province : city);

/** A region as the map page is told of it. */
export const filterAddress = (province = '', city = '', district = ''): string =>
  [province, cityOnMap(province, city), district].join(',');

const chosen = ({ id, name }: Area) => ({ id, name });

/** The region of the tree that a map means. Names that it leaves out are looked for everywhere; the last find counts. */
export function CounterCheckAddress({ provinceName, cityName, districtName }: RegionNames): RegionChoice | undefined {
  const tree = GlobalData.getArea();
  const named = tree.filter(({ name, childrens }) => childrens && provinceName.includes(name)).slice(0, 1);
  return (provinceName ? named : tree)
    .flatMap((province) =>
      (province.childrens ?? [])
        .filter(({ name }) => ['', name, cityOnMap(provinceName || province.name, name)].includes(cityName))
        .flatMap((city) => {
          const district = city.childrens?.find(({ name }) => name === districtName);
          return district ? [{ province: chosen(province), city: chosen(city), district: chosen(district) }] : [];
        }),
    )
    .at(-1);
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

function parsed(message: string): unknown {
  try {
    return JSON.parse(message);
  } catch {
    return undefined;
  }
}

/** What a message of the map page tells; nothing, for one that can't be read. */
export function readMapMessage(message: string): { place?: MapPlace; isTyping?: boolean } {
  const told = parsed(message);
  if (!isRecord(told)) return {};
  const { point, keybord } = told;
  return {
    isTyping: typeof keybord === 'boolean' ? keybord : undefined,
    place: isRecord(point)
      ? {
          address: textOf(told.address),
          longitude: Number(point.lng),
          latitude: Number(point.lat),
          provinceName: textOf(told.provinceName),
          cityName: textOf(told.cityName),
          districtName: textOf(told.districtName),
        }
      : undefined,
  };
}
