import { useEffect, useEffectEvent, useState } from 'react';
import { initPayment } from '@/banking/payments/orderModel';
import { useDocumentNumber } from '@/banking/payments/paymentApi';
import { getState } from '@/core/store/store';
import { changedFields } from '@/core/values';
import { hasUnsavedChanges } from './formRules';
import { usePaymentDraft } from './usePaymentDraft';

type Start = Omit<Parameters<typeof initPayment>[0], 'accounts' | 'currentAccount'>;

export const startOrder = (start: Start) => {
  const { currentProfile, currentAccount } = getState().profile;
  return initPayment({ ...start, accounts: currentProfile.accounts, currentAccount });
};

/**
 * The draft that the form starts with, and the payment number that the bank gives it. `version` is that of
 * the record that the form changes. When another phone has changed the record, the draft takes over what the
 * user hasn't edited.
 */
export const useStartedDraft = (start: Start, version?: unknown) => {
  const [started, setStarted] = useState(() => ({ initial: startOrder(start), version }));
  const { initial } = started;
  const draft = usePaymentDraft(initial);
  const documentNumber = useDocumentNumber();

  const onDocumentNumber = useEffectEvent((number: string) => {
    // If "Pay" was pressed before this came, the order has a number. With another, its repeat would be a
    // second order.
    if (!draft.getOrder().documentNumber) draft.update({ documentNumber: number });
  });
  useEffect(() => {
    if (documentNumber.data) onDocumentNumber(documentNumber.data);
  }, [documentNumber.data]);

  const follow = useEffectEvent(() => {
    const current = startOrder(start);
    draft.replace({ ...current, ...changedFields(initial, draft.getOrder()) });
    setStarted({ initial: current, version });
  });
  const isOutdated = version !== started.version;
  useEffect(() => {
    if (isOutdated) follow();
  }, [isOutdated]);

  const givenNumber = initial.documentNumber || documentNumber.data || '';
  return {
    draft,
    initial,
    hasChanges:
      hasUnsavedChanges(draft.order, initial) || (draft.order.documentNumber || givenNumber) !== givenNumber,
    documentNumber,
  };
};

export type StartedDraft = ReturnType<typeof useStartedDraft>;
