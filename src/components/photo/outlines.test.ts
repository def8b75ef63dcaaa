import { CameraMantleType } from './CameraMantleType';
import { frameOf, outlines, partInside } from './outlines';

const frame = frameOf({ width: 390, height: 844 }, 220);

test.each(Object.values(CameraMantleType))('what is cut out of a photo holds the whole outline of "%s"', (kind) => {
  const part = partInside(outlines[kind], frame, { width: 3000, height: 4000 })!;
  expect(part.originX).toBeGreaterThanOrEqual(0);
  expect(part.originX + part.width).toBeLessThanOrEqual(3000);
  expect(part.originY + part.height).toBeLessThanOrEqual(4000);
  expect(part.width).toBeGreaterThanOrEqual(2700);
  expect(part.height).toBeGreaterThanOrEqual(2700 / outlines[kind].shape - 1);
});

test('a photo of another shape is kept whole', () => {
  expect(partInside(outlines.general, frame, { width: 4000, height: 3000 })).toBeUndefined();
});
