import { StyleSheet } from 'react-native';
import type * as Styles from './StylesUtil';

/** The style sheets of a build with this theme colour and template, on a screen twice as wide as the design. */
function create(themeColor: string, uiTemplate: string, styles: object) {
  jest.resetModules();
  jest.doMock('@/platform/buildSettings', () => ({ BuildConfig: { uiTemplate }, buildSettings: { themeColor } }));
  jest.doMock('@/platform/screen', () => ({
    px2dp: (length: number) => 2 * length,
    px2sp: (size: number) => 3 * size,
  }));
  return jest.requireActual<typeof Styles>('./StylesUtil').StylesUtil.create({ styles }).styles;
}

it.each([
  ['', '2', '#FFA632'],
  ['#D40000', '1', '#D40000'],
  ['#D40000', '2', '#005DFC'],
])('draws the theme colour %j in template %s as %s', (themeColor, uiTemplate, color) => {
  expect(create(themeColor, uiTemplate, { color: '#FFA632', shadows: [{ color: '#FFA632' }] })).toEqual({
    color,
    shadows: [{ color }],
  });
  expect(create(themeColor, uiTemplate, { color: '#ffa632' })).toEqual({ color: '#ffa632' });
});

it('scales lengths and nothing else', () => {
  const kept = { flex: 1, opacity: 0.5, zIndex: 2, borderRadius: 8, borderWidth: StyleSheet.hairlineWidth, left: '5%' };
  expect(create('', '1', { ...kept, width: -360, height: 10, fontSize: 15, margin: -4, offset: { x: 1 } })).toEqual({
    ...kept,
    width: 360,
    height: 20,
    fontSize: 45,
    margin: -8,
    offset: { x: 2 },
  });
});
