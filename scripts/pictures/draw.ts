import { icons } from './icons';

/** A picture as SVG, with the size at which the app draws it. */
export interface Picture {
  width: number;
  height: number;
  svg: string;
}

/** `main` draws and fills, `deep` ends a gradient, `pale` lies behind. */
export interface Hue {
  main: string;
  deep: string;
  pale: string;
}

export const blue: Hue = { main: '#1F6FEB', deep: '#0B4FC4', pale: '#E4EEFE' };
export const orange: Hue = { main: '#FFA632', deep: '#F27A0A', pale: '#FFF0DE' };
export const green: Hue = { main: '#16B36B', deep: '#0A8E52', pale: '#DFF6EB' };
export const red: Hue = { main: '#F25555', deep: '#D63838', pale: '#FDE7E7' };
export const teal: Hue = { main: '#12A5B0', deep: '#0B7F88', pale: '#DDF5F6' };
export const grey: Hue = { main: '#9AA4B2', deep: '#7B8694', pale: '#EEF1F5' };

export const ink = '#3A4453';
export const white = '#FFFFFF';

export type IconName = keyof typeof icons;

export const picture = (width: number, height: number, ...parts: string[]): Picture => ({
  width,
  height,
  svg: parts.join(''),
});

/** An icon of the set inside a larger drawing. Names that end in "-filled" are solid, the others are lines. */
export function glyph(name: IconName, x: number, y: number, size: number, color: string, line = 2): string {
  const paint = name.endsWith('-filled')
    ? `fill="${color}"`
    : `fill="none" stroke="${color}" stroke-width="${line}" stroke-linecap="round" stroke-linejoin="round"`;
  return `<path transform="translate(${x} ${y}) scale(${size / 24})" ${paint} d="${icons[name]}"/>`;
}

let gradients = 0;

/** Fills a shape from one colour to another, downwards or to the right. */
export function fade(from: string, to: string, shape: (fill: string) => string, right = false): string {
  const id = `fade${gradients++}`;
  const end = right ? 'x2="1" y2="0"' : 'x2="0" y2="1"';
  return (
    `<linearGradient id="${id}" x1="0" y1="0" ${end}><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>` +
    shape(`url(#${id})`)
  );
}

export const rect = (x: number, y: number, width: number, height: number, fill: string, radius = 0, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`;

export const circle = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;

export const path = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`;

export const text = (words: string, x: number, y: number, size: number, color: string, anchor = 'middle') =>
  `<text x="${x}" y="${y}" font-family="Noto Sans CJK SC" font-weight="700" font-size="${size}" fill="${color}" text-anchor="${anchor}">${words}</text>`;

/** The bare icon. */
export const icon = (name: IconName, color: string, size = 24, line = 2) =>
  picture(size, size, glyph(name, 0, 0, size, color, line));

/** A coloured icon on a pale tile. */
export const soft = (name: IconName, hue: Hue, size = 40) =>
  picture(
    size,
    size,
    rect(0, 0, size, size, hue.pale, size * 0.28),
    glyph(name, size * 0.2, size * 0.2, size * 0.6, hue.deep),
  );

/** A white icon on a full-coloured tile. */
export const tile = (name: IconName, hue: Hue, size = 40) =>
  picture(
    size,
    size,
    fade(hue.main, hue.deep, (fill) => rect(0, 0, size, size, fill, size * 0.28)),
    glyph(name, size * 0.2, size * 0.2, size * 0.6, white),
  );

/** A white icon on a full-coloured disc. */
export const disc = (name: IconName, color: string, size = 20, line = 2.5) =>
  picture(
    size,
    size,
    circle(size / 2, size / 2, size / 2, color),
    glyph(name, size * 0.2, size * 0.2, size * 0.6, white, line),
  );
