import { BuildConfig, buildSettings } from './buildSettings';

const ORANGE = '#FFA632';
const BLUE = '#005DFC';

export const isTemplateTwo = BuildConfig.uiTemplate === '2';

/** Screens take it from `Colors`. */
export const themeColor = !buildSettings.themeColor ? ORANGE : isTemplateTwo ? BLUE : buildSettings.themeColor;

export const isBlue = themeColor === BLUE;

/** Of a picture that is drawn in both colours, the one in force. */
export const pictureInTheme = <Picture>(design: Picture, blue: Picture) => (isBlue ? blue : design);
