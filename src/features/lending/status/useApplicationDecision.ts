import { useEffect, useEffectEvent } from 'react';
import type { StackParams } from '@/banking/navigation/routes';
import { CaseStatus, isUndecided } from '@/banking/offers/offerRecords';
import { unlessUnknown } from '@/banking/requests/unlessUnknown';
import { useAction } from '@/banking/requests/useAction';
import { Events, emit } from '@/core/events';
import { trackOffer } from '@/features/lending/analytics';
import { reloadOffer, useReturnToCards } from '@/features/lending/offers/useReturnToCards';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { awaitDecision, type Decision, sendApplication } from './awaitDecision';

const LONGEST_WAIT = 5 * 60_000;

const actionOf = ({ caseStatus }: Decision) => {
  if (caseStatus === CaseStatus.ACTIVE_OFFER) return 'Automatic offer';
  return caseStatus === CaseStatus.MANUAL_PROCESSING ? 'Manual handling' : 'Negative decision';
};

/** Sends the application once, and leaves the screen by the bank's decision. Returns the way to leave earlier. */
export const useApplicationDecision = ({ application, consentsGiven }: StackParams['CreditOfferStatus']) => {
  const returnToCards = useReturnToCards();
  const { showToast } = useModalProvider();
  const { showResult } = useDialogs();
  const { showErrorMessage } = useErrorMessages();
  const { t } = useTranslation();
  const submission = useAction((bank) => sendApplication(bank, application), {
    name: t('cardsView.ordering.offerModalTitle'),
    showError: false,
  });

  const explain = ({ caseStatus, message }: Decision) => {
    const isRefused = caseStatus === CaseStatus.TERMINATED;
    if (!isRefused && caseStatus !== CaseStatus.MANUAL_PROCESSING)
      return showErrorMessage(message || undefined);
    const fallback = isRefused ? 'creditCard.sent.terminated_details' : 'creditCardOffer.manualProcessing';
    void showResult({
      status: isRefused ? 'failure' : 'success',
      title: t('cardsView.ordering.offerModalTitle'),
      markup: message || t(fallback),
    });
  };

  const apply = useEffectEvent(async (signal: AbortSignal) => {
    if (consentsGiven) void showToast(t('cardsView.ordering.consentsSuccess'), ToastStyle.SUCCESS);
    const sent = await submission.run();
    const outcome = sent.ok && isUndecided(sent.data) ? await awaitDecision(signal) : sent;
    if (!outcome.ok) {
      if (signal.aborted) return reloadOffer();
      returnToCards();
      const { kind, message } = outcome.error;
      return kind !== 'dropped' && showErrorMessage(unlessUnknown(outcome.error, message));
    }
    trackOffer(actionOf(outcome.data));
    if (outcome.data.caseStatus !== CaseStatus.ACTIVE_OFFER) {
      returnToCards();
      return explain(outcome.data);
    }
    returnToCards({ name: 'CCOfferView', params: { loadCCOffer: true } });
  });

  const giveUp = useEffectEvent(() => {
    returnToCards();
    void showToast(t('cardsView.ordering.offerInProgressDetails').trim(), ToastStyle.INFO, {
      autoClose: false,
    });
  });

  useEffect(() => {
    const wait = new AbortController();
    const deadline = setTimeout(giveUp, LONGEST_WAIT);
    void apply(wait.signal);
    return () => {
      clearTimeout(deadline);
      wait.abort();
    };
  }, []);

  return () => {
    emit(Events.RELOAD_CARDS);
    returnToCards();
  };
};
