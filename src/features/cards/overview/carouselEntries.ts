// The carousel's entries: an active credit offer, the cards, and the "order a new card" placeholder.
import { isActiveOffer } from '@/banking/offers/offerRecords';
import { UserPermission } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';
import type { CreditCardOffer } from '@/core/store/ccOffer';

/** A card's key is its number. */
export type CarouselEntry = { key: string } & (
  | { kind: 'offer'; offer: CreditCardOffer }
  | { kind: 'card'; card: Card }
  | { kind: 'placeholder' }
);

export const placeholderEntry: CarouselEntry = { key: 'placeholder', kind: 'placeholder' };

export const carouselEntriesOf = (
  cards: readonly Card[],
  offer: CreditCardOffer,
  loanAgreement: UserPermission,
): CarouselEntry[] => [
  ...(isActiveOffer(offer) && loanAgreement !== UserPermission.NONE
    ? [{ key: 'offer', kind: 'offer', offer } as const]
    : []),
  ...cards.map((card) => ({ key: card.cardNumber, kind: 'card', card }) as const),
  placeholderEntry,
];
