// The service through which the bank's marketing speaks to customers.
import Braze from '@braze/react-native-sdk';
import type { ContentCard, MarketingData } from './contentCard';

export type { ContentCard };

/** Returns the subscription, whose `remove` ends it. */
export const onContentCards = (listener: (cards: ContentCard[]) => void) =>
  Braze.addListener(Braze.Events.CONTENT_CARDS_UPDATED, ({ cards }) => listener(cards));

/** The service shows its messages in its own way. Returns the subscription, whose `remove` ends it. */
export const showInAppMessages = () => Braze.subscribeToInAppMessage(true);

/** Taps on marketing pushes. Returns the subscription, whose `remove` ends it. */
export const onMarketingPushOpened = (listener: (data: MarketingData) => void) =>
  Braze.addListener(Braze.Events.PUSH_NOTIFICATION_EVENT, ({ payload_type, braze_properties }) => {
    if (payload_type === 'push_opened') listener(braze_properties);
  });

export const changeUser = (id: string) => Braze.changeUser(id);
export const requestContentCardsRefresh = () => Braze.requestContentCardsRefresh();
export const logContentCardImpression = (id: string) => Braze.logContentCardImpression(id);
export const logContentCardClicked = (id: string) => Braze.logContentCardClicked(id);
export const logContentCardDismissed = (id: string) => Braze.logContentCardDismissed(id);
export const logCustomEvent = (name: string) => Braze.logCustomEvent(name);
