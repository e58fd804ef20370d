// Where a content card belongs, for whom and in which order: the bank's marketing says so in the card's extras.
import type { ContentCard } from '@/platform/customerMessaging';

export const ContentCardPlacings = {
  LOANS: 'loans',
  OVERVIEW: 'dash',
  CARDS: 'cards',
  DEPOSITS: 'deposits',
  MESSAGES: 'messages',
  OFFERS: 'offers',
} as const;
export type ContentCardPlacing = (typeof ContentCardPlacings)[keyof typeof ContentCardPlacings];

export const ContentCardTypes = { CLASSIC: 'Classic', CAPTIONED: 'Captioned', BANNER: 'ImageOnly' } as const;

const NO_PRIORITY = '999';

type Extra = 'channel' | 'celebrations' | 'placing' | 'priority' | 'expo' | 'restriction';

const extraOf = ({ extras }: ContentCard, wanted: Extra) =>
  Object.entries(extras).find(([name]) => name.toLowerCase() === wanted)?.[1];

/** Whether the card is meant for this application, and not for another of the bank's channels. */
export const isAppContentCard = (card: ContentCard) =>
  (extraOf(card, 'channel') || 'app').toLowerCase() === 'app';

/** Whether the card is a greeting for the home screen. */
export const isCelebrationCard = (card: ContentCard) => Boolean(extraOf(card, 'celebrations'));

const isCorrectPlacing = (card: ContentCard, placing: ContentCardPlacing) =>
  (extraOf(card, 'placing') || ContentCardPlacings.OVERVIEW).toLowerCase() === placing;

const getPriority = (card: ContentCard) => extraOf(card, 'priority') ?? NO_PRIORITY;

export const isPrioritised = (card: ContentCard) => getPriority(card) !== NO_PRIORITY;

// Versions and priorities are compared as text, which the published cards rely on: "1000" comes before "999".
const filterAllowedExpo = (card: ContentCard, version: string) => {
  const expo = extraOf(card, 'expo');
  return !expo || version > expo;
};

const byPriority = (one: ContentCard, other: ContentCard) => {
  const [first, second] = [getPriority(one), getPriority(other)];
  if (first === second) return Number(other.pinned) - Number(one.pinned);
  return first < second ? -1 : 1;
};

const filterLoggedInUserCards = (card: ContentCard, isLoggedInUser: boolean) =>
  isLoggedInUser || extraOf(card, 'restriction')?.toLowerCase() !== 'loggedinuser';

const isRenderable = ({ isControl, type }: ContentCard) =>
  !isControl && Object.values<string>(ContentCardTypes).includes(type);

interface Audience {
  placing: ContentCardPlacing;
  version: string;
  /** The selected profile is the signed-in person's own. */
  isLoggedInUser: boolean;
}

/** The cards of one placing, by priority; among equals the pinned ones come first. */
export const selectContentCards = (
  cards: readonly ContentCard[],
  { placing, version, isLoggedInUser }: Audience,
) =>
  cards
    .filter(
      (card) =>
        isRenderable(card) &&
        isCorrectPlacing(card, placing) &&
        !isCelebrationCard(card) &&
        filterAllowedExpo(card, version) &&
        filterLoggedInUserCards(card, isLoggedInUser),
    )
    .sort(byPriority);
