import type { ReactElement } from 'react';

export type WebViewProps = {
  uri: string;
  /** Sent with the request for the page itself. */
  headers?: Record<string, string>;
  userAgent: string;
  /** Each text that the page posts. */
  onMessage: (text: string) => void;
  /** Shown until the page has loaded. */
  loader: ReactElement;
};
