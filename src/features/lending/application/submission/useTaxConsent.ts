// The flow from "Apply" to the reference of the applicant's tax-data consent.
import { useEffect, useRef, useState } from 'react';
import { useBankAction } from '@/banking/requests/useBankAction';
import { queryBank } from '@/core/graphql/request';
import { useTimeout } from '@/core/useTimeout';
import { trackOrder } from '@/features/lending/analytics';
import { ValidateXRoadConsentDocument } from '@/features/lending/application/application.generated';

type Stage = 'editing' | 'confirming' | 'switching' | 'asking' | 'page';

/** Lets one modal slide out before the next one opens. */
const MODAL_GAP = 400;

export const useTaxConsent = (onConsent: (reference: string, wasAsked: boolean) => void) => {
  const [stage, setStage] = useState<Stage>('editing');
  const [uri, setUri] = useState('');
  const request = useRef<AbortController>(undefined);
  const timeout = useTimeout();

  useEffect(() => () => request.current?.abort(), []);

  const switchTo = (next: Stage) => {
    setStage('switching');
    timeout.start(() => setStage(next), MODAL_GAP);
  };

  const check = useBankAction(async () => {
    request.current = new AbortController();
    const outcome = await queryBank(ValidateXRoadConsentDocument, {
      variables: { callback: 'url' },
      select: (data) => data.validateXRoadConsent,
      failureOf: (consent) => !consent.consentReference && !consent.uri,
      signal: request.current.signal,
    });
    if (!outcome.ok) {
      if (outcome.error.kind === 'dropped') return outcome;
      trackOrder('Failed to send credit card application');
      setStage('editing');
    } else if (outcome.data.consentReference) {
      const wasAsked = uri !== '';
      if (wasAsked) trackOrder('Taxation data consent granted successfully');
      setStage('switching');
      onConsent(outcome.data.consentReference, wasAsked);
    } else {
      setUri(outcome.data.uri ?? '');
      switchTo('asking');
    }
    return outcome;
  });

  return {
    isBusy: check.isRunning || stage !== 'editing',
    isChecking: check.isRunning,
    start: () => {
      trackOrder('Apply credit card button clicked');
      setStage('confirming');
    },
    confirmations: {
      visible: stage === 'confirming',
      onConfirm: () => {
        trackOrder('Confirm credit card conditions button clicked');
        void check.run();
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
        switchTo('page');
      },
      onCancel: () => {
        trackOrder('Taxation data consent Cancel button clicked');
        setStage('editing');
      },
    },
    page: {
      uri,
      visible: stage === 'page',
      onClose: () => {
        setStage('switching');
        void check.run();
      },
    },
  };
};
