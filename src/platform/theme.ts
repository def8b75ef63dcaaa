import { BuildConfig, buildSettings } from './buildSettings';

/** What designs call the theme colour; the build may put another in its place. */
const DESIGN_THEME = '#FFA632';

const BLUE = '#005DFC';

export const isTemplateTwo = BuildConfig.uiTemplate === '2';

export const themeColor = !buildSettings.themeColor ? DESIGN_THEME : isTemplateTwo ? BLUE : buildSettings.themeColor;

/** The colour in force for one of the design's. */
export const inTheme = <Value>(colour: Value): Value | string => (colour === DESIGN_THEME ? themeColor : colour);

/** Of a picture that is drawn in both colours, the one in force. */
export const pictureInTheme = <Picture>(design: Picture, blue: Picture) => (themeColor === BLUE ? blue : design);

/** The colours of header gradients, from the first to the second. */
export const gradientColors = isTemplateTwo ? (['#DBEAFF', '#FFFFFF'] as const) : (['#F9DFC4', '#F7F3EB'] as const);
