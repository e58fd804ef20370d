import { useState } from 'react';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { Events, emit } from '@/core/events';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import type { Card } from '@/core/store/cardRecords';
import { cardsLoading } from '@/core/store/cards';
import {
  useAgreementRequestFailed,
  useCardsLoadingSelector,
  useCardsRequestFailedSelector,
  useCardsSelector,
} from '@/core/store/selectors';
import { dispatch, getState } from '@/core/store/store';

/** The loader's state as a query. Until a load has succeeded, an empty list is no result. */
export const useStoredCards = (): BankQuery<Card[]> => {
  const cards = useCardsSelector();
  const loading = useCardsLoadingSelector();
  const hasCardsFailed = useCardsRequestFailedSelector();
  const hasAgreementFailed = useAgreementRequestFailed();
  const hasFailed = !loading && (hasCardsFailed || hasAgreementFailed);
  const [hasLoaded, setLoaded] = useState(false);
  if (!hasLoaded && !loading && !hasFailed) setLoaded(true);

  const refetch = () => {
    dispatch(cardsLoading(true));
    if (hasAgreementFailed) emit(Events.REFETCH_AGREEMENTS);
    emit(Events.RELOAD_CC_OFFER, getState().profile.currentProfile.customerType);
    return requestCardsRefresh();
  };

  const hasResult = cards.length > 0 || (hasLoaded && !hasFailed);
  return {
    data: hasResult ? cards : undefined,
    error: hasFailed ? { kind: 'refused' } : undefined,
    loading,
    refetch,
  };
};
