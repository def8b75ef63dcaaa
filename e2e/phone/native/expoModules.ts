/*
 * Builds the global `expo` for one phone out of plain classes and fixed answers. `expoModules`
 * makes the base classes first and hands the same set to its builders, so that their classes
 * descend from one `SharedObject`. Requests go on to `Network`, secure values to the phone's
 * storage, and files to a map that lives as long as this one `expo`. Camera, pickers and contacts
 * touch nothing: they resolve with the same made-up results each time.
 */
import { answers, type Hardware } from './Hardware';
import type { Answer, HeaderList, Network } from './Network';

/** New for each phone, since Expo's script adds to them. */
function baseClasses() {
  // Listeners are dropped and `emit` reaches nobody; the object with `remove` is there for callers
  // that unsubscribe.
  class EventEmitter {
    addListener() {
      return { remove() {} };
    }
    removeListener() {}
    removeAllListeners() {}
    emit() {}
  }
  class SharedObject extends EventEmitter {
    release() {}
  }
  return {
    EventEmitter,
    SharedObject,
    SharedRef: class extends SharedObject {},
    NativeModule: class extends EventEmitter {},
  };
}

type Bases = ReturnType<typeof baseClasses>;

/**
 * A response is built first and given to the constructor of its request; `start` then fills in
 * `answer`. Until that has happened, status, headers and text are undefined.
 */
function fetchModule({ SharedObject }: Bases, network: Network) {
  class NativeResponse extends SharedObject {
    answer: Answer | undefined;
    get _rawHeaders() {
      return this.answer?.headers;
    }
    get status() {
      return this.answer?.status;
    }
    get statusText() {
      return '';
    }
    async text() {
      return this.answer?.text;
    }
  }
  class NativeRequest extends SharedObject {
    constructor(private readonly response: NativeResponse) {
      super();
    }
    cancel() {}
    /**
     * The bytes are copied before they go out, and a null body stays null.
     */
    async start(url: string, { method, headers }: { method: string; headers: HeaderList }, body: Uint8Array | null) {
      this.response.answer = await network.request(url, { method, headers, body: body && new Uint8Array(body) });
      if (!this.response.answer) throw new Error('No connection');
    }
  }
  return { NativeRequest, NativeResponse };
}

/**
 * Files and directories share one map from address to text, so two objects with the same address
 * see the same contents. An entry comes from writing or downloading, not from `create`.
 */
function fileSystem({ SharedObject }: Bases) {
  const files = new Map<string, string>();
  class Path extends SharedObject {
    constructor(private readonly address: string) {
      super();
    }
    get uri() {
      return this.address;
    }
    get exists() {
      return files.has(this.address);
    }
    validatePath() {}
    create() {}
    async preview() {}
    delete() {
      files.delete(this.address);
    }
    textSync() {
      return files.get(this.address);
    }
    writeSync(text: string) {
      files.set(this.address, text);
    }
    async write(text: string) {
      this.writeSync(text);
    }
  }
  return {
    FileSystemFile: class extends Path {},
    FileSystemDirectory: class extends Path {},
    FileSystemUploadTask: SharedObject,
    FileSystemDownloadTask: SharedObject,
    cacheDirectory: 'file:///cache/',
    documentDirectory: 'file:///documents/',
    // Fetches nothing: the entry written under the file's address is what makes `exists` true
    // afterwards.
    downloadFileAsync: async (_url: string, file: Path) => {
      file.writeSync('');
      return file.uri;
    },
  };
}

/** The user allows everything, and always picks or takes the same photo. */
function media({ SharedObject, SharedRef }: Bases) {
  class Picture extends SharedRef {
    width = 1500;
    height = 2000;
    saveAsync = answers({ uri: 'file:///cache/small.jpg' });
  }
  // `crop` and `resize` return the context itself so that calls can be chained; the picture
  // rendered at the end is 1500 by 2000 whatever was asked.
  class Context extends SharedObject {
    crop() {
      return this;
    }
    resize() {
      return this;
    }
    async renderAsync() {
      return new Picture();
    }
  }
  const allowed = answers({ granted: true, status: 'granted' });
  // Resolves with the same object each time, so a caller that changed the asset would change it
  // for the next one too.
  const picks = (asset: object) => answers({ canceled: false, assets: [asset] });
  const photo = picks({ uri: 'file:///cache/证件.jpg', fileName: '证件.jpg' });
  const contact = { familyName: '王', givenName: '明', phones: [{ number: '138 0000 0001' }] };
  return {
    ExpoCamera: {
      Picture,
      ViewPrototypes: { ExpoCamera: { takePicture: answers({ uri: 'file:///cache/shot.jpg' }) } },
    },
    ExpoContacts: {},
    ExpoContactsNext: {
      requestPermissionsAsync: allowed,
      Contact: class {
        static getAllDetails = answers([contact]);
      },
      Group: class {},
      Container: class {},
    },
    ExpoDocumentPicker: {
      getDocumentAsync: picks({
        uri: 'file:///cache/合同.pdf',
        name: '合同.pdf',
        mimeType: 'application/pdf',
        size: 9,
      }),
    },
    ExpoImage: { Image: SharedRef, ViewPrototypes: {} },
    ExpoImageManipulator: { Context, Image: Picture, manipulate: () => new Context() },
    ExpoMediaLibraryNext: {
      requestPermissionsAsync: allowed,
      Asset: class {
        static create = answers();
      },
      Album: class {},
      Query: class {},
    },
    ExponentImagePicker: {
      requestCameraPermissionsAsync: allowed,
      launchCameraAsync: photo,
      launchImageLibraryAsync: photo,
    },
  };
}

/** The global `expo`, with the native modules of its packages. */
export function expoModules({ network, storage, onLaunched }: Hardware) {
  // Called once: the classes in the modules and those spread into the result must be the same set,
  // or `instanceof` would fail between them.
  const bases = baseClasses();
  const modules = {
    ...media(bases),
    ExpoAsset: {},
    ExpoClipboard: { setStringAsync: answers(true) },
    ExpoFetchModule: fetchModule(bases, network),
    ExpoLinearGradient: { ViewPrototypes: {} },
    ExponentConstants: { deviceName: 'Node', manifest: {} },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => storage.get(key) ?? null,
      // The value comes before the key here, the reverse of `Map.set`; `void` keeps the map itself
      // out of the answer.
      setValueWithKeyAsync: async (value: string, key: string) => void storage.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void storage.delete(key),
    },
    ExpoSplashScreen: { preventAutoHideAsync: answers(true), hide: onLaunched },
    ExpoUpdates: { isEnabled: false, initialContext: {}, reload: answers() },
    FileSystem: fileSystem(bases),
  };
  let lastId = 0;
  // Each module's members are copied onto an instance of `NativeModule`, which gives it
  // `addListener` and the rest as well.
  return {
    ...bases,
    modules: Object.fromEntries(
      Object.entries(modules).map(([name, module]) => [name, Object.assign(new bases.NativeModule(), module)]),
    ),
    uuidv4: () => `uuid-${++lastId}`,
    reloadAppAsync: answers(),
    // `Screen` sends `topCameraReady` once a camera view is added; this entry leads it to the
    // `onCameraReady` handler.
    getViewConfig: (module: string) => ({
      validAttributes: {},
      directEventTypes: module === 'ExpoCamera' ? { topCameraReady: { registrationName: 'onCameraReady' } } : {},
    }),
  };
}
