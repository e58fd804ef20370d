// Sentry is loaded only by a build that has a DSN.
import type { ComponentType } from 'react';
import {
  type ReportBreadcrumb,
  type ReportLevel,
  type ReportSettings,
  reporterOptions,
} from './reportSettings';

/**
 * A type-only import, erased from the build, so it doesn't load the package.
 */
type Reporter = typeof import('@sentry/react-native');

/**
 * Stays undefined without a DSN, which makes every call below do nothing.
 */
let reporter: Promise<Reporter> | undefined;

const loadReporter = async (settings: ReportSettings) => {
  const sentry = await import('@sentry/react-native');
  // Runs before the promise resolves, so whatever waits on `reporter` finds Sentry initialised.
  sentry.init(reporterOptions(settings));
  return sentry;
};

/**
 * Calls made while the package loads wait on the same promise and are sent in call order; those
 * made before `init` are dropped. A failed load or send is swallowed, so reporting can't cause
 * another unhandled error.
 */
const report = (send: (sentry: Reporter) => void) => {
  reporter?.then(send).catch(() => undefined);
};

export const init = (settings: ReportSettings) => {
  if (settings.dsn) reporter = loadReporter(settings);
};

/** Render errors reach Sentry through the browser's global handler. */
export const wrap = (root: ComponentType): ComponentType => root;

export const addBreadcrumb = (breadcrumb: ReportBreadcrumb) =>
  report((sentry) => sentry.addBreadcrumb(breadcrumb));

export const captureMessage = (
  message: string,
  level: ReportLevel = 'info',
  extra?: Record<string, unknown>,
) => report((sentry) => sentry.captureMessage(message, { level, extra }));

export const captureException = (error: unknown, level: ReportLevel = 'error') =>
  report((sentry) => sentry.captureException(error, { level }));

export const setUser = (user: { username: string } | null) => report((sentry) => sentry.setUser(user));
export const setTag = (name: string, value: string) => report((sentry) => sentry.setTag(name, value));
export const setExtra = (name: string, value: unknown) => report((sentry) => sentry.setExtra(name, value));
