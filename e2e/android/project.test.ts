// The Android project that `expo prebuild` generates, and what autolinking adds to it.
import { execFileSync } from 'node:child_process';
import { cpSync, globSync, mkdtempSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { KeyFailures } from '@/platform/keyStore';
import { bundling } from '../../scripts/bundling.ts';
import { linkedExpoPackages, linkedPackages } from './linkedPackages';

const CERTIFICATE = '-----BEGIN CERTIFICATE-----\nMIIB\n-----END CERTIFICATE-----\n';
const WALLET = '@expensify/react-native-wallet';

// Generated in a copy, since prebuild rewrites package.json.
const project = mkdtempSync(join(tmpdir(), 'android-project-'));
const generated = (path: string) => readFileSync(join(project, 'android/app/src/main', path), 'utf8');
const elements = (xml: string, name: string) => xml.match(new RegExp(`<${name}\\s[^>]*>`, 'g')) ?? [];
const readAll = (pattern: string) =>
  globSync(pattern)
    .map((path) => readFileSync(path, 'utf8'))
    .join('\n');
const captures = (text: string, pattern: RegExp) =>
  new Set([...text.matchAll(pattern)].map(([, name]) => name));

beforeAll(() => {
  for (const path of ['package.json', 'app.config.ts', 'assets', 'scripts'])
    cpSync(path, join(project, path), { recursive: true });
  symlinkSync(resolve('node_modules'), join(project, 'node_modules'));
  writeFileSync(join(project, 'updates.pem'), CERTIFICATE);
  execFileSync(resolve('node_modules/.bin/expo'), ['prebuild', '--platform', 'android', '--no-install'], {
    cwd: project,
    env: {
      ...process.env,
      ...bundling,
      API_URI: 'http://localhost:8080',
      UPDATES_URL: 'https://updates.example/manifest',
      UPDATES_CERTIFICATE: join(project, 'updates.pem'),
    },
  });
}, 120_000);
afterAll(() => rmSync(project, { recursive: true }));

test('stored records are not backed up', () => {
  expect(elements(generated('AndroidManifest.xml'), 'application').join()).toContain(
    'android:allowBackup="false"',
  );
});

test('a release is signed with the bank’s own key, which no file holds', () => {
  const gradle = readFileSync(join(project, 'android/app/build.gradle'), 'utf8');
  const [, buildTypes = ''] = gradle.split('buildTypes {');
  expect(buildTypes.match(/signingConfigs\.\w+/g)).toEqual([
    'signingConfigs.debug',
    'signingConfigs.release',
  ]);
  expect(gradle).toContain("storePassword System.getenv('RELEASE_KEYSTORE_PASSWORD')");
});

test('an update must be signed with the certificate that the build holds', () => {
  const entries = elements(generated('AndroidManifest.xml'), 'meta-data').join();
  expect(entries).toContain('expo.modules.updates.CODE_SIGNING_CERTIFICATE');
  expect(entries).not.toContain('CODE_SIGNING_ALLOW_UNSIGNED_MANIFESTS" android:value="true"');
});

test('a phone on a cable reaches the demonstration bank, which speaks plain HTTP', () => {
  expect(generated('AndroidManifest.xml')).toContain('android:usesCleartextTraffic="true"');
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

test('the notification colour replaces Firebase’s default, or the manifests would not merge', () => {
  const colours = elements(generated('AndroidManifest.xml'), 'meta-data').filter((tag) =>
    tag.includes('com.google.firebase.messaging.default_notification_color'),
  );
  expect(colours).toEqual([expect.stringContaining('tools:replace="android:resource"')]);
});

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
      packages: ['expo.modules.phoneservices.RecentsPrivacyPackage'],
    },
  ]);
  const kotlin = readAll('modules/phone-services/android/src/**/*.kt');
  expect(captures(kotlin, /AsyncFunction(?:<\w+>)?\("(\w+)"/g)).toEqual(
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
