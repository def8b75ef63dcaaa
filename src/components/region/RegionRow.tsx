import { useSheet } from 'kiv-app-basic-module/useSheet';
import { pickFromWheels } from 'kiv-app-basic-module/wheel/WheelPicker';
import { CommonRequest } from '@/config/CommonRequest';
import { GlobalData } from '@/config/settings/GlobalData';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import { Toast } from '@/platform/toast';
import type { RowProps } from '../form/RowDescriptor';
import { ChosenText } from '../form/rows/ChosenText';

/** Server and banks name the fields alike; a bank's region has no `id` and no `pyCode`. */
export interface ChosenRegion {
  name: string;
  id?: string;
  pyCode?: string;
  code?: string | number;
}

/** What an address row reports. */
export interface RegionChoice {
  province: ChosenRegion;
  city: ChosenRegion;
  /** Not asked for by "bankCity". */
  district?: ChosenRegion;
}

interface Region extends ChosenRegion {
  readonly childrens?: readonly Region[];
}

interface Kind {
  title: TextKey;
  levels: 2 | 3;
  load: () => Promise<readonly Region[]>;
}

async function loadArea(): Promise<readonly Region[]> {
  await GlobalData.getAreaFromStore();
  if (GlobalData.getArea().length === 0) await CommonRequest.download_city();
  return GlobalData.getArea();
}

const loadBankRegions = () => import('./RegionData').then(({ RegionData }) => RegionData);

const kinds: Readonly<Record<string, Kind>> = {
  pickerAddr: { title: 'components.ban_130', levels: 3, load: loadArea },
  bankAddr: { title: 'components.ban_130', levels: 3, load: loadBankRegions },
  bankCity: { title: 'components.ban_152_1', levels: 2, load: loadBankRegions },
};

/** The names that a form keeps: a list of them, or one text joined by "-". */
const namesOf = (select: unknown): readonly string[] => {
  if (select === '' || select === null) {
    return [text('components.ban_129'), text('components.ban_129'), text('components.ban_129_1')];
  }
  return typeof select === 'string' ? select.split('-') : ((select as readonly string[] | undefined) ?? []);
};

/** The regions with these names, from the province down as far as they are known. "北京市" is also found as "北京". */
function find(regions: readonly Region[], [name, ...others]: readonly string[]): readonly Region[] {
  const region =
    regions.find((candidate) => candidate.name === name) ?? regions.find((candidate) => name?.includes(candidate.name));
  return region ? [region, ...find(region.childrens ?? [], others)] : [];
}

const fieldsOf = ({ childrens: _, ...fields }: Region): ChosenRegion => fields;

/** "pickerAddr", "bankAddr" and "bankCity": a region, from the province down. */
export function RegionRow({ row, commit }: RowProps) {
  const { rowType, select } = row;
  const sheet = useSheet();

  const refuse = () => Toast.fail(text('appLogisticsHint:toast.regionaldataerror'));

  const pick = async () => {
    const { title, levels, load } = kinds[rowType]!;
    const regions = await load().catch(() => []);
    if (regions.length === 0) return void refuse();
    sheet.open(() =>
      pickFromWheels<Region>({
        title: text(title),
        columns: Array.from({ length: levels }, (_, level) => ({
          name: `${text(title)} ${level + 1}`,
          entries: (before) => (level === 0 ? regions : (before.at(-1)?.childrens ?? [])),
          text: ({ name }) => name,
        })),
        chosen: find(regions, namesOf(select)),
        onConfirm([province, city, district]) {
          if (!province || !city || (levels === 3 && !district)) return void refuse();
          const choice: RegionChoice = { province: fieldsOf(province), city: fieldsOf(city) };
          if (district) choice.district = fieldsOf(district);
          commit(choice);
        },
      }),
    );
  };

  return (
    <ChosenText
      row={row}
      text={Array.isArray(select) ? select.join('') : typeof select === 'string' ? select : ''}
      onPress={pick}
    />
  );
}
