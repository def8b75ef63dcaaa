import type * as ReactNative from 'react-native';
import type * as Constants from './GlobalConstants';

/** The constants as a phone of this kind loads them. */
function onPhone(os: 'ios' | 'android', bottomInset: number, statusBar?: number) {
  jest.resetModules();
  jest.doMock('react-native-safe-area-context', () => ({
    initialWindowMetrics: { insets: { bottom: bottomInset } },
  }));
  const { Platform, StatusBar } = jest.requireActual<typeof ReactNative>('react-native');
  Object.assign(Platform, { OS: os });
  Object.assign(StatusBar, { currentHeight: statusBar });
  const { GlobalConstants } = jest.requireActual<typeof Constants>('./GlobalConstants');
  return [GlobalConstants.StatusBarHeight, GlobalConstants.SafetyHeight, GlobalConstants.TabbarHeight];
}

test.each([
  ['an iPhone with a home indicator', 'ios', 34, undefined, [44, 34, 83]],
  ['an iPhone with a home button', 'ios', 0, undefined, [20, 0, 49]],
  ['an Android phone', 'android', 24, 30, [30, 0, 83]],
  ['an Android phone that names no status bar', 'android', 0, undefined, [0, 0, 83]],
] as const)('keeps room for the system on %s', (_, os, inset, statusBar, room) => {
  expect(onPhone(os, inset, statusBar)).toEqual(room);
});
