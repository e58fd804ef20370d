// What the bank's marketing says of a content card in its extras.
import type { ContentCard } from '@/platform/customerMessaging';

type Extra = 'channel' | 'celebrations';

const extraOf = ({ extras }: ContentCard, wanted: Extra) =>
  Object.entries(extras).find(([name]) => name.toLowerCase() === wanted)?.[1];

/** Whether the card is meant for this application, and not for another of the bank's channels. */
export const isAppContentCard = (card: ContentCard) =>
  (extraOf(card, 'channel') || 'app').toLowerCase() === 'app';

/** Whether the card is a greeting for the home screen. */
export const isCelebrationCard = (card: ContentCard) => Boolean(extraOf(card, 'celebrations'));
