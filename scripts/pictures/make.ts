/** Draws the pictures of table.ts into src/assets, at one, two and three times density: npx tsx scripts/pictures/make.ts */
import { mkdirSync } from 'node:fs';
import { join, parse } from 'node:path';
import sharp from 'sharp';
import type { Picture } from './draw';
import { appPictures, pictures } from './table';

const assets = join(__dirname, '../../src/assets');

async function draw(file: string, { width, height, svg }: Picture, density: 1 | 2 | 3): Promise<number> {
  const { dir, name, ext } = parse(join(assets, file));
  mkdirSync(dir, { recursive: true });
  // Only the outer size grows with the density; the viewBox keeps the picture's own units. A 50 by
  // 50 picture at density 3 is thus drawn afresh at 150 by 150 pixels, not enlarged from a small
  // one.
  const source = `<svg xmlns="http://www.w3.org/2000/svg" width="${width * density}" height="${height * density}" viewBox="0 0 ${width} ${height}">${svg}</svg>`;
  const image = sharp(Buffer.from(source));
  // With fewer colours the gradient of a wide background would show steps.
  const wide = width >= 300;
  const encoded =
    ext === '.jpg'
      ? image.flatten({ background: 'white' }).jpeg({ quality: 80, mozjpeg: true })
      : image.png({ palette: true, effort: 10, dither: 0, quality: wide ? 100 : 90, adaptiveFiltering: wide });
  const { size } = await encoded.toFile(join(dir, `${name}${density === 1 ? '' : `@${density}x`}${ext}`));
  return size;
}

async function main() {
  let total = 0;
  for (const [file, picture] of Object.entries(pictures)) {
    for (const density of [1, 2, 3] as const) {
      total += await draw(file, picture, density);
    }
  }
  for (const [file, picture] of Object.entries(appPictures)) total += await draw(file, picture, 1);
  // The count is of the entries in `pictures`, not of the files written; the kilobytes cover all
  // densities and `appPictures` too.
  console.log(`${Object.keys(pictures).length} pictures, ${Math.round(total / 1024)} kB`);
}

void main();
