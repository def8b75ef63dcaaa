import { StyleSheet } from 'react-native';
import type * as Styles from './StylesUtil';

/** The style sheets of a screen twice as wide as the design. */
function create(styles: object) {
  jest.resetModules();
  jest.doMock('@/platform/screen', () => ({
    px2dp: (length: number) => 2 * length,
    px2sp: (size: number) => 3 * size,
  }));
  return jest.requireActual<typeof Styles>('./StylesUtil').StylesUtil.create({ styles }).styles;
}

it('scales lengths and nothing else', () => {
  const kept = { flex: 1, opacity: 0.5, zIndex: 2, borderRadius: 8, borderWidth: StyleSheet.hairlineWidth, left: '5%' };
  expect(create({ ...kept, width: -360, height: 10, fontSize: 15, margin: -4, offset: { x: 1 } })).toEqual({
    ...kept,
    width: 360,
    height: 20,
    fontSize: 45,
    margin: -8,
    offset: { x: 2 },
  });
});
