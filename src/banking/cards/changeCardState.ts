import { aftermathOf } from '@/core/changes/aftermath';
import { CardClass, CardStatus } from '@/core/enumerations';
import { type Bank, type BankReader, createBank } from '@/core/graphql/bank';
import { type Outcome, selectCustomerNumber } from '@/core/graphql/request';
import type { Card } from '@/core/store/cardRecords';
import { getState } from '@/core/store/store';
import { cardReference, findState, readCard, withLatestCard } from './cardApi';
import { blockCard, blockOvCard, closeCard, unblockCard, unblockOvCard } from './cards.changes';

export type ChosenState = Extract<CardStatus, 'CARD_ACTIVE' | 'CARD_BLOCKED' | 'CARD_CLOSED'>;

/** For a customer who has only loyalty cards, the bank has operations of their own. */
const sendState = (bank: Bank, card: Card, cardState: ChosenState): Promise<Outcome<boolean>> => {
  const { cardNumber } = card;
  const variables = cardReference(card);
  const findMade = async (reader: BankReader) => (await findState(reader, card, cardState)) !== undefined;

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
  // For a loyalty card, the bank returns no result: it is blocked unless the answer has errors.
  return card.cardClass === CardClass.OV
    ? bank.change(blockCard, { variables, findMade })
    : bank.change(blockCard, { variables, select: (data) => data.blockCard, findMade });
};

/** Blocks, opens or closes a card. */
export const changeCardState = async (
  bank: Bank,
  card: Card,
  cardState: ChosenState,
): Promise<Outcome<boolean>> => {
  const lateBank = createBank(undefined, selectCustomerNumber(getState()));
  const { wait } = bank;
  const outcome = await sendState(bank, card, cardState);
  if (outcome.ok || cardState === CardStatus.CARD_ACTIVE) return outcome;
  const isSent = outcome.error.kind !== 'dropped' || wait?.aftermath;
  if (!isSent) return outcome;

  // A block doesn't wait for the user's earlier changes. If one of them has given the card a new version
  // meanwhile, the bank refuses to block the old one, so the block is sent again.
  const current = await readCard(wait?.hasBeenLeft() ? lateBank : bank, card);
  const isOutdated =
    current.ok &&
    current.data.cardState !== cardState &&
    cardReference(current.data).immutableHash !== cardReference(card).immutableHash;
  if (!isOutdated) return outcome;
  if (!wait?.hasBeenLeft()) return changeCardState(bank, current.data, cardState);
  wait.aftermath = aftermathOf(await sendState(lateBank, current.data, cardState));
  return outcome;
};
