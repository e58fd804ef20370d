/*
 * Turns one request for a card's secret into what a modal can show: loading, then either the value
 * or a text that explains the problem.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { explainCardRefusal } from '@/banking/cards/findStateChange';
import { tellWhenOverdue } from '@/banking/requests/tellWhenOverdue';
import { unlessUnknown } from '@/banking/requests/unlessUnknown';
import type { Outcome } from '@/core/graphql/request';
import type { Card } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';

/** Loads a card's secret for as long as its modal is open, and keeps it there alone. */
export const useSecret = (card: Card, load: (signal: AbortSignal) => Promise<Outcome<string>>) => {
  const { translateMessage } = useTranslation();
  const [secret, setSecret] = useState<{ isLoading?: boolean; value?: string; problem?: string }>({
    isLoading: true,
  });
  const { showErrorMessage } = useErrorMessages();
  // As an effect event it sees the latest `card` and `load` without being a dependency, so a new
  // `load` function on a later render does not request the secret again.
  const start = useEffectEvent(async (signal: AbortSignal) => {
    const outcome = await explainCardRefusal(card, await load(signal));
    if (outcome.ok) return { value: outcome.data };
    // The bank's own message comes first, then what `unlessUnknown` makes of the error, then the
    // general technical error.
    const { error } = outcome;
    return {
      problem: translateMessage(error.message ?? unlessUnknown(error, undefined) ?? 'errors.technical'),
    };
  });
  useEffect(() => {
    const request = new AbortController();
    const stopWatching = tellWhenOverdue(showErrorMessage);
    // The result replaces the whole state, which also ends `isLoading`. The overdue watch stops on
    // success and failure alike.
    void start(request.signal).then(setSecret).finally(stopWatching);
    // Closing the modal aborts the request through the signal given to `load`.
    return () => request.abort();
  }, [showErrorMessage]);
  return secret;
};
