// Changes a saved payment. Nothing is paid.

import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { useAction } from '@/banking/requests/useAction';
import { refuseUnreadable } from '@/banking/unreadable';
import type { PaymentSuggestion } from '@/core/store/lastPayments';
import { changeSavedPayment } from '@/features/payments/saved/savedPaymentsApi';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FormInput } from '@/ui/form/FormInput';
import { useMissing } from '@/ui/form/useMissing';
import { fieldLengths } from './formRules';
import { leaveQuestion } from './leaveQuestion';
import { PaymentFormScreen } from './PaymentFormScreen';
import { UpperForm } from './UpperForm';
import { useAccountCheck } from './useAccountCheck';
import type { PaymentField } from './useMissingInPayment';
import { useStartedEntries } from './usePaymentEntries';

/**
 * Fills the form from the saved payment, then hands changeSavedPayment both the entries as they
 * started and as they stand when the save runs. Without a second argument to useAccountCheck, this
 * form makes no offer of a foreign payment, unlike PaymentForm.
 */
export const SavedPaymentForm = ({ saved }: { saved: PaymentSuggestion }) => {
  const { t } = useTranslation();
  const leaveFinished = useLeaveFinished();
  // People marry and change banks: whatever is typed, it is the same payee.
  const started = useStartedEntries({ template: saved }, saved.immutableHash, createEmptyOrder(null));
  const { entries, initial, hasChanges } = started;
  const { order, getOrder, update } = entries;
  const checkAccount = useAccountCheck(entries);
  // The amount is the one field this check asks for: an empty value yields the error text, a
  // filled one yields false.
  const missing = useMissing<PaymentField>({
    amount: !order.amount.value && t('formFieldValidation.required'),
  });

  // The steps run in this order because each can end the save early, and the form is left only
  // after the bank has accepted the change.
  const save = useAction(
    async (bank) => {
      const unread = refuseUnreadable(saved);
      if (unread) return unread;
      // A missing result counts as not valid, just as a refused one does. The save then ends
      // without an outcome, and the form stays open with its entries.
      if (!(await entries.verify(bank, { isOptional: true }))?.isValid) return;
      // getOrder is called after the wait for verify, so it reads the order at that moment, while
      // `order` would still be the one from the render that created this callback.
      const outcome = await changeSavedPayment(bank, initial, getOrder());
      if (outcome.ok) leaveFinished(() => finishFlow({ name: 'paymentsTab', params: { refetchData: true } }));
      return outcome;
    },
    {
      // A name of spaces alone trims to an empty string, so the payee's name is used in its place.
      name: () => {
        const { name, beneficiaryName } = getOrder();
        return t('paymentsView.changeNames.saved', { name: name?.trim() || beneficiaryName });
      },
    },
  );

  // The button is disabled while nothing differs from the start, except during a running save,
  // when its loading state shows instead.
  return (
    <PaymentFormScreen
      started={started}
      missing={missing}
      hasEntries={hasChanges}
      leaveQuestion={leaveQuestion}
      hasMore={false}
      recipient={
        <UpperForm entries={entries} missing={missing} onAccountBlur={checkAccount}>
          <FormInput
            label={t('savedPayments.save.namePlaceholder')}
            value={order.name}
            onChange={(name) => update({ name })}
            maxLength={fieldLengths.name}
          />
        </UpperForm>
      }
      footer={
        <PrimaryButton
          title={t('paymentConfirmForm.continue')}
          handleClick={missing.guard(save.run)}
          disabled={!hasChanges && !save.isRunning}
          incomplete={missing.isIncomplete}
          loading={save.isRunning}
        />
      }
    />
  );
};
