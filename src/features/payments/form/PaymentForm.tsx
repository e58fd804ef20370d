import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RemitterAccount } from '@/banking/accounts/RemitterAccount';
import { FailureButton } from '@/banking/payments/FailureButton';
import { offers } from '@/banking/payments/paymentLists';
import { isAutomated } from '@/banking/payments/paymentRecords';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { selectCurrentAccount } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import type { Template } from '@/features/payments/recipients/useRecipientActions';
import { requestKeyOf } from '@/features/payments/requests/useLinkedRequest';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { FieldError } from '@/ui/form/FieldError';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';
import { ActionButtons, SaveTemplateButton } from './ActionButtons';
import { BottomForm } from './BottomForm';
import { CenterBubble } from './CenterBubble';
import { CurrencySelect } from './CurrencySelect';
import {
  hasNonIbanAccount,
  mayPayFrom,
  needsInternetBank,
  withPayer,
  withPicked,
  withRecipient,
} from './formRules';
import { leaveQuestion } from './leaveQuestion';
import { RecipientSummary } from './RecipientSummary';
import { UpperForm } from './UpperForm';
import { useAccountCheck } from './useAccountCheck';
import { useEnteredOrder } from './useEnteredOrder';
import { useForeignPaymentOffer } from './useForeignPaymentOffer';
import { useMissingInPayment } from './useMissingInPayment';
import { type FormStart, startOrder, useStartedDraft } from './useStartedDraft';
import { useSubmitPayment } from './useSubmitPayment';

export const PaymentForm = (start: FormStart) => {
  const { params, template, request } = start;
  const { mode = 'pay' } = params;
  const isSavedPayment = mode === 'changeSaved';
  const { draft, initial, timesStarted, hasChanges, documentNumber } = useStartedDraft(start);
  const { order, getOrder, update } = draft;
  const isNewRecipient = !template && !request;
  const [isEditable, setEditable] = useState(!initial.beneficiaryName || isNewRecipient || isSavedPayment);
  const [filled, setFilled] = useState({ order: initial, times: 1 });
  const [isCancelling, setCancelling] = useState(false);
  const { enteredId, setEnteredId } = useEnteredOrder();
  const accounts = useAccountsSelector();

  const { missing, nameError } = useMissingInPayment(draft, {
    isEditable,
    isTemplate: isSavedPayment,
    isNumberLoading: documentNumber.loading,
  });
  const { ref: payer, error: payerError } = missing.at('remitterAccount');
  const { ref: beneficiary, error: beneficiaryError } = missing.at('beneficiaryAccount');

  const replaced = {
    waitingId: mode === 'change' ? order.id : enteredId,
    failedId: mode === 'payAgain' ? order.id : undefined,
  };
  const offer = useForeignPaymentOffer({
    replaced,
    requestKey: requestKeyOf(params),
    onReturn: () => {
      setEditable(true);
      missing.focus('beneficiaryAccount');
    },
  });
  const offerForeignPayment = () => {
    if (!isSavedPayment) void offer(getOrder());
  };
  const checkAccount = useAccountCheck(draft, offerForeignPayment);
  const insteadOfPicker = hasNonIbanAccount(order) && !isSavedPayment ? offerForeignPayment : undefined;

  const submission = useSubmitPayment({ draft, hasChanges, enteredId }, params, {
    offerForeignPayment,
    onEntered: setEnteredId,
  });
  const isPayable = !isSavedPayment && (mode !== 'payAgain' || offers(order, 'APPROVE'));
  const pay = isPayable ? missing.guard(submission.run) : undefined;

  const onRecipientSelect = (chosen: Template) => {
    const picked = startOrder({ template: chosen, documentNumber: getOrder().documentNumber });
    // A request's terms, and those of a payment that the bank has already, stay.
    const isOwnPayment = !request && mode !== 'change' && mode !== 'payAgain';
    draft.replace(
      isOwnPayment
        ? withPicked(getOrder(), { filled: filled.order, picked })
        : withRecipient(getOrder(), picked),
    );
    setFilled({ order: picked, times: filled.times + 1 });
    setEditable(false);
    void checkAccount();
  };

  const onSummaryPress = () => {
    registerMatomoEvent('New payment', 'Beneficiary name/account change button click');
    setEditable(true);
  };

  const onPayerSelect = (account: BankAccount) => {
    dispatch(selectCurrentAccount(account));
    draft.replace(withPayer(getOrder(), account));
  };

  const onCurrencySelect = (currency: string) => {
    const { amount, beneficiaryAccount } = getOrder();
    update({ amount: { ...amount, currency }, beneficiaryAccount: { ...beneficiaryAccount, currency } });
    if (needsInternetBank(getOrder(), draft.bank)) offerForeignPayment();
  };

  const onEnter = () => {
    if (!isCancelling) pay?.();
  };

  return (
    <Screen
      title={
        <RemitterAccount
          account={order.remitterAccount}
          onSelect={onPayerSelect}
          onPress={mayPayFrom(accounts, order) ? insteadOfPicker : undefined}
        />
      }
      right={order.failureMessage ? <FailureButton message={order.failureMessage} /> : null}
      hasEntries={hasChanges || enteredId !== undefined}
      leaveQuestion={
        enteredId === undefined ? leaveQuestion : { ...leaveQuestion, details: 'paymentForm.staysWaiting' }
      }
      contentStyle={styles.content}
      automationId="payment-form-screen"
      footer={
        isSavedPayment ? (
          <SaveTemplateButton initial={initial} draft={draft} hasChanges={hasChanges} missing={missing} />
        ) : (
          <ActionButtons
            mode={mode}
            draft={draft}
            missing={missing}
            onPay={pay}
            isPaying={submission.isRunning}
            disabled={isCancelling}
            enteredId={enteredId}
            onCancelling={setCancelling}
          />
        )
      }
    >
      <FieldError ref={payer} error={payerError} />
      {isEditable ? (
        <UpperForm
          draft={draft}
          missing={missing}
          nameError={nameError}
          isSavedPayment={isSavedPayment}
          onAccountBlur={checkAccount}
          onRecipientSelect={onRecipientSelect}
        />
      ) : (
        <RecipientSummary
          order={order}
          ref={beneficiary}
          error={draft.errors.beneficiaryAccount || beneficiaryError}
          onPress={onSummaryPress}
        />
      )}
      <CenterBubble
        // A recipient from the list brings an amount, and so does a change on another phone.
        key={filled.times + timesStarted}
        draft={draft}
        missing={missing}
        recipientCanBeUpdated={isEditable && !isSavedPayment}
        currencySelect={
          <CurrencySelect
            value={order.amount.currency}
            accountNumberWithBalance={order.remitterAccount.accountNumber}
            onSelect={onCurrencySelect}
          />
        }
      />
      <BottomForm
        draft={draft}
        missing={missing}
        // What was entered for an e-invoice or a standing order is paid at once.
        hasDate={mode !== 'change' || !isAutomated(order)}
        onDatePress={insteadOfPicker}
        onSubmit={onEnter}
      />
      {/* Last, so that it moves nothing under the user's hands. */}
      {documentNumber.error && !order.documentNumber ? (
        <LoadingFailed compact message={documentNumber.error.message} onRetry={documentNumber.refetch} />
      ) : null}
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
