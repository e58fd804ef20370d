import { useEffect, useEffectEvent, useState } from 'react';
import { initPayment, type PaymentRequest } from '@/banking/payments/orderModel';
import { useDocumentNumber } from '@/banking/payments/paymentApi';
import { getState } from '@/core/store/store';
import { changedFields } from '@/core/values';
import type { Template } from '@/features/payments/recipients/useRecipientActions';
import type { PaymentFormParams } from '@/features/payments/routes';
import { hasUnsavedChanges } from './formRules';
import { usePaymentDraft } from './usePaymentDraft';

export const startOrder = (start: Omit<Parameters<typeof initPayment>[0], 'accounts' | 'currentAccount'>) => {
  const { currentProfile, currentAccount } = getState().profile;
  return initPayment({ ...start, accounts: currentProfile.accounts, currentAccount });
};

export interface FormStart {
  params: PaymentFormParams;
  template?: Template | null;
  request?: PaymentRequest;
}

const numberOf = (template: FormStart['template']) =>
  template && 'documentNumber' in template ? template.documentNumber : undefined;

/** The draft of what the form was opened with. The bank gives it its payment number. */
export const useStartedDraft = ({ params: { mode, nameOrAccount }, template, request }: FormStart) => {
  const keepsPayer = mode === 'change' || mode === 'payAgain';
  const savedVersion = mode === 'changeSaved' ? template?.immutableHash : undefined;
  const version = mode === 'change' ? template : savedVersion;
  const start = () =>
    startOrder({
      template,
      request,
      nameOrAccount,
      keepsPayer,
      // Any other payment that begins with a template gets a number of its own.
      documentNumber: mode === 'change' ? numberOf(template) : undefined,
    });
  const [{ initial, ...started }, setStarted] = useState(() => ({ initial: start(), version, times: 1 }));
  const draft = usePaymentDraft(initial);
  const documentNumber = useDocumentNumber();

  const onDocumentNumber = useEffectEvent((number: string) => {
    // An order that was sent without waiting for this has one: with another, its repeat would be a second order.
    if (!draft.getOrder().documentNumber) draft.update({ documentNumber: number });
  });
  useEffect(() => {
    if (documentNumber.data) onDocumentNumber(documentNumber.data);
  }, [documentNumber.data]);

  const follow = useEffectEvent(() => {
    const current = start();
    draft.replace({ ...current, ...changedFields(initial, draft.getOrder()) });
    setStarted({ initial: current, version, times: started.times + 1 });
  });
  const isOutdated = version !== started.version;
  useEffect(() => {
    // What the user hasn't changed follows the payment at the bank.
    if (isOutdated) follow();
  }, [isOutdated]);

  const givenNumber = initial.documentNumber || documentNumber.data || '';
  return {
    draft,
    initial,
    timesStarted: started.times,
    hasChanges:
      hasUnsavedChanges(draft.order, initial) || (draft.order.documentNumber || givenNumber) !== givenNumber,
    documentNumber,
  };
};
