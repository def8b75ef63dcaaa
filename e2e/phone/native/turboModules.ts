/*
 * Builds the table of native modules, by name, that React Native finds on one phone. The modules
 * common to both systems are joined by those of the device's own system, and each is then wrapped
 * so that an unknown method does nothing. Time comes from the phone's clock, requests and sockets
 * go to `Network`, and stored values share one map with Expo's secure store. The rest are fixed
 * answers.
 */
import { metricsOf } from '../devices';
import { domModule } from './fabric';
import { answers, type Hardware } from './Hardware';
import type { HeaderList, NativeBody } from './Network';

type Callback = (...results: unknown[]) => void;

/** Milliseconds that every native animation takes. */
const ANIMATION = 160;

/** They must be there, and nothing waits for an answer of theirs. */
const SILENT = [
  'AccessibilityInfo',
  'AccessibilityManager',
  'DeviceEventManager',
  'DevLoadingView',
  'DevSettings',
  'ExceptionsManager',
  'FileReaderModule',
  'HeadlessJsTaskSupport',
  'KeyboardObserver',
  'LogBox',
  'NativeReactNativeFeatureFlagsCxx',
  'RNCWebViewModule',
  'RNSModule',
  'RNSVGRenderableModule',
  'RNSVGSvgViewModule',
  'SoundManager',
];

/**
 * The values can be read straight from the module or through `getConstants`, which here takes the
 * place of the empty default in `lenient`.
 */
const constants = (values: object) => ({ ...values, getConstants: () => values });

/** Any method that it doesn't have does nothing. */
const lenient = (module: object) =>
  new Proxy(
    { getConstants: () => ({}), ...module },
    { get: (known, name) => (name in known || typeof name === 'symbol' ? Reflect.get(known, name) : () => {}) },
  );

function ofBothSystems({ device, clock, screen, network, storage }: Hardware) {
  // Serves as both window and screen in `DeviceInfo`, so the app sees no difference between the
  // two.
  const window = { width: device.width, height: device.height, scale: device.scale, fontScale: device.fontScale };
  return {
    ...Object.fromEntries(SILENT.map((name) => [name, {}])),
    Appearance: { getColorScheme: () => 'light' },
    AppState: {
      ...constants({ initialAppState: 'active' }),
      getCurrentAppState: (report: Callback) => report({ app_state: 'active' }),
    },
    BlobModule: constants({ BLOB_URI_SCHEME: 'blob' }),
    DeviceInfo: constants({ Dimensions: { window, screen: window }, isEdgeToEdge: true }),
    I18nManager: constants({ isRTL: false }),
    NativeDOMCxx: domModule(screen),
    NativeIdleCallbacksCxx: {
      // Runs after one millisecond on the phone's clock and claims 9 ms to spare however often it
      // is asked. What `clock.after` returns goes back to the caller, as the handle for
      // `cancelIdleCallback`.
      requestIdleCallback: (run: Callback) => clock.after(1, () => run({ didTimeout: false, timeRemaining: () => 9 })),
      cancelIdleCallback: clock.cancel,
    },
    NativeMicrotasksCxx: { queueMicrotask: clock.soon },
    NativePerformanceCxx: {
      now: () => clock.elapsed,
      // Chosen so that origin plus `now` gives the clock's time: at 5000 with 200 elapsed, the
      // origin is 4800.
      timeOrigin: () => clock.now() - clock.elapsed,
      getSupportedPerformanceEntryTypes: () => [],
      getReactNativeStartupTiming: () => ({}),
    },
    RNCAsyncStorage: {
      // Calls back before it returns, with null for no error and then one pair per key, in the
      // order asked. A missing key has null as its value.
      multiGet: (keys: string[], done: Callback) =>
        done(
          null,
          keys.map((key) => [key, storage.get(key) ?? null]),
        ),
      multiSet: (entries: [string, string][], done: Callback) => {
        for (const [key, value] of entries) storage.set(key, value);
        done();
      },
      multiRemove: (keys: string[], done: Callback) => {
        for (const key of keys) storage.delete(key);
        done();
      },
    },
    RNCNetInfo: { getCurrentState: answers({ type: 'wifi', isConnected: true, details: {} }) },
    RNCSafeAreaContext: constants({ initialWindowMetrics: metricsOf(device) }),
    RNViewShot: { captureRef: answers('file:///cache/view.jpg') },
    SourceCode: constants({ scriptURL: 'file:///app/main.jsbundle' }),
    StatusBarManager: constants({ HEIGHT: device.insets.top, DEFAULT_BACKGROUND_COLOR: 0 }),
    WebSocketModule: network.webSockets,
  };
}

function ofOneSystem({ device, clock, network }: Hardware) {
  const build = { isTesting: false, reactNativeVersion: { major: 0, minor: 88, patch: 2 } };
  const linking = { openURL: answers(), canOpenURL: answers(true), getInitialURL: answers(null) };
  // An animation draws no steps in between: it reports its end after `ANIMATION`, whatever
  // duration its config has. One with -1 iterations runs endlessly, so its `done` is not called.
  // `queueAndExecuteBatchedOperations` is listed as undefined on purpose: if the name were absent,
  // `lenient` would return a function for it, and a check for the method would find one.
  const animated = {
    startAnimatingNode: (_id: number, _tag: number, config: { iterations?: number }, done: Callback) =>
      config.iterations !== -1 && clock.after(ANIMATION, () => done({ finished: true })),
    queueAndExecuteBatchedOperations: undefined,
  };
  if (device.system === 'android')
    return {
      ImageLoader: { getSize: answers({ width: 300, height: 200 }) },
      IntentAndroid: linking,
      NativeAnimatedModule: animated,
      Networking: {
        // On Android the caller brings the id of the request; only the order of the arguments
        // changes on the way to `Network`.
        sendRequest: (method: string, url: string, id: number, headers: HeaderList, data: NativeBody) =>
          network.send(id, method, url, headers, data),
      },
      PlatformConstants: constants({ ...build, Version: 35, Release: '15', Brand: 'Node', uiMode: 'normal' }),
    };
  // On iOS the native side numbers the requests, from 1 on each phone.
  let lastId = 0;
  // The same helpers as for Android under the names that iOS uses. An image's size is a pair here
  // and an object there.
  return {
    ImageLoader: { getSize: answers([300, 200]) },
    LinkingManager: linking,
    NativeAnimatedTurboModule: animated,
    Networking: {
      // The id is told before the request is sent, since the events that answer it carry nothing
      // else to know it by. Headers arrive as an object and leave as a list of pairs.
      sendRequest: (query: { method: string; url: string; headers: object; data: NativeBody }, tellId: Callback) => {
        tellId(++lastId);
        return network.send(lastId, query.method, query.url, Object.entries(query.headers), query.data);
      },
    },
    PlatformConstants: constants({ ...build, osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone' }),
    SettingsManager: constants({ settings: {} }),
  };
}

/** The native modules of React Native and of the packages that are not Expo's. */
export const turboModules = (hardware: Hardware) =>
  Object.fromEntries(
    Object.entries({ ...ofBothSystems(hardware), ...ofOneSystem(hardware) }).map(([name, module]) => [
      name,
      lenient(module),
    ]),
  );
