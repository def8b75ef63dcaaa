import { constants, createContext, runInContext } from 'node:vm';
import type { Bundle } from '../Bundle';
import type { Clock } from './Clock';

type Factory = (...parameters: unknown[]) => void;
type Define = (factory: Factory, ...rest: unknown[]) => void;
type Callback = (...parameters: unknown[]) => void;

/** Takes away what Node has and the phones' engine lacks, and leaves neither time nor chance to the machine. */
const LIKE_A_PHONE = `(now) => {
  delete globalThis.console;
  delete globalThis.WebAssembly;
  delete Array.prototype.toSorted;
  delete Array.fromAsync;
  delete RegExp.escape;
  globalThis.HermesInternal = { hasPromise: () => true };
  Date.now = now;
  globalThis.Date = new Proxy(Date, {
    construct: (Real, given, Made) => Reflect.construct(Real, given.length > 0 ? given : [now()], Made),
  });
  let seed = 1;
  Math.random = () => (seed = (seed * 48271) % 2147483647) / 2147483647;
}`;

/** Who hears of a rejection that nobody handles, by the promises of each engine. */
const rejections = new WeakMap<object, (reason: unknown) => void>();
let isListening = false;

/** The test runner would take a phone's rejection for one of the test's own. */
function listenForRejections() {
  if (isListening) return;
  isListening = true;
  const others = process.listeners('unhandledRejection');
  process.removeAllListeners('unhandledRejection').on('unhandledRejection', (reason, promise) => {
    const tell = rejections.get(promise.constructor);
    if (tell) return tell(reason);
    if (others.length === 0) throw reason;
    for (const listener of others) listener(reason, promise);
  });
}

/** A bare script engine with the timers of a phone. It notes which modules of the bundle run. */
export class Engine {
  readonly global = createContext(constants.DONT_CONTEXTIFY);
  /** In the order in which they ran; `index` is their place in the bundle. */
  readonly modules: { readonly index: number; readonly module: { exports?: unknown } }[] = [];
  private readonly callable = new Map<string, () => { emit: Callback }>();

  constructor(clock: Clock, onError: (error: unknown) => void) {
    runInContext(LIKE_A_PHONE, this.global)(clock.now);
    rejections.set(this.global.Promise, onError);
    listenForRejections();
    Object.assign(this.global, {
      TextEncoder,
      TextDecoder,
      atob,
      btoa,
      setTimeout: (run: Callback, delay = 0, ...rest: unknown[]) => clock.after(delay || 0, () => run(...rest)),
      setInterval: (run: Callback, delay = 0, ...rest: unknown[]) => clock.after(delay, () => run(...rest), delay),
      requestAnimationFrame: (run: Callback) => clock.after(16, () => run(clock.elapsed)),
      clearTimeout: clock.cancel,
      clearInterval: clock.cancel,
      cancelAnimationFrame: clock.cancel,
      nativePerformanceNow: () => clock.elapsed,
      nativeLoggingHook: (message: string, level: number) => level >= 2 && onError(message),
      RN$Bridgeless: true,
      RN$registerCallableModule: this.callable.set.bind(this.callable),
      RN$handleException: (error: unknown) => {
        onError(error);
        return true;
      },
    });
    this.watchModules();
  }

  /** Runs the bundle on this native side and has it draw the app. */
  launch({ script }: Bundle, nativeSide: object) {
    Object.assign(this.global, nativeSide);
    script.runInContext(this.global);
    this.global.RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true });
  }

  evaluate = (code: string): unknown => runInContext(code, this.global);

  /** An event of the device. */
  emit = (name: string, event: unknown) => this.callable.get('RCTDeviceEventEmitter')?.().emit(name, event);

  /** What a module that has run exports under this name. */
  exported(name: string): unknown {
    for (const { module } of this.modules) {
      const exports = Object(module.exports);
      if (Object.hasOwn(exports, name)) return exports[name];
    }
    throw new Error(`No module that has run exports ${name}.`);
  }

  /** The bundle defines its modules with `__d`, and hands each its own record as the fifth argument. */
  private watchModules() {
    let define: Define | undefined;
    let count = 0;
    const watched: Define = (factory, ...rest) => {
      const index = count++;
      const noted: Factory = (...parameters) => {
        this.modules.push({ index, module: Object(parameters[4]) });
        factory(...parameters);
      };
      define?.(noted, ...rest);
    };
    Object.defineProperty(this.global, '__d', { set: (given) => (define = given), get: () => define && watched });
  }
}
