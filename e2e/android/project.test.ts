// The Android project that `expo prebuild` generates, and what autolinking adds to it.
import { execFile } from 'node:child_process';
import {
  cpSync,
  globSync,
  mkdirSync,
  mkdtempSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { REQUEST_PAYMENT_IBANK_LINK, REQUEST_PAYMENT_PAGE } from '@/core/network/endpoints';
import { KeyFailures } from '@/platform/keyStore';
import { bundling } from '../../scripts/bundling.ts';
import { linkedExpoPackages, linkedPackages } from './linkedPackages';

const GOOGLE_SERVICES = {
  project_info: { project_number: '1', project_id: 'bank' },
  client: [{ client_info: { android_client_info: { package_name: 'example.ruvopank.phone' } } }],
};
const WALLET = '@expensify/react-native-wallet';
/** One whose address isn't the built-in one. */
const BANK = 'https://ibank.bank.example';

/** What each setting adds to the project, and where. */
const settings = {
  wallet: {
    environment: { TAP_AND_PAY_SDK: '1' },
    file: 'build.gradle',
    addition:
      /mavenLocal \{\s*content \{ includeModule\('com\.google\.android\.gms', 'play-services-tapandpay'\) \}/,
  },
  firebase: {
    environment: { GOOGLE_SERVICES_FILE: './google-services.json' },
    file: 'app/build.gradle',
    addition: /com\.google\.gms\.google-services/,
  },
  braze: {
    environment: { BRAZE_API_KEY: 'key', BRAZE_ENDPOINT: 'sdk.braze.example' },
    file: 'app/src/main/java/example/ruvopank/phone/MainApplication.kt',
    addition: /super\.onCreate\(\)\s+registerActivityLifecycleCallbacks\(com\.braze\.Braze/,
  },
  updates: {
    environment: {
      UPDATES_URL: 'https://updates.example/manifest',
      UPDATES_CERTIFICATE: 'updates/certificate.pem',
      IBANK_URI: BANK,
      SITE_URI: 'https://www.bank.example',
      SOCIAL_INSURANCE_URI: 'https://insurance.example',
    },
    file: 'app/src/main/AndroidManifest.xml',
    addition: /expo\.modules\.updates\.CODE_SIGNING_CERTIFICATE/,
  },
  cable: {
    environment: { API_URI: 'http://localhost:8080' },
    file: 'app/src/main/AndroidManifest.xml',
    addition: /android:usesCleartextTraffic="true"/,
  },
};
type Setting = keyof typeof settings;
const all = Object.keys(settings) as Setting[];

/** Every combination of those that change Gradle files and sources. The two that change values alternate. */
const builds = Array.from({ length: 8 }, (_, number) => {
  const [wallet, firebase, braze] = [1, 2, 4].map((bit) => Boolean(number & bit));
  const isOn = { wallet, firebase, braze, updates: wallet === firebase, cable: wallet === braze };
  return all.filter((name) => isOn[name]);
});
const full = all.join(' ');

// Generated in copies, since prebuild rewrites package.json.
const folder = mkdtempSync(join(tmpdir(), 'android-projects-'));
const icons = join(folder, 'icons');
const read = (path: string, build = full) => readFileSync(join(folder, build, 'android', path), 'utf8');
const generated = (path: string) => read(`app/src/main/${path}`);
const elements = (xml: string, name: string) => xml.match(new RegExp(`<${name}\\s[^>]*>`, 'g')) ?? [];
const readAll = (pattern: string) =>
  globSync(pattern)
    .map((path) => readFileSync(path, 'utf8'))
    .join('\n');
const captures = (text: string, pattern: RegExp) =>
  new Set([...text.matchAll(pattern)].map(([, name]) => name));

const generate = async (build: Setting[]) => {
  const project = join(folder, build.join(' '));
  for (const path of ['package.json', 'app.config.ts', 'assets', 'scripts'])
    cpSync(path, join(project, path), { recursive: true });
  symlinkSync(resolve('node_modules'), join(project, 'node_modules'));
  // Drawing the icons takes half of the time, and they are the same in all projects.
  symlinkSync(icons, join(project, '.expo'));
  symlinkSync(join(folder, 'certificate'), join(project, 'updates'));
  writeFileSync(join(project, 'google-services.json'), JSON.stringify(GOOGLE_SERVICES));
  const environment = Object.assign({}, ...build.map((name) => settings[name].environment));
  await promisify(execFile)(
    resolve('node_modules/.bin/expo'),
    ['prebuild', '--platform', 'android', '--no-install'],
    {
      cwd: project,
      // Otherwise it asks npm, for a second, for a library that would draw the icons faster.
      env: { ...process.env, ...bundling, ...environment, EXPO_IMAGE_UTILS_NO_SHARP: '1' },
    },
  );
};

beforeAll(async () => {
  mkdirSync(icons);
  // As docs/bank.md says.
  await promisify(execFile)(resolve('node_modules/.bin/expo-updates'), [
    'codesigning:generate',
    ...['--key-output-directory', join(folder, 'key')],
    ...['--certificate-output-directory', join(folder, 'certificate')],
    ...['--certificate-validity-duration-years', '10'],
    ...['--certificate-common-name', 'Bank'],
  ]);
  const [first = [], ...others] = builds;
  await generate(first);
  // Two at a time: other tests run beside this one.
  const halves = [others.slice(0, 4), others.slice(4)];
  await Promise.all(
    halves.map(async (half) => {
      for (const build of half) await generate(build);
    }),
  );
}, 300_000);
afterAll(() => rmSync(folder, { recursive: true }));

test.each(builds.map((build) => ({ build })))(
  'a build with $build has what they add, and no more',
  ({ build }) => {
    const found = all.filter((name) =>
      settings[name].addition.test(read(settings[name].file, build.join(' '))),
    );
    expect(found).toEqual(build);
  },
);

test('stored records are neither backed up nor copied to a new phone', () => {
  const [application = ''] = elements(generated('AndroidManifest.xml'), 'application');
  expect(application).toContain('android:allowBackup="false"');
  const [, name] = /android:dataExtractionRules="@xml\/(\w+)"/.exec(application) ?? [];
  const rules = readAll(`modules/phone-services/android/src/main/res/xml/${name}.xml`);
  const storages = ['root', 'file', 'database', 'sharedpref', 'external'];
  const protectedStorages = ['root', 'file', 'database', 'sharedpref'].map((storage) => `device_${storage}`);
  for (const way of ['cloud-backup', 'device-transfer']) {
    const [, section = ''] = new RegExp(`<${way}>(.*)</${way}>`, 's').exec(rules) ?? [];
    expect([...captures(section, /<exclude domain="(\w+)" path="\."/g)], way).toEqual([
      ...storages,
      ...protectedStorages,
    ]);
    expect(section).not.toContain('<include');
  }
});

test('a release is signed with the bank’s own key, which no file holds', () => {
  const gradle = read('app/build.gradle');
  const [, buildTypes = ''] = gradle.split('buildTypes {');
  expect(buildTypes.match(/signingConfigs\.\w+/g)).toEqual([
    'signingConfigs.debug',
    'signingConfigs.release',
  ]);
  expect(gradle).toContain("storePassword System.getenv('RELEASE_KEYSTORE_PASSWORD')");
});

test('an update must be signed with the certificate that the build holds', () => {
  expect(elements(generated('AndroidManifest.xml'), 'meta-data').join()).not.toContain(
    'CODE_SIGNING_ALLOW_UNSIGNED_MANIFESTS" android:value="true"',
  );
});

test('an error ends the application, unless expo-updates has an address to recover from, and still listens', () => {
  const failures = readAll('modules/phone-services/android/src/**/FailurePackage.kt');
  const recovery = readAll('node_modules/expo-updates/android/src/main/**/ErrorRecovery.kt');
  const [, listeningTime] = /postDelayed\(\{ unregisterErrorHandler\(\) \}, (\d+)\)/.exec(recovery) ?? [];
  expect(/RECOVERY_TIME = ([\d_]+)L/.exec(failures)?.[1]?.replace('_', '')).toBe(listeningTime);
  const [address = ''] = captures(failures, /containsKey\("([^"]+)"\)/g);
  const hasAddress = [true, false].map((hasUpdates) => {
    const build = builds.find((names) => names.includes('updates') === hasUpdates);
    return read('app/src/main/AndroidManifest.xml', build?.join(' ')).includes(`"${address}"`);
  });
  expect(hasAddress).toEqual([true, false]);
});

test.each([REQUEST_PAYMENT_IBANK_LINK, new URL(REQUEST_PAYMENT_PAGE, BANK).href])(
  'a request to pay opens the application, once the bank vouches for it: %s',
  (link) => {
    const { protocol, host, pathname } = new URL(link);
    const [, filter = ''] = generated('AndroidManifest.xml').split(
      '<intent-filter android:autoVerify="true"',
    );
    const place = `android:scheme="${protocol.slice(0, -1)}" android:host="${host}" android:path="${pathname}"`;
    expect(filter.split('</intent-filter>')[0]).toContain(place);
  },
);

test('the application keeps the whole display and the orientation, and the keyboard leaves its window where it is', () => {
  const manifest = generated('AndroidManifest.xml');
  expect(manifest).toContain('android:screenOrientation="portrait"');
  expect(manifest).toContain('android:resizeableActivity="false"');
  expect(manifest).toContain('PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY" android:value="true"');
  expect(manifest).toContain('android:windowSoftInputMode="adjustResize"');
});

test('no screen is mirrored on a phone whose language is written from the right', () => {
  const [application = ''] = elements(generated('AndroidManifest.xml'), 'application');
  expect(application).toContain('android:supportsRtl="false"');
  expect(application).toMatch(/tools:replace="[^"]*android:supportsRtl/);
});

test('our native module learns what opens the activity, before JavaScript can ask', () => {
  const activity = generated('java/example/ruvopank/phone/MainActivity.kt');
  expect(activity).toMatch(/ActivityStart\.onCreate\(this, savedInstanceState\)\s+super\.onCreate\(null\)/);
  expect(activity).toMatch(/ActivityStart\.onNewIntent\(this, intent\)\s+super\.onNewIntent\(intent\)/);
  expect(activity).toMatch(
    /super\.onSaveInstanceState\(outState\)\s+\S+ActivityStart\.onSaveInstanceState\(this, outState\)/,
  );
  const functions = readAll('modules/phone-services/android/src/**/ActivityStart.kt');
  expect([...captures(functions, /fun (\w+)\(/g)]).toEqual([
    'onCreate',
    'onSaveInstanceState',
    'onNewIntent',
  ]);
});

test('the merged manifest asks only for permissions that are used', async () => {
  const libraries = [...(await linkedPackages())].map((name) =>
    readAll(`node_modules/${name}/android/src/main/AndroidManifest.xml`),
  );
  const declarations = elements([generated('AndroidManifest.xml'), ...libraries].join(), 'uses-permission');
  const namesOf = (tags: string[]) =>
    captures(tags.join(), /android:name="(?:android\.permission\.)?([^"]+)"/g);
  const removed = namesOf(declarations.filter((tag) => tag.includes('tools:node="remove"')));
  expect([...namesOf(declarations).difference(removed)].sort()).toEqual([
    'ACCESS_NETWORK_STATE',
    'ACCESS_WIFI_STATE',
    'HIDE_OVERLAY_WINDOWS',
    'INTERNET',
    'POST_NOTIFICATIONS',
    'READ_CONTACTS',
    'RECEIVE_BOOT_COMPLETED',
    'USE_BIOMETRIC',
    'USE_FINGERPRINT',
    'VIBRATE',
    'WAKE_LOCK',
  ]);
});

test.each([
  ['color', 'resource', '@color/notification_icon_color'],
  ['channel_id', 'value', 'channel-id'],
])(
  'the notifications’ %s replaces Firebase’s default, or the manifests would not merge',
  (name, kind, value) => {
    const tags = elements(generated('AndroidManifest.xml'), 'meta-data').filter((tag) =>
      tag.includes(`com.google.firebase.messaging.default_notification_${name}"`),
    );
    expect(tags).toHaveLength(1);
    expect(tags[0]).toContain(`android:${kind}="${value}"`);
    expect(tags[0]).toContain(`tools:replace="android:${kind}"`);
  },
);

test('the theme follows the system', async () => {
  expect(await linkedPackages()).toContain('expo-system-ui');
  expect(generated('res/values/strings.xml')).toMatch(/expo_system_ui_user_interface_style[^>]*>automatic</);
});

test('the wallet is linked only when its library is there', async () => {
  expect(await linkedPackages()).not.toContain(WALLET);
  expect(await linkedPackages({ TAP_AND_PAY_SDK: '1' })).toContain(WALLET);
});

test('our native module is linked, and its Kotlin has the functions and error codes that JavaScript expects', async () => {
  const own = (await linkedExpoPackages()).find(({ packageName }) => packageName === 'phone-services');
  expect(own?.projects).toMatchObject([
    {
      modules: [{ classifier: 'expo.modules.phoneservices.PhoneServicesModule' }],
      packages: [
        'expo.modules.phoneservices.FailurePackage',
        'expo.modules.phoneservices.WindowProtectionPackage',
      ],
    },
  ]);
  const kotlin = readAll('modules/phone-services/android/src/**/*.kt');
  expect(captures(kotlin, /Function(?:<\w+>)?\("(\w+)"/g)).toEqual(
    captures(readAll('src/platform/phoneServices.ts'), /^ {2}(\w+)\(/gm),
  );
  expect(captures(kotlin, /(?:reject\(|-> )"([A-Z_]+)"/g)).toEqual(new Set(Object.values(KeyFailures)));
});

test('no source file uses an API that Hermes lacks, including paths that the release test does not run', () => {
  const missing =
    /\.toSorted\(|Array\.fromAsync|RegExp\.escape|Uint8Array\.fromBase64|Intl\.(?!Collator|DateTimeFormat|NumberFormat)[A-Z]|(?<![\w.-])crypto\./;
  const sources = globSync('src/**/*.{ts,tsx}').filter((path) => !/\.(web|test)\./.test(path));
  expect(sources.filter((path) => missing.test(readFileSync(path, 'utf8')))).toEqual([]);
});
