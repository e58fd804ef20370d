// The build configuration, as read at run time.
import type { ExpoConfig } from 'expo/config';

export type Manifest = {
  name: string;
  /** The native version of the build. */
  runtimeVersion: string;
  /** The scheme of links into the application, without "://". */
  scheme: string;
  android: { package: string; versionCode: number };
  extra: BuildConfiguration;
};

export type BuildConfiguration = {
  apiUri: string;
  ibankUri: string;
  siteUri: string;
  socialInsuranceUri: string;
  /** An internet bank at any other is a development back end. */
  productionHost: string;
  ssoUri: string;
  systemCurrency: string;
  supportedCurrencies: string[];
  matomoUrl: string;
  matomoSiteId: string;
  brazeApiKey: string;
  brazeEndpoint: string;
  sentryDsn: string;
  sentryTracesSampleRate: string;
  sentryEnvironment: string;
};

const unsetConfiguration: BuildConfiguration = {
  apiUri: '',
  ibankUri: '',
  siteUri: '',
  socialInsuranceUri: '',
  productionHost: '',
  ssoUri: '',
  systemCurrency: 'EUR',
  supportedCurrencies: ['EUR'],
  matomoUrl: '',
  matomoSiteId: '',
  brazeApiKey: '',
  brazeEndpoint: '',
  sentryDsn: '',
  sentryTracesSampleRate: '',
  sentryEnvironment: '',
};

export const readManifest = (config: Partial<ExpoConfig>): Manifest => ({
  name: config.name ?? '',
  runtimeVersion: typeof config.runtimeVersion === 'string' ? config.runtimeVersion : (config.version ?? ''),
  scheme: [config.scheme].flat()[0] ?? '',
  android: { package: config.android?.package ?? '', versionCode: config.android?.versionCode ?? 0 },
  extra: { ...unsetConfiguration, ...config.extra },
});
