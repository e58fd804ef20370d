// Kilvaru, the programme in which a cent of every card payment is donated.
import HeartHandshakeIcon from 'lucide/dist/esm/icons/heart-handshake.mjs';
import { getFilteredCards } from '@/banking/cards/cardRules';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useCardsSelector, useProfileSelector } from '@/core/store/selectors';
import { Artwork } from '@/features/marketing/Artwork';
import { Colors } from '@/ui/theme/palette';

/** In euros, per card payment. */
export const FIXED_AMOUNT = '0,01';

/**
 * Passed whole as the values of the receiver condition's translation, so the field names must
 * match the placeholders in that text.
 */
export const donationReceiver = { receiver: 'Kilvaru SA', iban: 'EE419000000000088001' };

/**
 * Serves both as the analytics category in `track` and as the partner's name in the joining and
 * withdrawal change names; a new value alters both.
 */
export const PROGRAMME_NAME = 'Kilvaru';

export const programmeLook = { icon: HeartHandshakeIcon, color: Colors.secondary.apricotOrange };

export const ProgrammePicture = () => <Artwork {...programmeLook} />;

export const track = (action: string) => registerMatomoEvent(PROGRAMME_NAME, action);

/**
 * Calls two selectors, so it must follow the rules of hooks.
 */
export const useDonatingCards = () => getFilteredCards(useCardsSelector(), useProfileSelector().personalCode);
