import { isBlue, themeColor } from './theme';

/** The colours of the app by what they are for. One that only a single picture or badge has stays there. */
export const Colors = {
  theme: themeColor,
  /** What is chosen or just being reached, and the ground of it and of notices. */
  chosen: isBlue ? themeColor : '#FB8C16',
  tint: isBlue ? '#EDF3FF' : '#FFF6EA',

  /** Money that is owed or paid. */
  amount: '#FF4340',
  /** Faults, refusals, what can't be undone, and the dots of what is new. */
  warning: '#FF4340',
  success: '#16C171',
  info: '#40A9FF',

  text: '#333',
  dimText: '#666',
  /** Hints, and what is over. */
  faintText: '#999',
  /** What can't be pressed. */
  offText: '#BBB',
  /** Text and pictures on a coloured ground. */
  white: '#FFF',

  card: '#FFF',
  /** The ground of screens, and of boxes on a card. */
  page: '#F6F6F6',
  /** Between rows. */
  line: '#F0F0F0',
  /** Around what is pressed or filled in. */
  edge: '#E1E1E1',
  /** Over what lies under a modal. */
  shade: 'rgba(0,0,0,0.4)',
} as const;
