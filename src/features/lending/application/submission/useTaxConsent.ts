// The flow from "Apply" over the applicant's tax-data consent to the application's sending.
import { useEffect, useRef, useState } from 'react';
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import type { Outcome } from '@/core/graphql/request';
import { trackOrder } from '@/features/lending/analytics';
import { ValidateXRoadConsentDocument } from '@/features/lending/application/application.generated';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/**
 * The usual path is editing, confirming, then asking and page if the bank has no consent yet, and
 * back to editing while the bank is asked again. In 'switching' no dialog is visible but the form
 * stays locked; it bridges two dialogs and covers the sending.
 */
type Stage = 'editing' | 'confirming' | 'switching' | 'asking' | 'page';

/** `apply` sends the application. Unless the bank takes it, the user can correct it. */
export const useTaxConsent = (
  apply: (bank: Bank, reference: string, wasAsked: boolean) => Promise<Outcome<unknown>>,
) => {
  const [stage, setStage] = useState<Stage>('editing');
  // Also serves as the memory that a consent page was offered: it is never cleared, so `wasAsked`
  // stays true for later attempts on this screen.
  const [uri, setUri] = useState('');
  // Belongs to the consent query alone. `apply` gets no signal, so an application already being
  // sent isn't aborted through it.
  const request = useRef<AbortController>(undefined);
  const { whenClosed } = useModalProvider();
  const { t } = useTranslation();

  // Leaving the screen aborts a consent query that is still open.
  useEffect(() => () => request.current?.abort(), []);

  // Hides the current dialog first and opens the next only after `whenClosed` has confirmed, so
  // that two modals don't overlap.
  const switchTo = async (next: Stage) => {
    setStage('switching');
    if (await whenClosed()) setStage(next);
  };

  // Runs once after the confirmations and again each time the consent page closes. Each run asks
  // the bank afresh and either sends the application or asks the applicant.
  const submission = useAction(
    async (bank) => {
      // An aborted controller stays aborted, so each run needs its own.
      request.current = new AbortController();
      const outcome = await bank.query(ValidateXRoadConsentDocument, {
        variables: { callback: 'url' },
        select: (data) => data.validateXRoadConsent,
        // An answer with neither a reference nor an address leads nowhere and counts as a failure,
        // so the last branch below can expect an address.
        failureOf: (consent) => !consent.consentReference && !consent.uri,
        signal: request.current.signal,
      });
      if (!outcome.ok) {
        // Leaves the stage alone, as `onCancel` sets it itself, and isn't tracked as a failure.
        if (outcome.error.kind === 'dropped') return outcome;
        trackOrder('Failed to send credit card application');
        setStage('editing');
      } else if (outcome.data.consentReference) {
        const wasAsked = uri !== '';
        if (wasAsked) trackOrder('Taxation data consent granted successfully');
        setStage('switching');
        const sent = await apply(bank, outcome.data.consentReference, wasAsked);
        // Only a failure unlocks the form. After a success the stage remains 'switching', which
        // keeps the same application from being sent twice.
        if (!sent.ok) setStage('editing');
        return sent;
      } else {
        setUri(outcome.data.uri ?? '');
        await switchTo('asking');
      }
      return outcome;
    },
    { name: t('cardsView.ordering.offerModalTitle') },
  );

  return {
    isBusy: submission.isRunning || stage !== 'editing',
    isRunning: submission.isRunning,
    start: () => {
      trackOrder('Apply credit card button clicked');
      setStage('confirming');
    },
    confirmations: {
      visible: stage === 'confirming',
      // The stage stays 'confirming', so the dialog remains open with `loading` until the bank has
      // answered.
      onConfirm: () => {
        trackOrder('Confirm credit card conditions button clicked');
        void submission.run();
      },
      onCancel: () => {
        trackOrder('Cancel credit card conditions button clicked');
        request.current?.abort();
        setStage('editing');
      },
    },
    question: {
      visible: stage === 'asking',
      onConfirm: () => {
        trackOrder('Taxation data consent Confirm button clicked');
        void switchTo('page');
      },
      onCancel: () => {
        trackOrder('Taxation data consent Cancel button clicked');
        setStage('editing');
      },
    },
    page: {
      uri,
      visible: stage === 'page',
      // Closing says nothing about whether consent was given, so the bank is asked again. If it
      // still has no reference but sends an address, the applicant gets the question once more.
      onClose: () => {
        setStage('editing');
        void submission.run();
      },
    },
  };
};
