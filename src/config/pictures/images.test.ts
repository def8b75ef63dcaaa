/*
 * Compares the picture files under the assets with the sizes in the table, at one, two and three
 * times the density.
 */
import { join } from 'node:path';
import sharp from 'sharp';
import { pictures } from '../../../scripts/pictures/table';
import { AccountImages, Images, InspectionImages, PayImages, SampleImages } from './images';

const assets = join(__dirname, '../../assets');

/** In tests a picture is an object with its address. */
const isPicture = (value: unknown): value is { testUri: string } => Object.hasOwn(Object(value), 'testUri');

/**
 * Groups may nest. The address is cut to the path below the assets, which is also the key in the
 * size table.
 */
const filesIn = (group: object): string[] =>
  Object.values(group).flatMap((value: object) =>
    isPicture(value) ? value.testUri.replace(/^.*src\/assets\//, '') : filesIn(value),
  );

const files = [Images, AccountImages, PayImages, InspectionImages, SampleImages].flatMap(filesIn);

test('every picture is drawn sharp for each kind of screen', async () => {
  expect(filesIn(Images)).toHaveLength(238);
  for (const file of new Set(files)) {
    const { width, height } = pictures[file] ?? { width: 0, height: 0 };
    for (const density of [1, 2, 3]) {
      const made = join(assets, density === 1 ? file : file.replace('.', `@${density}x.`));
      const size = await sharp(made).metadata();
      // The path stands on both sides so that a failure names the file.
      expect([made, size.width, size.height]).toEqual([made, width * density, height * density]);
    }
  }
});
