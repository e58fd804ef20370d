/*
 * Decides how the customer leaves the status screen. On mount, one effect starts a deadline timer
 * and the wait for a decision; unmounting clears the timer and aborts the wait. A final decision
 * is tracked, then leads either to the offer or back to the cards with an explanation. The
 * returned function is the third way out and reloads the cards as it goes.
 */
import { useEffect, useEffectEvent } from 'react';
import type { StackParams } from '@/banking/navigation/routes';
import { CaseStatus, isUndecided } from '@/banking/offers/offerRecords';
import { Events, emit } from '@/core/events';
import { trackOffer } from '@/features/lending/analytics';
import { reloadOffer, useReturnToCards } from '@/features/lending/offers/useReturnToCards';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { awaitDecision, type Decision } from './awaitDecision';

const LONGEST_WAIT = 5 * 60_000;

/**
 * Anything but the two named statuses counts as a negative decision, a null status included.
 */
const actionOf = ({ caseStatus }: Decision) => {
  if (caseStatus === CaseStatus.ACTIVE_OFFER) return 'Automatic offer';
  return caseStatus === CaseStatus.MANUAL_PROCESSING ? 'Manual handling' : 'Negative decision';
};

/** Leaves the screen by the bank's decision. Returns the way to leave earlier. */
export const useApplicationDecision = ({ decision, consentsGiven }: StackParams['CreditOfferStatus']) => {
  const returnToCards = useReturnToCards();
  const { showToast } = useModalProvider();
  const { showResult } = useDialogs();
  const { showErrorMessage } = useErrorMessages();
  const { t } = useTranslation();

  const explain = ({ caseStatus, message }: Decision) => {
    const isRefused = caseStatus === CaseStatus.TERMINATED;
    // Neither refused nor in manual processing means there is no outcome to present, so this goes
    // to the error view instead of a result dialog.
    if (!isRefused && caseStatus !== CaseStatus.MANUAL_PROCESSING)
      return showErrorMessage(message || undefined);
    const fallback = isRefused ? 'creditCard.sent.terminated_details' : 'creditCardOffer.manualProcessing';
    void showResult({
      status: isRefused ? 'failure' : 'success',
      title: t('cardsView.ordering.offerModalTitle'),
      markup: message || t(fallback),
    });
  };

  const leaveByDecision = useEffectEvent(async (signal: AbortSignal) => {
    if (consentsGiven) void showToast(t('cardsView.ordering.consentsSuccess'), ToastStyle.SUCCESS);
    // A decision that came with the route is used as it is, without polling.
    const final = isUndecided(decision) ? await awaitDecision(signal) : decision;
    // No decision has two causes. An aborted signal means the effect was already cleaned up, so
    // nothing navigates; otherwise the request was dropped and the screen still has to be left.
    if (!final) return signal.aborted ? reloadOffer() : returnToCards();
    trackOffer(actionOf(final));
    if (final.caseStatus !== CaseStatus.ACTIVE_OFFER) {
      returnToCards();
      return explain(final);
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
    void leaveByDecision(wait.signal);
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
