// Expo's modules. A method that isn't listed is missing, so calling it fails the test.
import { createHash, randomBytes, randomUUID } from 'node:crypto';
import appConfig from '../../../app.config';
import { type ModulesByPackage, type Native, noop, resolving, type ShownNotification } from './device';
import { phoneServices } from './phoneServices';

/** Nothing native is ever emitted here. */
export class EventEmitter {
  addListener() {
    return { remove: noop };
  }
  removeListener() {}
  removeAllListeners() {}
  emit() {}
}

class SharedObject extends EventEmitter {
  release() {}
}

export const expoRuntime = {
  EventEmitter,
  NativeModule: EventEmitter,
  SharedObject,
  SharedRef: SharedObject,
  uuidv4: randomUUID,
  getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
};

/** The client stores every answer to a GET, unless either side forbids it. */
const isStored = (request: Request, { status, headers }: Response) =>
  request.method === 'GET' &&
  status === 200 &&
  ![request.headers, headers].some((sent) => sent.get('cache-control')?.includes('no-store'));

const fetchModule = ({ fetch, fault, error, device }: Native) => {
  const results = new WeakMap<object, { response: Response; text: string }>();

  class NativeResponse extends SharedObject {
    get status() {
      return results.get(this)?.response.status;
    }
    get statusText() {
      return '';
    }
    get _rawHeaders() {
      return [...(results.get(this)?.response.headers ?? [])];
    }
    async text() {
      return results.get(this)?.text;
    }
  }

  class NativeRequest extends SharedObject {
    #target: NativeResponse;
    #cancel: () => void = noop;

    constructor(target: NativeResponse) {
      super();
      this.#target = target;
    }
    cancel() {
      this.#cancel();
    }
    async start(
      url: string,
      { method, headers }: { method: string; headers: [string, string][] },
      body: Uint8Array | null,
    ) {
      for (const [name, value] of headers) {
        if (typeof value !== 'string') fault(`The header ${name} of ${url} is ${value}, not a string`);
      }
      const cancelled = new Promise<never>((_resolve, reject) => {
        this.#cancel = () => reject(error('Canceled'));
      });
      const request = new Request(url, { method, headers, body: body && Uint8Array.from(body) });
      const response = await Promise.race([fetch(request), cancelled]);
      if (isStored(request, response)) device.httpCache.push(url);
      results.set(this.#target, { response, text: await response.text() });
    }
  }

  return { NativeRequest, NativeResponse };
};

const fileSystem = ({ device: { files, folders }, error }: Native) => ({
  cacheDirectory: 'file:///cache/',
  makeDirectoryAsync: async (address: string) => void folders.add(address),
  writeAsStringAsync: async (address: string, base64: string) => {
    if (!folders.has(address.slice(0, address.lastIndexOf('/')))) throw error('ENOENT');
    files.set(address, base64);
  },
  readAsStringAsync: async (address: string) => files.get(address) ?? Promise.reject(error('ENOENT')),
  /** A folder goes with its files. */
  deleteAsync: async (address: string, { idempotent = false } = {}) => {
    if (!idempotent && !files.has(address) && !folders.has(address)) throw error('ENOENT');
    folders.delete(address);
    for (const file of [...files.keys()])
      if (file === address || file.startsWith(`${address}/`)) files.delete(file);
  },
});

/** Without the focus, an application sees an empty clipboard. */
const clipboard = ({ device, host }: Native) => ({
  getStringAsync: async () => (host.hasFocus ? device.clipboard.text : ''),
  setStringAsync: async (text: string, { isSensitive = false } = {}) => {
    device.clipboard = { text, isSensitive };
    return true;
  },
});

/** Resolves as soon as an application has been chosen, which only then opens the file. */
const sharing = ({ device }: Native) => ({
  isAvailableAsync: resolving(true),
  shareAsync: async (address: string) => {
    device.shared = address;
  },
});

/** As on Android, the result holds the address of a copy and no content. */
const documentPicker = ({ device }: Native) => ({
  getDocumentAsync: async () => {
    const { name, mimeType, base64 } = device.pickedFile;
    const uri = `file:///cache/DocumentPicker/${randomUUID()}`;
    device.files.set(uri, base64);
    return { canceled: false, assets: [{ uri, name, mimeType, size: atob(base64).length }] };
  },
});

const permission = { status: 'granted', granted: true, canAskAgain: true };
const granted = {
  getPermissionsAsync: resolving(permission),
  requestPermissionsAsync: resolving(permission),
};

const contacts = ({ device }: Native) => ({
  ...granted,
  Contact: Object.assign(class extends SharedObject {}, { getAllDetails: async () => device.contacts }),
});

/** Those that the application shows itself. JavaScript can ask at once for the one whose tap has started it. */
const notifications = ({ device }: Native) => ({
  ExpoNotificationScheduler: {
    scheduleNotificationAsync: async (identifier: string, content: ShownNotification) => {
      device.notifications.set(identifier, content);
      return identifier;
    },
  },
  ExpoNotificationsEmitter: {
    getLastNotificationResponse: () => {
      const identifier = device.tappedNotification;
      const { data, ...content } = device.notifications.get(identifier) ?? {};
      if (!data) return null;
      const dataString = JSON.stringify(data);
      const request = { identifier, trigger: { channelId: '' }, content: { ...content, dataString } };
      return { notification: { request } };
    },
    clearLastNotificationResponse: () => {
      device.tappedNotification = '';
    },
  },
});

export const expoModules = (native: Native): ModulesByPackage => {
  const { device, config, update } = native;
  return {
    'phone-services': { PhoneServices: phoneServices(native) },
    expo: { ExpoFetchModule: fetchModule(native) },
    'expo-application': {
      ExpoApplication: {
        applicationId: 'example.ruvopank.phone',
        nativeApplicationVersion: appConfig.version,
        nativeBuildVersion: '1000',
        androidId: 'a1b2c3d4e5f60718',
      },
    },
    'expo-asset': { ExpoAsset: { downloadAsync: async (address: string) => `file:///${address}` } },
    'expo-clipboard': { ExpoClipboard: clipboard(native) },
    'expo-constants': {
      ExponentConstants: { manifest: JSON.stringify(config), executionEnvironment: 'bare' },
    },
    'expo-contacts': { ExpoContacts: granted, ExpoContactsNext: contacts(native) },
    'expo-crypto': {
      ExpoCryptoAES: { EncryptionKey: class {}, SealedData: class {} },
      ExpoCrypto: {
        randomUUID,
        getRandomValues: (target: Uint8Array) => target.set(randomBytes(target.length)),
        digest: (_algorithm: string, target: Uint8Array, data: Uint8Array) =>
          target.set(createHash('sha256').update(data).digest()),
      },
    },
    'expo-device': {
      ExpoDevice: {
        modelName: 'Pixel 8',
        brand: 'google',
        manufacturer: 'Google',
        osVersion: '15',
        platformApiLevel: 35,
        deviceName: 'Kadri õe telefon',
        isRootedExperimentalAsync: resolving(false),
      },
    },
    'expo-document-picker': { ExpoDocumentPicker: documentPicker(native) },
    'expo-file-system': { ExponentFileSystem: fileSystem(native) },
    'expo-font': { ExpoFontLoader: { getLoadedFonts: () => [], loadAsync: resolving() } },
    'expo-local-authentication': {
      ExpoLocalAuthentication: {
        hasHardwareAsync: resolving(true),
        isEnrolledAsync: async () => !device.isSensorUnavailable,
        supportedAuthenticationTypesAsync: resolving([1]),
        getEnrolledLevelAsync: resolving(3),
      },
    },
    'expo-localization': { ExpoLocalization: { getLocales: () => [{ languageTag: 'en-GB' }] } },
    'expo-notifications': {
      ExpoBackgroundNotificationTasksModule: {},
      ExpoBadgeModule: {},
      ExpoNotificationCategoriesModule: {},
      ExpoNotificationChannelGroupManager: {},
      ExpoNotificationChannelManager: { setNotificationChannelAsync: resolving() },
      ExpoNotificationPermissionsModule: granted,
      ExpoNotificationPresenter: {},
      ...notifications(native),
      ExpoNotificationsHandlerModule: {},
      ExpoPushTokenManager: {},
      NotificationsServerRegistrationModule: { getRegistrationInfoAsync: resolving(null) },
    },
    'expo-secure-store': {
      ExpoSecureStore: {
        getValueWithKeyAsync: async (key: string) => device.secureStorage.get(key) ?? null,
        setValueWithKeyAsync: async (value: string, key: string) => void device.secureStorage.set(key, value),
        deleteValueWithKeyAsync: async (key: string) => void device.secureStorage.delete(key),
      },
    },
    'expo-sharing': { ExpoSharing: sharing(native) },
    'expo-splash-screen': {
      ExpoSplashScreen: {
        preventAutoHideAsync: resolving(),
        hide: noop,
        internalPreventAutoHideAsync: resolving(),
        internalMaybeHideAsync: resolving(),
      },
    },
    'expo-updates': { ExpoUpdates: { isEnabled: false, manifest: update } },
  };
};
