// Analytics events, through Matomo's tracking API. Without a URL nothing is sent.
import { randomUUID } from './cryptography';
import { platformFetch } from './http';
import { redactText } from './redaction';

export type AnalyticsEvent = { category: string; action: string; name: string; value: number };

type Service = { url: string; siteId: number };

/**
 * Undefined turns tracking off: `trackEvent` then returns before it builds anything.
 */
let service: Service | undefined;
let userId = '';

/** New for each process: no tracking id is stored on the phone. */
const visitorId = randomUUID().replaceAll('-', '').slice(0, 16);

export const initialise = ({ url, siteId }: Service) => {
  // Both parts are needed. A site id of 0 or an empty URL also switches off a service that was set
  // before.
  service = url && siteId > 0 ? { url, siteId } : undefined;
};

export const setUserId = (id: string) => {
  userId = redactText(id);
};

/**
 * Accepts the address of the script itself or of its folder: `/stats/` and `/stats` both become
 * `/stats/matomo.php`, while `/stats/track.php` stays as it is.
 */
const trackingAddress = (url: string) =>
  url.endsWith('.php') ? url : `${url.replace(/\/$/, '')}/matomo.php`;

export const trackEvent = async ({ category, action, name, value }: AnalyticsEvent): Promise<void> => {
  if (!service) return;
  const body = new URLSearchParams({
    idsite: String(service.siteId),
    rec: '1',
    apiv: '1',
    ca: '1',
    _id: visitorId,
    uid: userId,
    e_c: category,
    e_a: redactText(action),
    e_n: redactText(name),
    e_v: String(value),
  });
  // A failed request rejects to the caller, who has to handle it. The answer isn't looked at.
  await platformFetch(trackingAddress(service.url), {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: body.toString(),
  });
};
