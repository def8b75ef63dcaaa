import type { TextKey } from '@/i18n/builtInTexts';
import { TranslateFactory } from '@/i18n/TranslateFactory';
import { Colors } from '@/platform/colors';
import { UITemplateFactory } from '@/stores/shell/UITemplateFactory';

/** The states that don't have the look's own colour, by colour. */
type Colours = readonly (readonly [colour: string, ...states: TextKey[]])[];

const statusColours: Colours = [
  [
    Colors.faintText,
    'components.sta_16',
    'components.sta_17',
    'components.sta_18',
    'components.sta_19',
    'components.sta_20',
    'components.sta_21',
    'components.sta_22',
    'components.est_23_1',
  ],
  [Colors.warning, 'components.sta_24', 'components.sta_25', 'components.sta_26', 'components.sta_27'],
];

const insuranceColours: Colours = [
  [Colors.theme, 'components.sta_35', 'components.car_525', 'components.sta_37'],
  [Colors.warning, 'components.car_826', 'components.sta_39'],
  ['#6ADE9E', 'components.sta_40'],
];

/** The server sends states as texts in the user's language. */
const colourOf = (colours: Colours, text: string | null | undefined) =>
  colours.find(([, ...states]) => states.some((key) => TranslateFactory.getI18nTextByStr(key) === text))?.[0] ??
  UITemplateFactory.getUITemplate().getThemeColor();

export const StatusColorUtil = {
  handleStatusColor: (text: string | null | undefined) => colourOf(statusColours, text),
  /** The colour of an insurance state. */
  handleBXTextColor: (text: string | null | undefined) => colourOf(insuranceColours, text),
};
