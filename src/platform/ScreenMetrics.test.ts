import type * as ReactNative from 'react-native';
import type * as ScreenMetrics from './ScreenMetrics';

/** The sizes are taken when the module is first loaded. */
function metricsOf(width: number, height: number, ratio = 2) {
  let metrics!: typeof ScreenMetrics;
  jest.isolateModules(() => {
    const { Dimensions, PixelRatio } = jest.requireActual<typeof ReactNative>('react-native');
    jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height, scale: ratio, fontScale: 1 });
    jest.spyOn(PixelRatio, 'get').mockReturnValue(ratio);
    metrics = jest.requireActual<typeof ScreenMetrics>('./ScreenMetrics');
  });
  return metrics;
}

it('scales the design to the window', () => {
  const phone = metricsOf(375, 667);
  expect([phone.normalizeW(15), phone.normalizeH(15)]).toEqual([15, 15]);
  expect([phone.autoWidth(60), phone.autoWidth(15), phone.autoHeight(70)]).toEqual([30, 8, 35]);
  expect([phone.scaleSize(36), phone.scaleSize(30)]).toEqual([19.5, 16.5]);
  expect(phone.normalizeW(14.996)).toBe(15);
  expect(metricsOf(414, 896).normalizeW(15)).toBe(16);
});

it.each([
  [3, 1],
  [2.5, 1.5],
  [1, 3],
])('at %f pixels a point, a line of 3 is %f wide', (ratio, width) => {
  expect(metricsOf(375, 667, ratio).normalizeBorder(3)).toBe(width);
});
