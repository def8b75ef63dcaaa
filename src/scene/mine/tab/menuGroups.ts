/*
 * Sorts the menu's rows into titled groups and gives each row its icon, its badge and, for some,
 * another label. One table, keyed by the row's name, decides both group and look.
 */
import type { ImageSourcePropType } from 'react-native';
import { Images } from '@/config/pictures/images';
import type { TextKey } from '@/i18n/builtInTexts';
import { text } from '@/i18n/TranslateFactory';
import type { MenuRow } from '../menu';

/**
 * Their order is the order on the screen, and each key is also the group's title. A group without
 * rows still comes out, with empty cellData.
 */
const groups = ['mine.usual', 'mine.other'] as const;

/**
 * Typed over each row name, so a new menu row does not compile without an entry here. Without a
 * label, the row keeps its own labelText.
 */
const tiles: Record<MenuRow['name'], { group: (typeof groups)[number]; icon: ImageSourcePropType; label?: TextKey }> = {
  certification: { group: 'mine.usual', icon: Images.newui.icon_my_dataident, label: 'stores.aut_427' },
  queue: { group: 'mine.usual', icon: Images.newui.queue_manager },
  informationFee: { group: 'mine.usual', icon: Images.newui.information_fee },
  settings: { group: 'mine.usual', icon: Images.newui.icon_my_set },
  feedback: { group: 'mine.other', icon: Images.newui.icon_contact, label: 'mine.askService' },
  version: { group: 'mine.other', icon: Images.newui.check_update, label: 'stores.aut_378_1' },
  language: { group: 'mine.other', icon: Images.newui.language_icon },
};

function asTile(row: MenuRow): MenuRow {
  const { icon, label } = tiles[row.name];
  const hasReply = row.name === 'feedback' && !!row.statusText;
  return {
    ...row,
    leftIcon: icon,
    labelText: label ? text(label) : row.labelText,
    showBadge: row.showBadge || hasReply,
  };
}

/** The menu as the second look shows it. */
export const menuGroups = (rows: readonly MenuRow[]) =>
  groups.map((group) => ({
    title: text(group),
    cellData: rows.filter(({ name }) => tiles[name].group === group).map(asTile),
  }));
