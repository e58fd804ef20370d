// The build's configuration. Every setting can be given in the environment; without one, the application
// talks to the demonstration bank at the address that served it.
import type { ExpoConfig } from 'expo/config';

const setting = (name: string, fallback = '') => process.env[name] ?? fallback;

const config: ExpoConfig = {
  name: 'Ruvo Pank',
  slug: 'phone-bank',
  scheme: setting('APP_SCHEME', 'ruvopank'),
  version: '10.0.0',
  runtimeVersion: '10.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  android: {
    package: setting('APP_ID', 'example.ruvopank.phone'),
    versionCode: 1000,
    permissions: ['CONTACTS', 'READ_CONTACTS', 'USE_BIOMETRIC'],
    softwareKeyboardLayoutMode: 'pan',
  },
  updates: { fallbackToCacheTimeout: 2000 },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  extra: {
    apiUri: setting('API_URI'),
    ibankUri: setting('IBANK_URI'),
    ssoUri: setting('SSO_URI'),
    systemCurrency: setting('SYSTEM_CURRENCY', 'EUR'),
    supportedCurrencies: setting('SUPPORTED_CURRENCIES', 'EUR,USD,SEK,NOK,DKK').split(','),
    matomoUrl: setting('MATOMO_URL'),
    matomoSiteId: setting('MATOMO_SITE_ID'),
    sentryDsn: setting('SENTRY_DSN'),
    sentryTracesSampleRate: setting('SENTRY_TRACES_SAMPLE_RATE', '0.2'),
    sentryEnvironment: setting('SENTRY_ENVIRONMENT', 'demonstration'),
  },
};

export default config;
