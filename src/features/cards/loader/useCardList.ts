// Keeps the selected profile's cards in the store.
import { useEffect, useLayoutEffect } from 'react';
import { cardListVariables } from '@/banking/cards/cardApi';
import { GetDebitCreditCardsV2Document, GetOrvandiDocument } from '@/banking/cards/cards.generated';
import { mergeCards, mergeLoyaltyCards } from '@/banking/cards/mergeCards';
import { CardClass } from '@/core/enumerations';
import { Events } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { Card } from '@/core/store/cardRecords';
import { allKinds, cardsLoading, setCardBlockingActive, setCards, setFailedCards } from '@/core/store/cards';
import {
  useAgreementSelector,
  useCardsLoadingSelector,
  useIsLoggedInUser,
  useProfileSelector,
} from '@/core/store/selectors';
import { dispatch, getState, useSelector } from '@/core/store/store';
import { hasLoyaltyCardsOnly } from '@/features/cards/cardRights';
import { isBankProfile } from '@/features/profiles/currentCustomer';

const useCards = () => {
  const profile = useProfileSelector();
  const isOwnProfile = useIsLoggedInUser();
  const walletId = useSelector(({ misc }) => misc.googleWalletId);
  const variables = cardListVariables(walletId, useAgreementSelector()?.customerNumber);

  const bankCards = useBankQuery(GetDebitCreditCardsV2Document, {
    variables,
    select: mergeCards,
    skip: !isBankProfile(profile),
    reloadOn: [Events.RELOAD_CARDS],
  });
  const isLoyaltyOnly = hasLoyaltyCardsOnly(profile, isOwnProfile, bankCards.data);
  const loyaltyCards = useBankQuery(GetOrvandiDocument, {
    select: mergeLoyaltyCards,
    skip: !isLoyaltyOnly,
    reloadOn: [Events.RELOAD_CARDS],
  });
  // Extra cards are only in the bank's list. Where that failed in part, the loyalty cards would pass for all cards.
  return { ...(isLoyaltyOnly ? loyaltyCards : bankCards), failedBankKinds: bankCards.data?.failedKinds };
};

export const useCardList = () => {
  const { data, error, loading, failedBankKinds } = useCards();
  const isAwaited = useCardsLoadingSelector();

  const isFirstLoad = loading && !data;
  useEffect(() => {
    if (isFirstLoad) dispatch(cardsLoading(true));
  }, [isFirstLoad]);

  // A layout effect, so that whoever waits for a reload then finds its result.
  useLayoutEffect(() => {
    if (loading) return;
    if (error) dispatch(setFailedCards(allKinds));
    else if (data) {
      const { cards } = data;
      const failedKinds = allKinds.filter(
        (kind) =>
          data.failedKinds.includes(kind) || (kind !== CardClass.OV && failedBankKinds?.includes(kind)),
      );
      const known = getState().cards.allCards.filter(({ cardClass }) => failedKinds.includes(cardClass));
      const find = (list: readonly Card[], card: Card) =>
        list.find(({ cardNumber }) => cardNumber === card.cardNumber);
      const read = cards.map((card) => {
        if (!failedKinds.includes(card.cardClass)) return card;
        // The unread part may be the right to block it: without that, nobody could block a lost card.
        const permissions = { ...find(known, card)?.permissions, canBlock: true, ...card.permissions };
        return { ...card, permissions };
      });
      dispatch(setCards([...read, ...known.filter((card) => !find(cards, card))]));
      dispatch(setFailedCards(failedKinds));
    }
  }, [data, error, loading, failedBankKinds]);

  // Whoever set the flags, they are cleared when the request ends, whatever its outcome.
  useEffect(() => {
    if (loading) return;
    dispatch(cardsLoading(false));
    dispatch(setCardBlockingActive(false));
  }, [loading, isAwaited]);
};
