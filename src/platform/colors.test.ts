import type * as Palette from './colors';

it.each([
  ['', '1', '#FFA632', '#FB8C16'],
  ['', '2', '#FFA632', '#FB8C16'],
  ['#D40000', '1', '#D40000', '#FB8C16'],
  ['#D40000', '2', '#005DFC', '#005DFC'],
])('the theme colour %j is, in template %s, %s', (themeColor, uiTemplate, theme, chosen) => {
  jest.resetModules();
  jest.doMock('./buildSettings', () => ({ BuildConfig: { uiTemplate }, buildSettings: { themeColor } }));
  expect(jest.requireActual<typeof Palette>('./colors').Colors).toMatchObject({ theme, chosen });
});
