import type { ReactElement } from 'react';

export type WebViewProps = {
  uri: string;
  /** Sent with the request for the page itself. */
  headers?: Record<string, string>;
  userAgent: string;
  /** Called for each posted message, with the URL or origin of its page. */
  onMessage: (text: string, sender: string) => void;
  /** Called each time that a page has loaded, or has failed to. */
  onLoad?: () => void;
  /** Shown until the page has loaded. */
  loader: ReactElement;
  /** Covers a page that can't be loaded. */
  renderFailure: (retry: () => void) => ReactElement;
};

/** Where a web view sends an address: web pages load in place, calls and mails go to another application. */
export const navigationTarget = (address: string): 'page' | 'external' | 'blocked' => {
  if (/^https?:\/\//i.test(address) || address === 'about:blank') return 'page';
  return /^(tel|mailto):/i.test(address) ? 'external' : 'blocked';
};
