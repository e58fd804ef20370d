/*
 * Combines the cards in the store, the loading flag and the failures into one query result.
 * Failures count only once loading has ended. Cards that are already stored stay available as data
 * beside an error.
 */
import { useState } from 'react';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import type { CardClass } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import type { Card } from '@/core/store/cardRecords';
import { allKinds, cardsLoading } from '@/core/store/cards';
import { useAgreementRequestFailed, useCardsLoadingSelector, useCardsSelector } from '@/core/store/selectors';
import { dispatch, getState, useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';

/**
 * The loader's state as a query. Until a load has succeeded, an empty list is no result. `only`: the kind of card that
 * the caller shows.
 */
export const useStoredCards = ({ only }: { only?: CardClass } = {}): BankQuery<Card[]> => {
  const { t } = useTranslation();
  const cards = useCardsSelector();
  const loading = useCardsLoadingSelector();
  const failedKinds = useSelector((state) => state.cards.failedKinds);
  // With `only`, a failure of another kind is no error for this caller.
  const missing = allKinds.filter((kind) => failedKinds.includes(kind) && (!only || kind === only));
  const hasAgreementFailed = useAgreementRequestFailed();
  const hasFailed = !loading && (missing.length > 0 || hasAgreementFailed);
  const [hasLoaded, setLoaded] = useState(false);
  // Setting state while rendering makes React render again at once. The check of `hasLoaded` keeps
  // that from looping.
  if (!hasLoaded && !loading && !hasFailed) setLoaded(true);

  const refetch = () => {
    // Set before the events go out, so that the old error disappears as soon as the user retries.
    dispatch(cardsLoading(true));
    if (hasAgreementFailed) emit(Events.REFETCH_AGREEMENTS);
    emit(Events.RELOAD_CC_OFFER, getState().profile.currentProfile.customerType);
    return requestCardsRefresh();
  };

  const isPartial = failedKinds.length > 0 && failedKinds.length < allKinds.length;
  // Names the kinds that failed only while others have loaded. If all failed, or just the
  // agreements, there is no message.
  const message = isPartial ? missing.map((kind) => t(`cardsView.notLoaded.${kind}`)).join('\n') : undefined;
  const hasResult = cards.length > 0 || (hasLoaded && !hasFailed);
  return {
    data: hasResult ? cards : undefined,
    error: hasFailed ? { kind: 'refused', message } : undefined,
    loading,
    refetch,
  };
};
