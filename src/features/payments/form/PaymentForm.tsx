// Enters a payment, pays a failed one again, or changes one that waits for its confirmation.
import { useState } from 'react';
import type { PaymentRequest } from '@/banking/payments/orderModel';
import { isAutomated } from '@/banking/payments/paymentRecords';
import { useEnteredOrder } from '@/banking/payments/useEnteredOrder';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { type Template, useRecipientActions } from '@/features/payments/recipients/useRecipientActions';
import { requestKeyOf } from '@/features/payments/requests/useLinkedRequest';
import type { PaymentFormParams } from '@/features/payments/routes';
import { ActionButtons } from './ActionButtons';
import { leaveQuestion } from './leaveQuestion';
import { PaymentFormScreen } from './PaymentFormScreen';
import { RecipientSummary } from './RecipientSummary';
import { UpperForm } from './UpperForm';
import { useAccountCheck } from './useAccountCheck';
import { useForeignPaymentOffer } from './useForeignPaymentOffer';
import { useMissingInPayment } from './useMissingInPayment';
import { startOrder, useStartedEntries } from './usePaymentEntries';
import { useSubmitPayment } from './useSubmitPayment';

interface Props {
  params: PaymentFormParams;
  /** What the form is filled from. */
  template?: Template | null;
  /** Whether the payment to be changed was entered as urgent, where this phone has entered it. */
  isUrgent?: boolean;
  request?: PaymentRequest;
}

export const PaymentForm = ({ params, template, isUrgent, request }: Props) => {
  const { mode = 'pay', nameOrAccount } = params;
  const isChange = mode === 'change';
  const isFailed = mode === 'payAgain';
  /** The bank has the payment already: its payer and terms stay until the user changes them. */
  const isAtBank = isChange || isFailed;

  const started = useStartedEntries(
    { template, isUrgent, request, nameOrAccount, keepsPayer: isAtBank },
    isChange ? template : undefined,
  );
  const { entries, initial, hasChanges, documentNumber } = started;
  const { order, getOrder } = entries;
  const entered = useEnteredOrder();
  /** Tells a user who leaves that the payment waits, unless they opened the form to change a waiting one. */
  const waitingNotice = isChange ? undefined : entered.leaveQuestion;
  const [isCancelling, setCancelling] = useState(false);

  // The recipient is shown in short until the user wants to type another.
  const [isTyped, setTyped] = useState(!initial.beneficiaryName || (!template && !request));
  const missing = useMissingInPayment(entries, { isTyped, isNumberLoading: documentNumber.loading });
  const { ref: summary, error: accountError } = missing.at('beneficiaryAccount');

  const offer = useForeignPaymentOffer({
    replaced: {
      waitingId: isChange ? order.id : entered.enteredId,
      failedId: isFailed ? order.id : undefined,
    },
    mayAnotherWait: entered.unanswered.length > 0,
    requestKey: requestKeyOf(params),
    onReturn: () => {
      setTyped(true);
      missing.focus('beneficiaryAccount');
    },
  });
  const offerForeignPayment = () => void offer(getOrder());
  const checkAccount = useAccountCheck(entries, offerForeignPayment);

  const onRecipientSelect = (chosen: Template) => {
    const picked = startOrder({ template: chosen, documentNumber: getOrder().documentNumber });
    entries.pick(picked, { keepsTerms: isAtBank || request !== undefined });
    setTyped(false);
    void checkAccount();
  };
  const recipientActions = useRecipientActions(
    onRecipientSelect,
    `${order.beneficiaryName} ${order.beneficiaryAccount.accountNumber}`,
    () => entries.typeRecipient({ accountNumber: '' }),
  );
  const isLookingUp = recipientActions.busyAlias !== '';

  const onSummaryPress = () => {
    registerMatomoEvent('New payment', 'Beneficiary name/account change button click');
    setTyped(true);
  };

  const submission = useSubmitPayment({ entries, hasChanges, entered }, params, offerForeignPayment);
  const pay = missing.guard(submission.run);

  return (
    <PaymentFormScreen
      started={started}
      missing={missing}
      hasEntries={hasChanges || waitingNotice !== undefined}
      leaveQuestion={{ ...leaveQuestion, details: waitingNotice?.details ?? leaveQuestion.details }}
      recipient={
        isTyped ? (
          <UpperForm
            entries={entries}
            missing={missing}
            onAccountBlur={checkAccount}
            searched={nameOrAccount}
            recipientActions={recipientActions}
          />
        ) : (
          <RecipientSummary
            order={order}
            ref={summary}
            error={entries.errors.beneficiaryAccount || accountError}
            onPress={onSummaryPress}
          />
        )
      }
      isNewRecipient={isTyped}
      // An e-invoice or a standing order that is paid by hand is paid today: the bank refuses a later day.
      hasDate={!isChange || !isAutomated(order)}
      offerForeignPayment={offerForeignPayment}
      onSubmit={() => !isCancelling && !isLookingUp && pay()}
      footer={
        <ActionButtons
          mode={mode}
          entries={entries}
          missing={missing}
          onPay={pay}
          isBusy={submission.isRunning || isLookingUp}
          disabled={isCancelling}
          entered={entered}
          onCancelling={setCancelling}
        />
      }
    />
  );
};
