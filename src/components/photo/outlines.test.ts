import { CameraMantleType } from './CameraMantleType';
import { frameOf, outlines, partInside, placeOutline } from './outlines';

const upright = frameOf({ width: 390, height: 844 }, 220);
const turned = frameOf({ width: 480, height: 390 }, 120);

test.each(Object.values(CameraMantleType))('what is cut out of a photo holds the whole outline of "%s"', (kind) => {
  for (const [frame, photo] of [
    [upright, { width: 1500, height: 2000 }],
    [turned, { width: 2000, height: 1500 }],
  ] as const) {
    const { width, height } = placeOutline(outlines[kind], frame);
    const part = partInside(outlines[kind], frame, photo)!;
    expect(Math.min(part.originX, part.originY)).toBeGreaterThanOrEqual(0);
    expect(part.originX + part.width).toBeLessThanOrEqual(photo.width);
    expect(part.originY + part.height).toBeLessThanOrEqual(photo.height);
    const scale = photo.width / frame.width;
    expect(part.width).toBeGreaterThanOrEqual(Math.floor(width * scale));
    expect(part.height).toBeGreaterThanOrEqual(Math.floor(height * scale));
  }
});

test('a photo of another shape is kept whole', () => {
  expect(partInside(outlines.general, upright, { width: 4000, height: 3000 })).toBeUndefined();
});
