import { onTap } from './browserPhone/tray';
import type { ContentCard, MarketingData } from './contentCard';
import { platformFetch } from './http';
import { manifest } from './manifest';

export type { ContentCard };

type Listener = (cards: ContentCard[]) => void;

const listeners = new Set<Listener>();
const dismissedIds = new Set<string>();
let user = '';

export const onContentCards = (listener: Listener) => {
  listeners.add(listener);
  return { remove: () => void listeners.delete(listener) };
};

/** The demonstration bank sends no messages of this kind. */
export const showInAppMessages = () => ({ remove: () => undefined });

export const onMarketingPushOpened = (listener: (data: MarketingData) => void) =>
  onTap('marketing', ({ data = {} }) => listener(data));

const refresh = async () => {
  const address = `${manifest.extra.apiUri}/demo/content-cards?user=${encodeURIComponent(user)}`;
  const cards: ContentCard[] = await (await platformFetch(address)).json();
  const shownCards = cards.filter(({ id }) => !dismissedIds.has(id));
  for (const listener of [...listeners]) listener(shownCards);
};

export const changeUser = (id: string) => {
  user = id;
};

export const requestContentCardsRefresh = () => {
  refresh().catch(() => undefined);
};

export const logContentCardDismissed = (id: string) => {
  dismissedIds.add(id);
};

/** The demonstration bank keeps no statistics. */
export const logContentCardImpression = (_id: string) => undefined;
export const logContentCardClicked = (_id: string) => undefined;
export const logCustomEvent = (_name: string) => undefined;
