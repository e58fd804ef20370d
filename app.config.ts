// The build's configuration. Every setting can be given in the environment; without one, the application
// talks to the demonstration bank at the address that served it.
import { relative } from 'node:path';
import type { ExpoConfig } from 'expo/config';

const setting = (name: string, fallback = '') => process.env[name] ?? fallback;

/** Firebase's google-services.json, for push messages. */
const googleServicesFile = setting('GOOGLE_SERVICES_FILE');

/** Whoever answers at this address could replace the application, so its updates must be signed. */
const updatesUrl = setting('UPDATES_URL');
const updatesCertificate = setting('UPDATES_CERTIFICATE');
if (updatesUrl && !updatesCertificate) throw new Error('UPDATES_URL needs UPDATES_CERTIFICATE');

const apiUri = setting('API_URI');

const config: ExpoConfig = {
  name: 'Ruvo Pank',
  slug: 'phone-bank',
  scheme: setting('APP_SCHEME', 'ruvopank'),
  version: '10.0.0',
  runtimeVersion: '10.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  android: {
    package: setting('APP_ID', 'example.ruvopank.phone'),
    versionCode: 1000,
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: '#004BC5' },
    allowBackup: false,
    permissions: ['READ_CONTACTS', 'USE_BIOMETRIC'],
    // Added by packages and by the project template, and not used.
    blockedPermissions: [
      'android.permission.WRITE_CONTACTS',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ],
    softwareKeyboardLayoutMode: 'pan',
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
    // The demonstration bank, as a phone on a cable reaches it, speaks plain HTTP.
    ['./scripts/androidProject.cjs', { allowsPlainHttp: apiUri.startsWith('http://localhost') }],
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
    apiUri,
    ibankUri: setting('IBANK_URI'),
    ssoUri: setting('SSO_URI'),
    systemCurrency: setting('SYSTEM_CURRENCY', 'EUR'),
    supportedCurrencies: setting('SUPPORTED_CURRENCIES', 'EUR,USD,SEK,NOK,DKK').split(','),
    matomoUrl: setting('MATOMO_URL'),
    matomoSiteId: setting('MATOMO_SITE_ID'),
    brazeApiKey: setting('BRAZE_API_KEY'),
    brazeEndpoint: setting('BRAZE_ENDPOINT'),
    sentryDsn: setting('SENTRY_DSN'),
    sentryTracesSampleRate: setting('SENTRY_TRACES_SAMPLE_RATE', '0.2'),
    sentryEnvironment: setting('SENTRY_ENVIRONMENT', 'demonstration'),
  },
};

export default config;
