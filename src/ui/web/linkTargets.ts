// Where a link in a text or a message leads, and whether that is a page of the internet bank.
import { isBankAddress } from '@/core/network/bankOrigins';
import { DOCUMENTS, IBANK_ROOT } from '@/core/network/endpoints';

export type LinkTarget =
  { kind: 'mail'; address: string } | { kind: 'phone'; number: string } | { kind: 'page'; address: string };

/** Whether a page lies at or under the internet bank's root, where it can be opened signed in. Documents need no login. */
export const isInternetBankPage = (address: string) => {
  if (address.startsWith(`${DOCUMENTS}/`)) return false;
  const page = URL.parse(address);
  const root = URL.parse(IBANK_ROOT);
  if (!page || !root || page.origin !== root.origin) return false;
  const folder = root.pathname.endsWith('/') ? root.pathname : `${root.pathname}/`;
  return `${page.pathname}/`.startsWith(folder);
};

/** The URL of an internet-bank page, with its customer replaced by the given one. */
export const withProfileId = (address: string, customerNumber: string) => {
  const page = new URL(address);
  page.searchParams.set('ProfileID', customerNumber);
  return page.href;
};

const beginsWithHost = /^[^\s/?#]+\.[^\s/?#]+/;

const pageAddress = (target: string) => {
  // The demonstration bank uses plain HTTP.
  if (isBankAddress(target)) return target;
  const withoutScheme = target.replace(/^https?:\/\//, '');
  return beginsWithHost.test(withoutScheme) ? `https://${withoutScheme}` : `${IBANK_ROOT}/${withoutScheme}`;
};

/** Reads the target of a link. The suffix names the language of the internet bank's pages. */
export const readLinkTarget = (target: string, languageSuffix: string): LinkTarget => {
  if (target.startsWith('mailto:')) return { kind: 'mail', address: target.slice('mailto:'.length) };
  if (target.startsWith('tel:')) return { kind: 'phone', number: target.slice('tel:'.length) };
  const page = target.replace('$langsuffix$', languageSuffix).replace('$clientID$', '');
  return { kind: 'page', address: pageAddress(page) };
};
