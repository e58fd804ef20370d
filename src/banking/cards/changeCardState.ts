import { CardClass, CardStatus } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import type { Card } from '@/core/store/cardRecords';
import { getState } from '@/core/store/store';
import { cardReference, findState, readCard } from './cardApi';
import { blockCard, blockOvCard, closeCard, unblockCard, unblockOvCard } from './cards.changes';

export type ChosenState = Extract<CardStatus, 'CARD_ACTIVE' | 'CARD_BLOCKED' | 'CARD_CLOSED'>;

/** Blocks, opens or closes a card. Whoever has nothing but loyalty cards does it by operations of their own. */
export const changeCardState = (bank: Bank, card: Card, cardState: ChosenState) => {
  const { cardNumber } = card;
  const findMade = async (reader: Bank) => (await findState(reader, card, cardState)) && true;
  const renew = async (reader: Bank) => {
    const current = await readCard(reader, card);
    return current.ok ? { ok: true as const, data: cardReference(current.data) } : current;
  };
  const versioned = { variables: cardReference(card), renew, findMade };
  const unversioned = { variables: { cardNumber }, findMade };

  if (cardState === CardStatus.CARD_CLOSED)
    return bank.change(closeCard, { ...versioned, select: (data) => data.closeCard });
  const { isFakeVarnelProfile } = getState().profile.currentProfile;
  if (cardState === CardStatus.CARD_ACTIVE)
    return isFakeVarnelProfile
      ? bank.change(unblockOvCard, unversioned)
      : bank.change(unblockCard, versioned);
  if (isFakeVarnelProfile) return bank.change(blockOvCard, unversioned);
  // Of a loyalty card, the bank only says that it has been refused.
  return card.cardClass === CardClass.OV
    ? bank.change(blockCard, versioned)
    : bank.change(blockCard, { ...versioned, select: (data) => data.blockCard });
};
