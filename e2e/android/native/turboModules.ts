// React Native's own modules and those of its packages. A method that isn't listed does nothing.
import { type ModulesByPackage, type Native, noop, resolving, SCREEN } from './device';
import type { Host } from './host';
import { messaging } from './messaging';

type Callback = (value: unknown) => void;
type Exception = { message: string; stack: { methodName: string; lineNumber: number }[] };

const constants = (values: object, methods: object = {}) => ({
  getConstants: () => values,
  ...values,
  ...methods,
});

/** Any method that isn't given does nothing. */
export const lenient = (members: object) =>
  new Proxy(members, {
    get: (target, name) =>
      name in target || typeof name !== 'string' || name === 'then' ? Reflect.get(target, name) : noop,
  });

/** Without an activity, which keeps it upright, the display is as the phone lies: here, on its side. */
const displayMetrics = ({ intent }: Host) => {
  const metrics = intent ? SCREEN : { ...SCREEN, width: SCREEN.height, height: SCREEN.width };
  return { window: metrics, screen: metrics };
};

const coreModules = ({ now, setTimeout, clearTimeout, fault, host, said }: Native) => {
  const startedAt = now();
  const appState = () => (host.isResumed ? 'active' : 'background');
  return {
    NativeReactNativeFeatureFlagsCxx: {},
    PlatformConstants: constants({
      Version: 35,
      Release: '15',
      Model: 'Pixel 8',
      isTesting: false,
      reactNativeVersion: { major: 0, minor: 88, patch: 2 },
    }),
    DeviceInfo: {
      getConstants: () => ({ Dimensions: displayMetrics(host), isEdgeToEdge: true }),
    },
    SourceCode: constants({ scriptURL: 'assets://index.android.bundle' }),
    AppState: {
      getConstants: () => ({ initialAppState: appState() }),
      getCurrentAppState: (done: Callback) => done({ app_state: appState() }),
    },
    Appearance: { getColorScheme: () => 'light' },
    // Read before the window is attached, the status bar has no height yet.
    StatusBarManager: constants({ HEIGHT: 0, DEFAULT_BACKGROUND_COLOR: 0 }),
    I18nManager: constants({ isRTL: false }),
    BlobModule: constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: 'blobs' }),
    ExceptionsManager: {
      reportException: ({ message, stack }: Exception) => {
        const frames = stack.slice(0, 5).map(({ methodName, lineNumber }) => `${methodName}:${lineNumber}`);
        fault(`Uncaught: ${message.slice(0, 500)}\n    at ${frames.join(' < ')}`);
      },
    },
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => void Promise.resolve().then(run) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: Callback) =>
        setTimeout(() => run({ didTimeout: false, timeRemaining: () => 50 }), 1),
      cancelIdleCallback: clearTimeout,
    },
    NativePerformanceCxx: {
      now: () => now() - startedAt,
      timeOrigin: () => startedAt,
      getSupportedPerformanceEntryTypes: () => [],
    },
    NativeAnimatedModule: {
      startAnimatingNode: (_id: number, _node: number, _config: object, done: Callback) =>
        void setTimeout(() => done({ finished: true }), 50),
    },
    AccessibilityInfo: {
      isReduceMotionEnabled: (done: Callback) => done(false),
      isTouchExplorationEnabled: (done: Callback) => done(false),
      announceForAccessibility: (text: string) => void said.push(text),
    },
    IntentAndroid: {
      /** Waits for the activity, and reads its intent anew each time. */
      getInitialURL: async () => {
        await host.whenResumed();
        return host.intent?.link ?? null;
      },
      canOpenURL: resolving(true),
      openURL: resolving(),
      openSettings: resolving(),
      sendIntent: resolving(),
    },
    ShareModule: { share: resolving({ action: 'sharedAction' }) },
    DeviceEventManager: {},
    FrameRateLogger: {},
    HeadlessJsTaskSupport: { notifyTaskFinished: host.endTask },
    ImageLoader: {},
    KeyboardObserver: {},
    Networking: {},
    SoundManager: {},
  };
};

type StorageCallback = (error?: object, result?: unknown) => void;

/** One call at a time, in order. */
const asyncStorage = ({ device: { storage }, fault }: Native) => {
  const inTurn = (callback: StorageCallback, run: () => unknown) => {
    void Promise.resolve().then(() => callback(undefined, run()));
  };
  return {
    multiGet: (keys: string[], callback: StorageCallback) =>
      inTurn(callback, () => keys.map((key) => [key, storage.get(key) ?? null])),
    multiSet: (pairs: [unknown, unknown][], callback: StorageCallback) =>
      inTurn(callback, () => {
        for (const [key, value] of pairs) {
          if (typeof key === 'string' && typeof value === 'string') storage.set(key, value);
          else fault(`AsyncStorage takes only strings: ${key} = ${value}`);
        }
      }),
    multiRemove: (keys: string[], callback: StorageCallback) =>
      inTurn(callback, () => {
        for (const key of keys) storage.delete(key);
      }),
    getAllKeys: (callback: StorageCallback) => inTurn(callback, () => [...storage.keys()]),
  };
};

/** The main thread looks at the network, and at the start it has other things to do. */
const TIME_TO_LOOK = 300;

const netInfo = ({ emit, setTimeout }: Native) => {
  const online = { type: 'wifi', isConnected: true, isInternetReachable: true };
  let state: object | undefined;
  const look = () => {
    state = online;
    emit('netInfo.networkStatusDidChange', state);
  };
  return {
    getCurrentState: async () => {
      if (!state) setTimeout(look, TIME_TO_LOOK);
      state ??= { type: 'unknown', isConnected: false, isInternetReachable: false };
      return state;
    },
  };
};

const wallet = ({ device, error }: Native) => ({
  // Opens Google's set-up when there is no wallet; this user completes it.
  ensureGoogleWalletInitialized: async () => {
    device.walletCards ??= [];
    return true;
  },
  getSecureWalletInfo: async () => {
    if (!device.walletCards) throw error('E_OPERATION_FAILED');
    return { deviceID: 'hardware', walletAccountID: 'simulated-wallet' };
  },
  listTokens: async () => (device.walletCards ?? []).map((lastDigits) => ({ lastDigits, tokenState: 5 })),
  getCardStatusBySuffix: async (lastDigits: string) => (device.walletCards?.includes(lastDigits) ? 0 : -1),
  addCardToGoogleWallet: async (card: {
    lastDigits?: string;
    opaquePaymentCard?: string;
    userAddress?: object;
  }) => {
    if (!card.lastDigits || !card.opaquePaymentCard || !card.userAddress) throw error('E_INVALID_DATA');
    // The package passes on no answer but "added" and "cancelled".
    if (device.isWalletFailing) await new Promise(noop);
    device.walletCards?.push(card.lastDigits);
    return 0;
  },
});

/** Worklets are accepted and never run. */
const workletRuntime = new Proxy(
  {},
  {
    get: (_target, name) => (value: unknown) => {
      if (name === 'createShareable') return { __shareableRef: true };
      return String(name).startsWith('create') ? { value } : undefined;
    },
  },
);

export const turboModules = (native: Native, globals: object, dom: object): ModulesByPackage => {
  const installing = (values: object) => ({
    installTurboModule: () => Boolean(Object.assign(globals, values)),
  });
  const firebaseApps = native.hasFirebase ? [{ appConfig: { name: '[DEFAULT]' }, options: {} }] : [];
  return {
    'react-native': { ...coreModules(native), NativeDOMCxx: dom },
    '@braze/react-native-sdk': { BrazeReactBridge: {} },
    '@expensify/react-native-wallet': { RNWallet: wallet(native) },
    '@react-native-async-storage/async-storage': { RNCAsyncStorage: asyncStorage(native) },
    '@react-native-community/netinfo': {
      RNCNetInfo: netInfo(native),
    },
    '@react-native-firebase/app': {
      NativeRNFBTurboApp: constants(
        { NATIVE_FIREBASE_APPS: firebaseApps, FIREBASE_RAW_JSON: '{}' },
        {
          eventsNotifyReady: noop,
          eventsAddListener: noop,
          eventsRemoveListener: noop,
          addListener: noop,
          removeListeners: noop,
        },
      ),
    },
    '@react-native-firebase/messaging': {
      NativeRNFBTurboMessaging: {
        ...messaging(native),
        getConstants: () => {
          if (!native.hasFirebase) throw native.error('Default FirebaseApp is not initialized');
          return {};
        },
      },
    },
    '@sentry/react-native': {
      RNSentry: {
        initNativeSdk: resolving(true),
        addBreadcrumb: (breadcrumb: object) =>
          void native.device.breadcrumbs.push(JSON.stringify(breadcrumb)),
      },
    },
    'react-native-gesture-handler': { RNGestureHandlerModule: { installUIRuntimeBindings: () => true } },
    'react-native-reanimated': {
      ReanimatedModule: installing({ __reanimatedModuleProxy: lenient({ getSettledUpdates: () => [] }) }),
    },
    'react-native-safe-area-context': {
      // Unknown before the window is attached. The provider's view reports them later.
      RNCSafeAreaContext: constants({ initialWindowMetrics: null }),
    },
    'react-native-screens': { RNSModule: {} },
    'react-native-svg': { RNSVGRenderableModule: {}, RNSVGSvgViewModule: {} },
    'react-native-webview': { RNCWebViewModule: {} },
    'react-native-worklets': { WorkletsModule: installing({ __workletsModuleProxy: workletRuntime }) },
  };
};
