import { CardClass, CardStatus } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import type { Outcome } from '@/core/graphql/request';
import type { Card } from '@/core/store/cardRecords';
import { getState } from '@/core/store/store';
import { cardReference, readCard, withLatestCard } from './cardApi';
import { blockCard, blockOvCard, closeCard, unblockCard, unblockOvCard } from './cards.changes';

export type ChosenState = Extract<CardStatus, 'CARD_ACTIVE' | 'CARD_BLOCKED' | 'CARD_CLOSED'>;

/** Blocks, opens or closes a card. Whoever has nothing but loyalty cards does it by operations of their own. */
export const changeCardState = async (
  bank: Bank,
  card: Card,
  cardState: ChosenState,
): Promise<Outcome<boolean>> => {
  const { cardNumber } = card;
  const variables = cardReference(card);
  const findMade = async (reader: Bank): Promise<boolean> => {
    const current = await readCard(reader, card);
    if (!current.ok || current.data.cardState === cardState) return current.ok;
    // Nothing holds back a block, so another change may have given the card a new version on the way.
    const isOutdated = cardReference(current.data).immutableHash !== variables.immutableHash;
    const isUrgent = cardState !== CardStatus.CARD_ACTIVE;
    return isOutdated && isUrgent && (await changeCardState(reader, current.data, cardState)).ok;
  };

  if (cardState === CardStatus.CARD_CLOSED)
    return bank.change(closeCard, { variables, select: (data) => data.closeCard, findMade });
  const { isFakeVarnelProfile } = getState().profile.currentProfile;
  if (cardState === CardStatus.CARD_ACTIVE)
    return withLatestCard(bank, card, (latest) =>
      isFakeVarnelProfile
        ? bank.change(unblockOvCard, { variables: { cardNumber }, findMade })
        : bank.change(unblockCard, { variables: cardReference(latest), findMade }),
    );
  if (isFakeVarnelProfile) return bank.change(blockOvCard, { variables: { cardNumber }, findMade });
  // Of a loyalty card, the bank only says that it has been refused.
  return card.cardClass === CardClass.OV
    ? bank.change(blockCard, { variables, findMade })
    : bank.change(blockCard, { variables, select: (data) => data.blockCard, findMade });
};
