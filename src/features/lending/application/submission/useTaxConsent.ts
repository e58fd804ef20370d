// The flow from "Apply" to the reference of the applicant's tax-data consent.
import { useEffect, useRef, useState } from 'react';
import { useAction } from '@/banking/requests/useAction';
import { trackOrder } from '@/features/lending/analytics';
import { ValidateXRoadConsentDocument } from '@/features/lending/application/application.generated';
import { useModalProvider } from '@/ui/modal/ModalProvider';

type Stage = 'editing' | 'confirming' | 'switching' | 'asking' | 'page';

export const useTaxConsent = (onConsent: (reference: string, wasAsked: boolean) => void) => {
  const [stage, setStage] = useState<Stage>('editing');
  const [uri, setUri] = useState('');
  const request = useRef<AbortController>(undefined);
  const { whenClosed } = useModalProvider();

  useEffect(() => () => request.current?.abort(), []);

  const switchTo = async (next: Stage) => {
    setStage('switching');
    if (await whenClosed()) setStage(next);
  };

  const check = useAction(async (bank) => {
    request.current = new AbortController();
    const outcome = await bank.query(ValidateXRoadConsentDocument, {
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
      await switchTo('asking');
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
      onClose: () => {
        setStage('editing');
        void check.run();
      },
    },
  };
};
