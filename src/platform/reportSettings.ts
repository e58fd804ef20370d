// Sentry's options, shared by both platforms.
import type { Breadcrumb, ErrorEvent, ReactNativeOptions, TransactionEvent } from '@sentry/react-native';
import { redact } from './redaction';

export type ReportSettings = {
  /** Without a DSN nothing is ever sent. */
  dsn: string;
  tracesSampleRate: number;
  environment: string;
  release: string;
  dist: string;
  ignoreErrors: string[];
};

export type ReportLevel = 'info' | 'warning' | 'error';

export type ReportBreadcrumb = { category: string; message: string; level?: ReportLevel };

const redactEvent = <Event extends ErrorEvent | TransactionEvent>({
  sdkProcessingMetadata,
  ...report
}: Event) => ({ ...redact(report), sdkProcessingMetadata }) as Event;

/** Touches aren't reported: each is recorded with the text under the finger, which may be a card's PIN. */
const isTouch = ({ category = '' }: Breadcrumb) => /^(touch$|ui\.)/.test(category);

export const reporterOptions = (settings: ReportSettings): ReactNativeOptions => ({
  ...settings,
  sendDefaultPii: false,
  beforeSend: redactEvent,
  beforeSendTransaction: redactEvent,
  beforeBreadcrumb: (breadcrumb: Breadcrumb) => (isTouch(breadcrumb) ? null : redact(breadcrumb)),
});
