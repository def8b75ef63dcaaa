import type { createElement } from 'react';
import type { TextField } from '@/components/form/TextField';
import type { Overlays } from '@/platform/overlays';
import type { Actions } from '@/platform/router';
import type { scenes } from '@/app/scenes';
import type { GlobalModalStore } from '@/stores/shell/GlobalModalStore';
import { createPlatform } from '../../backend/platform';
import { Bundle } from './Bundle';
import { devices, type System } from './devices';
import { Clock } from './native/Clock';
import { Engine } from './native/Engine';
import { expoModules } from './native/expoModules';
import { uiManager } from './native/fabric';
import type { Hardware } from './native/Hardware';
import { Network, type LocalPlatform } from './native/Network';
import { Screen } from './native/Screen';
import { turboModules } from './native/turboModules';

/** What is looked up inside the running app, by the name under which a module exports it. */
interface Exports {
  Actions: typeof Actions;
  createElement: typeof createElement;
  GlobalModalStore: typeof GlobalModalStore;
  Overlays: typeof Overlays;
  TextField: typeof TextField;
  scenes: typeof scenes;
}

export interface PhoneStart {
  /** The phone's storage as an earlier run of the app left it. */
  stored?: Readonly<Record<string, string>>;
  /** Told before the app asks its first question. */
  prepare?: (platform: LocalPlatform) => void;
  /** Where the bundles lie. */
  build?: string;
}

/** Milliseconds of the phone's own time within which the app must have left its launch screen. */
const START_LIMIT = 10_000;

const PLATFORM_FAULT = /^No subject answers| failed: /;
/** The app reports every request that the server refuses. That is no fault of its own. */
const REFUSAL = /^url:/;

/** A phone of its own with a platform of its own, at the moment in which the app has drawn its first screen. */
export async function startPhone(system: System, { stored = {}, prepare, build }: PhoneStart = {}) {
  const device = devices[system];
  const bundle = Bundle.of(system, build);
  /** Thrown, rejected, reported or logged as a warning. Who has dealt with them takes them out. */
  const errors: string[] = [];
  const onError = (error: unknown) => {
    const told = typeof error === 'string' ? error : (Object(error).stack ?? JSON.stringify(error));
    if (!REFUSAL.test(told)) errors.push(bundle.inSources(String(told)));
  };

  const clock = new Clock(onError);
  const platform = createPlatform({ now: clock.now, log: (line) => PLATFORM_FAULT.test(line) && onError(line) });
  prepare?.(platform);
  const engine = new Engine(clock, onError);
  const screen = await Screen.of(device, clock);
  let isLaunched = false;
  const hardware: Hardware = {
    device,
    clock,
    screen,
    network: new Network(platform, clock, engine.emit),
    storage: new Map(Object.entries(stored)),
    onLaunched: () => (isLaunched = true),
  };
  engine.launch(bundle, {
    nativeFabricUIManager: uiManager(screen),
    nativeModuleProxy: turboModules(hardware),
    expo: expoModules(hardware),
    __nativeComponentRegistry__hasComponent: () => true,
  });
  while (!isLaunched) {
    if (clock.elapsed > START_LIMIT) throw new Error(['The app has not started.', ...errors].join('\n'));
    await clock.pass(1);
  }

  return {
    device,
    platform,
    screen,
    errors,
    emit: engine.emit,
    evaluate: engine.evaluate,
    /** Lets the phone's time go by. */
    wait: (milliseconds: number) => clock.pass(milliseconds),
    app: <Name extends keyof Exports>(name: Name) => engine.exported(name) as Exports[Name],
    /** The files of the modules that have run so far, in that order. */
    modulesRun: () => {
      const files = bundle.files();
      return engine.modules.map(({ index }) => files[index] ?? '(a picture or a table)');
    },
  };
}

export type Phone = Awaited<ReturnType<typeof startPhone>>;
