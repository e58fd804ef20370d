// The build's configuration. Every setting can be given in the environment; without one, the application
// talks to the demonstration bank at the address that served it.
import { X509Certificate } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { relative } from 'node:path';
import type { ExpoConfig } from 'expo/config';

const setting = (name: string, fallback = '') => process.env[name] ?? fallback;

/** Firebase's google-services.json, for push messages. */
const googleServicesFile = setting('GOOGLE_SERVICES_FILE');

/** Both usages that the phone demands. It refuses the updates of any other certificate, and tells nobody. */
const isForCodeSigning = ({ raw, keyUsage: extendedKeyUsage }: X509Certificate) =>
  // Node doesn't read the plain key usage, whose first bit is the digital signature.
  /0603551d0f(0101ff)?04..03....[89a-f]/.test(raw.toString('hex')) &&
  Boolean(extendedKeyUsage?.includes('1.3.6.1.5.5.7.3.3'));

/** Whoever answers at this address could replace the application, so its updates must be signed. */
const updatesUrl = setting('UPDATES_URL');
const updatesCertificate = setting('UPDATES_CERTIFICATE');
if (updatesUrl && !updatesCertificate) throw new Error('UPDATES_URL needs UPDATES_CERTIFICATE');
if (updatesUrl && !isForCodeSigning(new X509Certificate(readFileSync(updatesCertificate))))
  throw new Error(
    'UPDATES_CERTIFICATE needs the key usage "digital signature" and the extended key usage "code signing"',
  );

const apiUri = setting('API_URI');
const ibankUri = setting('IBANK_URI');
const siteUri = setting('SITE_URI');
const socialInsuranceUri = setting('SOCIAL_INSURANCE_URI');
// The demonstration bank has such pages of its own.
if (ibankUri.startsWith('https://') && !(siteUri && socialInsuranceUri))
  throw new Error('IBANK_URI needs SITE_URI and SOCIAL_INSURANCE_URI');
const productionHost = setting('PRODUCTION_HOST', 'ibank.ruvopank.example');
if (!/^[\w.-]+(:\d+)?$/.test(productionHost))
  throw new Error('PRODUCTION_HOST must be a host alone, such as "ibank.bank.example"');
const brazeApiKey = setting('BRAZE_API_KEY');
const brazeEndpoint = setting('BRAZE_ENDPOINT');

/** Where people's request-to-pay links lead: see src/core/network/endpoints.ts. */
const requestHosts = [...new Set([`https://${productionHost}`, ibankUri])]
  .filter((address) => address.startsWith('https://'))
  .map((address) => new URL(address).host);
const requestPaths = ['/i/requestpmt', '/i/master/requestpmt'];

/** Raise it whenever the native side changes: over-the-air updates reach every phone with the same one. */
const version = '10.0.0';

const versionCode = Number(setting('VERSION_CODE', '1000'));
if (!Number.isInteger(versionCode) || versionCode < 1)
  throw new Error('VERSION_CODE must be a whole number above 0');

const installed = { package: setting('APP_ID', 'example.ruvopank.phone'), versionCode };

const config: ExpoConfig = {
  name: 'Ruvo Pank',
  slug: 'phone-bank',
  scheme: setting('APP_SCHEME', 'ruvopank'),
  version,
  runtimeVersion: version,
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  android: {
    ...installed,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#004BC5' },
    allowBackup: false,
    intentFilters: [
      {
        action: 'VIEW',
        category: ['BROWSABLE', 'DEFAULT'],
        autoVerify: true,
        data: requestHosts.flatMap((host) => requestPaths.map((path) => ({ scheme: 'https', host, path }))),
      },
    ],
    permissions: ['HIDE_OVERLAY_WINDOWS', 'READ_CONTACTS', 'USE_BIOMETRIC'],
    // Added by packages and by the project template, and not used.
    blockedPermissions: [
      'android.permission.WRITE_CONTACTS',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
    // The window stays: `Screen` and the modals make room for the keyboard.
    softwareKeyboardLayoutMode: 'resize',
    ...(googleServicesFile && { googleServicesFile }),
  },
  updates: {
    fallbackToCacheTimeout: 2000,
    ...(updatesUrl && {
      url: updatesUrl,
      codeSigningCertificate: relative('.', updatesCertificate),
      codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
    }),
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    [
      './scripts/androidProject.cjs',
      {
        // The demonstration bank, as a phone on a cable reaches it, speaks plain HTTP.
        allowsPlainHttp: apiUri.startsWith('http://localhost'),
        hasWalletLibrary: Boolean(setting('TAP_AND_PAY_SDK')),
        hasBraze: Boolean(brazeApiKey && brazeEndpoint),
      },
    ],
    ['expo-notifications', { icon: './assets/notification.png', color: '#004BC5' }],
    // After expo-notifications: it then marks the notification colour as replacing its own default.
    '@react-native-firebase/messaging',
    ...(googleServicesFile ? ['@react-native-firebase/app'] : []),
    [
      'expo-splash-screen',
      { image: './assets/adaptive-icon.png', backgroundColor: '#004BC5', imageWidth: 200 },
    ],
  ],
  experiments: { reactCompiler: true, chunking: { mode: 'granular' } },
  extra: {
    // A browser is given no Android section.
    installed,
    apiUri,
    ibankUri,
    siteUri,
    socialInsuranceUri,
    productionHost,
    ssoUri: setting('SSO_URI'),
    systemCurrency: setting('SYSTEM_CURRENCY', 'EUR'),
    supportedCurrencies: setting('SUPPORTED_CURRENCIES', 'EUR,USD,SEK,NOK,DKK').split(','),
    matomoUrl: setting('MATOMO_URL'),
    matomoSiteId: setting('MATOMO_SITE_ID'),
    brazeApiKey,
    brazeEndpoint,
    sentryDsn: setting('SENTRY_DSN'),
    sentryTracesSampleRate: setting('SENTRY_TRACES_SAMPLE_RATE', '0.2'),
    sentryEnvironment: setting('SENTRY_ENVIRONMENT', 'demonstration'),
  },
};

export default config;
