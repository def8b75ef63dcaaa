import type { ImageRequireSource } from 'react-native';
import { sharpest } from './sharpest';

interface PictureTable {
  readonly [name: string]: (() => ImageRequireSource) | PictureTable;
}

type Pictures<Table> = {
  readonly [Name in keyof Table]: Table[Name] extends () => unknown ? ImageRequireSource : Pictures<Table[Name]>;
};

/** Pictures of the build, by name and in groups. Each is a module, which runs when the picture is first asked for. */
export function pictures<Table extends PictureTable>(table: Table): Pictures<Table> {
  const members = Object.entries(table).map(([name, row]): [string, PropertyDescriptor] => [
    name,
    { enumerable: true, ...(typeof row === 'function' ? { get: () => sharpest(row()) } : { value: pictures(row) }) },
  ]);
  return Object.defineProperties({} as Pictures<Table>, Object.fromEntries(members));
}
