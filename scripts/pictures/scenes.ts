/*
 * Composes the larger drawings out of the basic shapes of draw.ts: landscapes, cards, empty lists,
 * sample documents, plates and stamps. The small helpers return bare SVG text, which the larger
 * functions join into a `Picture` with a fixed size and its own coordinates. The text is painted
 * in the order in which it is joined, so whatever must lie on top has to come later. Gradients go
 * through `fade`, which gives each one a new id, so a drawing can be used several times within one
 * picture.
 */
import { circle, fade, glyph, path, picture, rect, text, white, blue, grey, ink, orange, red } from './draw';
import type { Hue, IconName, Picture } from './draw';

/**
 * The drawing is scaled about its own origin first and moved afterwards, so x and y are in the
 * units of the surrounding picture. With (104, 74) and scale 0.95, the point (2, 4) lands on
 * (105.9, 77.8).
 */
const place = (x: number, y: number, scale: number, drawing: string) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${drawing}</g>`;

/** A lorry driving right, 120 wide and 60 high. */
export function lorry(x: number, y: number, scale: number, box: Hue = blue, cab: Hue = orange): string {
  const wheel = (at: number) => circle(at, 50, 8.5, ink) + circle(at, 50, 3.5, '#D5DCE6');
  // Painted from back to front: box, stripe, cab, window, chassis, and the wheels last, so that
  // they cover the chassis.
  return place(
    x,
    y,
    scale,
    fade(box.main, box.deep, (fill) => rect(2, 4, 76, 42, fill, 4)) +
      rect(2, 26, 76, 6, white, 0, 'opacity=".28"') +
      fade(cab.main, cab.deep, (fill) => path('M81 14h18a5 5 0 0 1 4.3 2.5l8.7 15a5 5 0 0 1 .7 2.5v12h-31.7z', fill)) +
      path(
        'M87 19h10.5a2 2 0 0 1 1.7 1l5.3 9.5a1 1 0 0 1 -.9 1.5h-16.6a2 2 0 0 1 -2 -2v-8a2 2 0 0 1 2 -2z',
        '#EAF3FF',
      ) +
      rect(0, 45, 116, 4, ink, 2) +
      wheel(20) +
      wheel(40) +
      wheel(96),
  );
}

/** Hills and a town far away, along the bottom of a background. */
function distance(width: number, bottom: number, color: string): string {
  // Everything below is drawn for a width of 390 and scaled to fit, so `bottom` is divided by the
  // scale to end at the right height. For 320 by 140 the scale is about 0.82, and 140 becomes
  // about 170.6 before it is scaled back.
  const scale = width / 390;
  const house = (x: number, w: number, h: number) =>
    rect(x, bottom / scale - 26 - h, w, h + 26, color, 2, 'opacity=".35"');
  // The hills reach 22 units below the lower edge, where the picture's viewBox cuts them off, so
  // no gap shows under them.
  return place(
    0,
    0,
    scale,
    house(36, 22, 24) +
      house(62, 16, 40) +
      house(82, 26, 16) +
      house(262, 18, 34) +
      house(284, 24, 20) +
      house(312, 14, 46) +
      house(330, 28, 12) +
      path(`M0 ${bottom / scale - 18}c60 -26 120 -22 180 -6s130 14 210 -12v${40 + 18}h-390z`, color, 'opacity=".55"'),
  );
}

/** Light behind a header: a gradient with two large soft circles. */
export function backdrop(width: number, height: number, from: string, to: string, ...parts: string[]): Picture {
  // Both radii follow the width alone, so the circles stay round in any format; the second has its
  // centre above the upper edge. The caller's parts come last and lie over the light.
  return picture(
    width,
    height,
    fade(from, to, (fill) => rect(0, 0, width, height, fill)),
    circle(width * 0.88, height * 0.12, width * 0.22, white, 'opacity=".22"'),
    circle(width * 0.7, -height * 0.1, width * 0.16, white, 'opacity=".18"'),
    ...parts,
  );
}

/** A backdrop with the road along its lower edge. */
export const roadside = (width: number, height: number, from: string, to: string, hills: string, ...parts: string[]) =>
  backdrop(width, height, from, to, distance(width, height, hills), ...parts);

/** The coloured ground of a bank, oil or balance card, for white text. */
export const cardGround = (width: number, height: number, hue: Hue, name: IconName): Picture =>
  picture(
    width,
    height,
    fade(hue.main, hue.deep, (fill) => rect(0, 0, width, height, fill, 10), true),
    `<clipPath id="card"><rect width="${width}" height="${height}" rx="10"/></clipPath><g clip-path="url(#card)">`,
    circle(width * 0.92, height * 0.1, height * 0.62, white, 'opacity=".1"'),
    circle(width * 0.74, height * 1.1, height * 0.5, white, 'opacity=".08"'),
    `<g opacity=".2">${glyph(name, width - height * 0.78, height * 0.3, height * 0.66, white, 1.5)}</g></g>`,
  );

/** An empty list: the thing that is missing, on a calm ground. It serves both templates. */
export function empty(name: IconName, hint: IconName): Picture {
  // The large icon is centred on the ground: 29 + 72 / 2 = 65 and 26 + 72 / 2 = 62. The hint sits
  // likewise on its badge at (96, 90), whose white disc leaves a rim of 2.5.
  return picture(
    130,
    130,
    fade('#E3EDFD', '#F5F9FF', (fill) => circle(65, 62, 50, fill)),
    `<ellipse cx="65" cy="112" rx="38" ry="5" fill="#DCE5F2"/>`,
    fade('#8DB4F5', '#5A8DE8', (fill) => glyph(name, 29, 26, 72, fill, 1.5)),
    circle(96, 90, 14, white),
    circle(96, 90, 11.5, blue.main),
    glyph(hint, 88.5, 82.5, 15, white, 2.5),
    circle(18, 34, 3, blue.main, 'opacity=".45"'),
    circle(110, 28, 4, blue.main, 'opacity=".25"'),
    circle(22, 88, 4.5, blue.main, 'opacity=".18"'),
  );
}

/**
 * A large background for one way to be certified: the drawing on the left, room for white words on the right. A card
 * shows as much of its middle as it is high, 128 and more in large writing.
 */
export const role = (hue: Hue, ...parts: string[]): Picture =>
  picture(
    358,
    256,
    fade(hue.main, hue.deep, (fill) => rect(0, 0, 358, 256, fill), true),
    '<g transform="translate(0 64)">',
    circle(78, 64, 58, white, 'opacity=".14"'),
    circle(330, 4, 46, white, 'opacity=".07"'),
    ...parts,
    '</g>',
  );

/**
 * One row for each width: a short label bar, and 18 further right a value bar that long.
 * `lines(14, 36, [46, 30])` puts the second row at y 47.
 */
const lines = (x: number, y: number, widths: number[], gap = 11) =>
  widths
    .map(
      (width, row) =>
        rect(x, y + row * gap, 14, 3.5, '#9FB0C6', 1.75) + rect(x + 18, y + row * gap, width, 3.5, '#C9D4E3', 1.75),
    )
    .join('');

/**
 * The shoulders are half an ellipse that stands on the lower edge: 0.16 of the width stays free on
 * either side of its 0.68.
 */
const portrait = (x: number, y: number, width: number, height: number) =>
  rect(x, y, width, height, '#D9E6FA', 3) +
  circle(x + width / 2, y + height * 0.38, width * 0.2, '#8FAFDF') +
  path(`M${x + width * 0.16} ${y + height}a${width * 0.34} ${height * 0.34} 0 0 1 ${width * 0.68} 0z`, '#8FAFDF');

const emblem = (x: number, y: number, radius: number) =>
  circle(x, y, radius, red.main) + glyph('star-filled', x - radius * 0.65, y - radius * 0.68, radius * 1.3, '#FFD76A');

/**
 * The ring has no fill, so the paper shows through; x and y are its centre, unlike those of `chip`
 * and `table`, which are the upper left corner.
 */
const seal = (x: number, y: number) =>
  `<g opacity=".8">${circle(x, y, 11, 'none', `stroke="${red.main}" stroke-width="1.6"`)}${glyph('star-filled', x - 6, y - 6.3, 12, red.main)}</g>`;

const chip = (x: number, y: number) =>
  rect(x, y, 22, 17, '#F2C45A', 3) +
  path(`M${x} ${y + 6}h7v5h-7M${x + 22} ${y + 6}h-7v5h7M${x + 11} ${y}v5`, 'none', 'stroke="#B98A24" stroke-width="1"');

/**
 * One more line than there are rows or columns, to close the grid. With 148 by 60, four columns
 * and five rows, the lines stand 37 and 12 apart.
 */
const table = (x: number, y: number, width: number, height: number, columns: number, rows: number) => {
  const across = Array.from({ length: rows + 1 }, (_, row) => `M${x} ${y + (height / rows) * row}h${width}`);
  const down = Array.from({ length: columns + 1 }, (_, column) => `M${x + (width / columns) * column} ${y}v${height}`);
  return path([...across, ...down].join(''), 'none', 'stroke="#B9C7DA" stroke-width="1"');
};

/** What can stand on a sample of a document, below its title. */
const contents = {
  // Coordinates are those of the 176 by 110 tile in `document`. A seal at x 133 reaches to 144.8
  // and so stays clear of the camera badge, which begins at 146.
  person: () => lines(14, 36, [46, 30, 56, 40, 60]) + portrait(122, 34, 38, 48),
  personLeft: () => portrait(14, 34, 36, 48) + lines(60, 38, [60, 44, 66, 52]) + seal(133, 82),
  emblem: () => emblem(88, 50, 15) + lines(42, 78, [70, 52]),
  vehicle: () => lines(14, 36, [110, 84, 120]) + lines(58, 72, [72, 60]) + seal(32, 82),
  vehicleBack: () => lines(14, 36, [54, 40, 60, 46, 56]) + glyph('truck', 112, 40, 46, '#8FAFDF', 1.5),
  permit: () => lines(22, 40, [100, 76, 108, 60]) + seal(133, 82),
  licence: () => lines(22, 48, [70, 96, 58, 80], 10) + seal(133, 82),
  table: () => table(14, 34, 148, 60, 4, 5),
  record: () => table(14, 34, 148, 44, 3, 4) + seal(133, 85),
  chip: () => chip(16, 40) + lines(48, 42, [72, 56, 80]) + glyph('truck', 14, 70, 26, '#8FAFDF', 1.5),
  chipPerson: () => chip(16, 40) + lines(48, 42, [44, 30, 48]) + portrait(124, 36, 36, 46),
  // This one and the faces start at y 12, where a title would stand, so they go with an empty
  // title.
  photo: () => rect(12, 12, 152, 86, '#D3E6FA', 4) + rect(12, 76, 152, 22, '#B5C6D9', 4) + lorry(32, 30, 0.95),
  face: () => portrait(40, 12, 96, 86),
  faceWithCard: () =>
    portrait(40, 12, 96, 86) +
    rect(64, 72, 48, 28, white, 3, `stroke="${blue.main}"`) +
    portrait(96, 77, 12, 16) +
    lines(69, 79, [6, 4], 8),
  chipBack: () => rect(0, 36, 176, 14, '#7E8DA3') + lines(14, 62, [90, 66, 100]),
};

/** A sample of a document, as large as the tile that takes its photo. */
export function document(title: string, content: keyof typeof contents, paper: Hue = blue, frame = false): Picture {
  // The outline is 1.5 wide and centred on its edge, so the inset of 0.75 keeps it whole. Titles
  // of more than ten characters get the smaller type: twelve at size 10 take about 120 of the 176.
  return picture(
    176,
    110,
    fade(white, paper.pale, (fill) =>
      rect(0.75, 0.75, 174.5, 108.5, fill, 8, `stroke="${paper.main}" stroke-opacity=".45" stroke-width="1.5"`),
    ),
    frame ? rect(7, 7, 162, 96, 'none', 4, `stroke="${paper.main}" stroke-opacity=".6"`) : '',
    text(title, 88, 24, title.length > 10 ? 10 : 12, paper.deep),
    contents[content](),
    circle(157, 94, 11, white),
    circle(157, 94, 9.5, ink),
    glyph('camera', 150.5, 87.5, 13, white, 2.25),
  );
}

/** A document whose words are covered: shown in place of a photo that the user may not see. */
export function covered(): Picture {
  const shades = ['#D3DCE8', '#C2CEDD', '#E1E8F1', '#B4C2D4'];
  // Twelve columns in four rows. The shade comes from arithmetic, not chance, so the picture is
  // the same each time: row 0 begins with shades 0, 3, 2, 1 and row 1 with 3. The index stays
  // within 0 to 3, so white is never reached.
  const blocks = Array.from({ length: 48 }, (_, at) =>
    rect(
      16 + (at % 12) * 12,
      32 + Math.floor(at / 12) * 12,
      12,
      12,
      shades[(at * 7 + Math.floor(at / 12) * 3) % 4] ?? white,
    ),
  );
  return picture(
    176,
    110,
    rect(0.75, 0.75, 174.5, 108.5, '#F4F7FB', 8, `stroke="${grey.main}" stroke-opacity=".45" stroke-width="1.5"`),
    rect(16, 16, 60, 6, '#C2CEDD', 3),
    ...blocks,
    rect(16, 90, 90, 6, '#D3DCE8', 3),
  );
}

/** A number plate. */
export const plate = (from: string, to: string, color: string): Picture =>
  picture(
    40,
    40,
    fade(from, to, (fill) => rect(1, 8, 38, 24, fill, 4)),
    rect(3, 10, 34, 20, 'none', 2.5, `stroke="${color}" stroke-width="1"`),
    text('A·88', 20, 23.8, 10.5, color),
  );

/** A round stamp set at a slant, as on a paper that has been dealt with. */
export const stamp = (name: IconName, words: string, color: string): Picture =>
  picture(
    60,
    50,
    '<g transform="rotate(-12 30 25)">',
    circle(30, 25, 22.5, white, 'opacity=".6"'),
    circle(30, 25, 22.5, 'none', `stroke="${color}" stroke-width="2"`),
    circle(30, 25, 19.5, 'none', `stroke="${color}" stroke-width=".8" stroke-dasharray="2 1.6"`),
    glyph(name, 22, 9, 16, color, 2.25),
    text(words, 30, 36, words.length > 2 ? 9 : 11, color),
    '</g>',
  );
