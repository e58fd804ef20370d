// Error reporting through Sentry. Without a DSN every call does nothing.
import * as Sentry from '@sentry/react-native';
import type { ComponentType } from 'react';
import { redactText } from './redaction';
import {
  type ReportBreadcrumb,
  type ReportLevel,
  type ReportSettings,
  reporterOptions,
} from './reportSettings';

export const init = (settings: ReportSettings) => {
  if (settings.dsn) Sentry.init(reporterOptions(settings));
};

/** Reports errors thrown while the component renders. */
export const wrap = (root: ComponentType): ComponentType => Sentry.wrap(root);

export const addBreadcrumb = (breadcrumb: ReportBreadcrumb) => Sentry.addBreadcrumb(breadcrumb);

export const captureMessage = (
  message: string,
  level: ReportLevel = 'info',
  extra?: Record<string, unknown>,
) => {
  Sentry.captureMessage(message, { level, extra });
};

export const captureException = (error: unknown, level: ReportLevel = 'error') => {
  Sentry.captureException(error, { level });
};

export const setUser = (user: { username: string } | null) => Sentry.setUser(user);
/** Native crash reports carry the tags without passing through `beforeSend`. */
export const setTag = (name: string, value: string) => Sentry.setTag(name, redactText(value));
export const setExtra = (name: string, value: unknown) => Sentry.setExtra(name, value);
