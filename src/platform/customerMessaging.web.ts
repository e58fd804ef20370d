/*
 * Plays the marketing service in a browser by talking to the demonstration bank over HTTP. A
 * refresh fetches the current user's cards and hands them to the listeners, without those whose
 * dismissal was still unconfirmed when it began. Reports go the other way, and their failures are
 * not thrown to the caller. Addresses contain the current user, so changeUser has to come before
 * the calls made on that user's behalf.
 */
import { onTap } from './browserPhone/tray';
import type { ContentCard, MarketingData } from './contentCard';
import { platformFetch } from './http';
import { manifest } from './manifest';

export type { ContentCard };

type Listener = (cards: ContentCard[]) => void;

const listeners = new Set<Listener>();
/** Dismissals that the service hasn't confirmed yet. */
const pendingDismissals = new Set<string>();
let user = '';

export const onContentCards = (listener: Listener) => {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
};

/** The demonstration bank sends no messages of this kind. */
export const showInAppMessages = () => ({ remove: () => undefined });

export const onMarketingPushOpened = (listener: (data: MarketingData) => void) =>
  onTap('marketing', ({ data = {} }) => listener(data));

const addressOf = (path: string) => `${manifest.extra.apiUri}/demo/${path}?user=${encodeURIComponent(user)}`;

let lastRefresh = 0;

const refresh = async () => {
  const turn = ++lastRefresh;
  // Copied before the request: a dismissal confirmed while it runs leaves the set, yet the
  // response may still contain that card.
  const dismissedIds = [...pendingDismissals];
  const cards: ContentCard[] = await (await platformFetch(addressOf('content-cards'))).json();
  // A later refresh or a change of user has overtaken this one, so its cards are dropped.
  if (turn !== lastRefresh) return;
  const shownCards = cards.filter(({ id }) => !dismissedIds.includes(id));
  for (const listener of [...listeners]) listener(shownCards);
};

export const changeUser = (id: string) => {
  user = id;
  // Makes a refresh still under way for the previous user discard its result.
  lastRefresh++;
  pendingDismissals.clear();
};

export const requestContentCardsRefresh = () => {
  refresh().catch(() => undefined);
};

/** Resolves to whether the service accepted the report. */
const report = (kind: 'impression' | 'click' | 'dismissal' | 'event', subject: string) =>
  platformFetch(addressOf('marketing-reports'), {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ kind, subject }),
  }).then(
    ({ ok }) => ok,
    () => false,
  );

export const logContentCardDismissed = (id: string) => {
  pendingDismissals.add(id);
  // An unaccepted report leaves the id pending, which keeps the card hidden until the user
  // changes.
  void report('dismissal', id).then((isTaken) => isTaken && pendingDismissals.delete(id));
};

export const logContentCardImpression = (id: string) => void report('impression', id);
export const logContentCardClicked = (id: string) => void report('click', id);
export const logCustomEvent = (name: string) => void report('event', name);
