// Resolves a deep link to a screen. Each feature declares its paths and their allowed parameters.
import { features } from '@/app/features';
import type { Destination } from '@/banking/navigation/routes';
import { prefix } from '@/core/links/links';
import { REQUEST_PAYMENT_IBANK_LINK, REQUEST_PAYMENT_PAGE } from '@/core/network/endpoints';

export const DeepLinkingConfig = new Map(features.flatMap(({ links = {} }) => Object.entries(links)));

/** The internet bank's, and the one that this application's requests lead to. Android opens both paths of both. */
const requestOrigins = [REQUEST_PAYMENT_IBANK_LINK, REQUEST_PAYMENT_PAGE].map(
  (address) => URL.parse(address)?.origin,
);
const requestPath = /^\/i\/(master\/)?requestpmt$/;

/** The part of a link after the application's scheme. A request-to-pay page maps to the payment form's path. */
const placeOf = (link: string) => {
  if (link.startsWith(prefix)) return link.slice(prefix.length);
  const page = URL.parse(link);
  const isRequest = page && requestOrigins.includes(page.origin) && requestPath.test(page.pathname);
  return isRequest ? `NewPaymentForm${page.search}` : '';
};

/** A link's target; undefined for an unknown link. */
export const readLink = (link: string): Destination | undefined => {
  const [address = ''] = placeOf(link).split('#');
  const queryStart = address.indexOf('?');
  const path = (queryStart < 0 ? address : address.slice(0, queryStart)).replace(/\/$/, '');
  const read = DeepLinkingConfig.get(path);
  return read?.(new URLSearchParams(queryStart < 0 ? '' : address.slice(queryStart)));
};
