// Braze, the bank's marketing service. Without its settings every call does nothing.
import Braze from '@braze/react-native-sdk';
import type { ContentCard, MarketingData } from './contentCard';
import { manifest } from './manifest';

export type { ContentCard };

type Subscription = { remove: () => void };

const start = () => {
  const { brazeApiKey, brazeEndpoint } = manifest.extra;
  // Both settings are needed; with either one missing, `braze` stays undefined.
  if (!brazeApiKey || !brazeEndpoint) return undefined;
  Braze.initialize(brazeApiKey, brazeEndpoint);
  return Braze;
};

/**
 * Runs once, when this module is first imported. The functions below use optional chaining on the
 * result, which turns them into no-ops when it is undefined.
 */
const braze = start();
/**
 * Lets callers call remove() without checking whether Braze is in use.
 */
const noSubscription: Subscription = { remove: () => undefined };

export const onContentCards = (listener: (cards: ContentCard[]) => void): Subscription =>
  braze?.addListener(braze.Events.CONTENT_CARDS_UPDATED, ({ cards }) => listener(cards)) ?? noSubscription;

/** Braze renders these messages itself. */
export const showInAppMessages = (): Subscription => braze?.subscribeToInAppMessage(true) ?? noSubscription;

export const onMarketingPushOpened = (listener: (data: MarketingData) => void): Subscription =>
  braze?.addListener(braze.Events.PUSH_NOTIFICATION_EVENT, ({ payload_type, braze_properties }) => {
    // The same event also reports pushes that have merely been received, so only an opened one is
    // passed on.
    if (payload_type === 'push_opened') listener(braze_properties);
  }) ?? noSubscription;

export const changeUser = (id: string) => braze?.changeUser(id);
/**
 * The cards don't come back from this call but arrive at the listeners of onContentCards.
 */
export const requestContentCardsRefresh = () => braze?.requestContentCardsRefresh();
export const logContentCardImpression = (id: string) => braze?.logContentCardImpression(id);
export const logContentCardClicked = (id: string) => braze?.logContentCardClicked(id);
export const logContentCardDismissed = (id: string) => braze?.logContentCardDismissed(id);
export const logCustomEvent = (name: string) => braze?.logCustomEvent(name);
