import { BuildConfig, buildSettings } from './buildSettings';

/** What designs call the theme colour; the build may put another in its place. */
const DESIGN_THEME = '#FFA632';

const BLUE = '#005DFC';

export const isTemplateTwo = BuildConfig.uiTemplate === '2';

export const themeColor = !buildSettings.themeColor ? DESIGN_THEME : isTemplateTwo ? BLUE : buildSettings.themeColor;

const isBlue = themeColor === BLUE;

/** The design's other tones of its theme colour: of what is chosen, and of the ground under it. */
const blueTones = {
  '#FFA634': BLUE,
  '#FB8C16': BLUE,
  '#FA8C16': BLUE,
  '#FFF6EA': '#EDF3FF',
  '#FEF3E7': '#EDF3FF',
  '#FFF9F3': '#EDF3FF',
  '#FEF1EC': '#EDF3FF',
};

const tones = new Map<unknown, string>([[DESIGN_THEME, themeColor], ...(isBlue ? Object.entries(blueTones) : [])]);

/** The colour in force for one of the design's. */
export const inTheme = <Value>(colour: Value): Value | string => tones.get(colour) ?? colour;

/** Of a picture that is drawn in both colours, the one in force. */
export const pictureInTheme = <Picture>(design: Picture, blue: Picture) => (isBlue ? blue : design);
