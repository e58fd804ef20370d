// The state of a simulated phone, which outlives the application's process.
import type { KeyObject } from 'node:crypto';
import type { KeyFailure } from '@/platform/keyStore';
import type { PushData, PushMessage } from '@/platform/pushMessage';
import type { Host } from './host';

export const SCREEN = { width: 411, height: 891, scale: 2.625, fontScale: 1 };

/** What the system's bars cover of it. */
export const INSETS = { top: 24, left: 0, right: 0, bottom: 24 };

export type ShownNotification = { title: string; body: string; data: PushData };

export const createDevice = () => ({
  /** How far its user has set the clock ahead, in milliseconds. */
  clockAhead: 0,
  storage: new Map<string, string>(),
  secureStorage: new Map<string, string>(),
  preferences: new Map<string, string>(),
  /** Base64 contents by address. */
  files: new Map<string, string>(),
  folders: new Set(['file:///cache']),
  keys: new Map<string, { privateKey: KeyObject; publicKey: string; challenge: string }>(),
  /** As after a fault of its driver, or while the user has switched it off for applications. */
  isSensorUnavailable: false,
  /** How the biometric prompt fails; undefined while the finger is recognised. */
  promptFailure: undefined as KeyFailure | undefined,
  clipboard: { text: '', isSensitive: false },
  /** The messages that Firebase has stored. */
  pushes: new Map<string, PushMessage>(),
  /** What the application has shown itself, by identifier. */
  notifications: new Map<string, ShownNotification>(),
  /** Whose tap starts the application's next process. */
  tappedNotification: '',
  /** The address of the file that the user has last handed to another application. */
  shared: '',
  /** The addresses whose answers the HTTP client has stored. */
  httpCache: [] as string[],
  /** What the next error report takes along. */
  breadcrumbs: [] as string[],
  /** Of all web pages together. */
  cookies: new Set<string>(),
  webStorage: new Set<string>(),
  contacts: [{ id: '1', fullName: 'Rein Kaasik', phones: [{ id: '1', number: '+372 5550 1002' }] }],
  /** What the user chooses in the file picker. */
  pickedFile: { name: 'payslip.pdf', mimeType: 'application/pdf', base64: btoa('%PDF-1.7') },
  /** The last digits of the cards in Google Wallet; undefined until it has been set up. */
  walletCards: undefined as string[] | undefined,
  isWalletFailing: false,
});

export type Device = ReturnType<typeof createDevice>;

/** What the native modules of one process share. */
export type Native = {
  device: Device;
  host: Host;
  /** The application's configuration, as the build embeds it. */
  config: object;
  /** The manifest of the update that runs in the build's place. */
  update?: object;
  hasFirebase: boolean;
  now: () => number;
  setTimeout: (run: () => void, delay?: number) => number;
  clearTimeout: (id: number) => void;
  fetch: (request: Request) => Promise<Response>;
  /** An error of the bundle's own realm, as a native rejection is. */
  error: (code: string) => Error;
  fault: (description: string) => void;
  /** What a screen reader has said without being asked. */
  said: string[];
  /** Sends an event to JavaScript. */
  emit: (name: string, event: unknown) => void;
};

/** Native modules by name, under the package that has to be linked for them to exist. */
export type ModulesByPackage = Record<string, Record<string, object>>;

export const noop = () => undefined;

export const resolving =
  <Value>(value?: Value) =>
  async () =>
    value;
