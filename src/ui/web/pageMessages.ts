// Messages from embedded pages. Anyone can post, so only the bank's origins and the page's own are accepted.
import { isExternalLink } from '@/core/links/links';
import { isBankAddress } from '@/core/network/bankOrigins';

/** A link request has the status LINK and a URL as its message. Other fields are page-specific. */
export type WebViewMessage = { status?: unknown; message?: unknown; [field: string]: unknown };

const isSecure = ({ protocol, hostname }: URL) =>
  protocol === 'https:' || (protocol === 'http:' && ['localhost', '127.0.0.1', '[::1]'].includes(hostname));

export const isAllowedSender = (sender: string, pageAddress: string) => {
  const page = URL.parse(pageAddress);
  return (
    isBankAddress(sender) || (page !== null && isSecure(page) && URL.parse(sender)?.origin === page.origin)
  );
};

/** Any page may open a web page, a call or a mail. Only the bank's pages may open a screen of the application. */
export const mayOpen = (sender: string, link: string) => isBankAddress(sender) || isExternalLink(link);

/** Throws when the text isn't JSON. Anything but an object counts as an empty one. */
export const readPageMessage = (text: string): WebViewMessage => {
  const message: unknown = JSON.parse(text);
  return typeof message === 'object' && message !== null ? { ...message } : {};
};

/** The address that a link request wants opened outside the application. */
export const requestedLink = ({ status, message }: WebViewMessage) =>
  status === 'LINK' && typeof message === 'string' ? message.trim() : '';
