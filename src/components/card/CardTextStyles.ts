/*
 * Builds a table of named text styles from two smaller ones, colours and font sizes. `style` picks
 * one entry of each by its key, so a change to a colour or size here reaches each style made from
 * it. The sizes are converted to this screen once, when the module is loaded, and aren't worked
 * out again later.
 */
import type { TextStyle } from 'react-native';
import { Colors } from '@/platform/colors';
import { px2dp, px2sp } from '@/platform/screen';

/**
 * `style` takes its colour names from these keys, so renaming one without its uses fails to
 * compile.
 */
export const color = {
  main_color: Colors.theme,
  text_routine_color: Colors.text,
  text_second_auxiliary_color: Colors.dimText,
  text_three_auxiliary_color: Colors.offText,
  text_four_auxiliary_color: Colors.faintText,
  white_color: Colors.white,
  bg_line_color: Colors.line,
  nav_bg_color: Colors.page,
  warn_color: Colors.warning,
  warn_color_low: '#FFECEC',
  status_color: Colors.info,
  status_color_low: '#ECF6FF',
  button_color: Colors.theme,
  card_color_unit: '#5A7CAB',
} as const;

/** Font sizes on this screen. */
export const size = {
  nav_main_title: px2sp(17),
  text_title: px2sp(15),
  text: px2sp(13),
  auxiliary: px2sp(11),
};

/**
 * Without a weight the key is left out rather than set to undefined, so in a list of styles a
 * weight from an earlier one still holds. `style('text', 'warn_color')` gives just a size and a
 * colour.
 */
const style = (
  fontSize: keyof typeof size,
  name: keyof typeof color,
  fontWeight?: TextStyle['fontWeight'],
): TextStyle => ({ fontSize: size[fontSize], color: color[name], ...(fontWeight && { fontWeight }) });

/**
 * Loading and unloading share this one object, so changing it in place would change both icons.
 */
const icon = { width: px2dp(15), height: px2dp(15) };

/** The texts of navigation titles, inputs and cards. */
export const CardTextStyles = {
  navTitleSelected: style('nav_main_title', 'text_routine_color'),
  navTitleNormal: style('nav_main_title', 'text_second_auxiliary_color'),
  navSubTitleSelected: style('text_title', 'button_color'),
  navSubTitleNormal: style('text_title', 'text_second_auxiliary_color'),

  inputLabel: style('text', 'text_second_auxiliary_color'),
  inputText: style('text', 'text_routine_color'),
  inputPlaceholderText: style('text', 'text_three_auxiliary_color'),
  inputRightLabel: style('text', 'text_second_auxiliary_color'),

  refuseNotice: style('text', 'warn_color'),
  infoNotice: style('text', 'button_color'),

  billCardTitle: style('text_title', 'text_routine_color', 'bold'),
  billCardLoadIcon: icon,
  billCardUnloadIcon: icon,
  billCardSubTitle: style('text', 'text_second_auxiliary_color', 'bold'),
  billCardSubTitleDesc: style('auxiliary', 'text_second_auxiliary_color'),
  billCardCount: style('text', 'text_routine_color', '400'),
  billCardUnit: style('auxiliary', 'card_color_unit'),
  billCardStatusFinish: style('text', 'text_second_auxiliary_color'),
  billCardStatusNormal: style('text', 'status_color'),
  billCardStatusRefuse: style('text', 'warn_color'),
  billCardContent: style('text', 'text_four_auxiliary_color'),
  billCardDesc: style('text', 'text_routine_color'),
  billCardDescHighLight: style('text', 'status_color'),
  billCardPhoneNumber: style('text', 'button_color'),
  billCardTime: style('auxiliary', 'text_second_auxiliary_color'),

  infoCardTitle: style('text', 'text_routine_color', 'bold'),
  infoCardKey: style('text', 'text_second_auxiliary_color'),
  infoCardValue: style('text', 'text_routine_color'),
  infoCardStatusFinish: style('text', 'text_second_auxiliary_color'),
  infoCardStatusNormal: style('text', 'status_color'),
  infoCardStatusRefuse: style('text', 'warn_color'),
};
