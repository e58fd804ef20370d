// What pages inside the application may tell it. Anyone can post, so only the bank and the page itself are heard.
import { isBankAddress } from '@/core/network/bankOrigins';

/** A link request has the status LINK and an address as its message; the rest is the page's own affair. */
export type WebViewMessage = { status?: unknown; message?: unknown; [field: string]: unknown };

export const isHeardFrom = (sender: string, pageAddress: string) => {
  const origin = URL.parse(sender)?.origin;
  return isBankAddress(sender) || (origin !== undefined && origin === URL.parse(pageAddress)?.origin);
};

/** Fails when the text isn't JSON. Whatever isn't a record counts as an empty one. */
export const readPageMessage = (text: string): WebViewMessage => {
  const message: unknown = JSON.parse(text);
  return typeof message === 'object' && message !== null ? { ...message } : {};
};

/** The address that a link request wants opened outside the application. */
export const requestedLink = ({ status, message }: WebViewMessage) =>
  status === 'LINK' && typeof message === 'string' ? message.trim() : '';
