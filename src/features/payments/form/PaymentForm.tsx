import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { RemitterAccount } from '@/banking/accounts/RemitterAccount';
import { FailureButton } from '@/banking/payments/FailureButton';
import { initPayment, type PaymentRequest } from '@/banking/payments/orderModel';
import { useDocumentNumber } from '@/banking/payments/paymentApi';
import { offers } from '@/banking/payments/paymentLists';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { selectCurrentAccount } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { dispatch, getState } from '@/core/store/store';
import { changedFields } from '@/core/values';
import type { Template } from '@/features/payments/recipients/useRecipientActions';
import type { PaymentFormParams } from '@/features/payments/routes';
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
  hasUnsavedChanges,
  needsInternetBank,
  withPayer,
  withPicked,
  withRecipient,
} from './formRules';
import { RecipientSummary } from './RecipientSummary';
import { UpperForm } from './UpperForm';
import { useForeignPaymentOffer } from './useForeignPaymentOffer';
import { useLeaveConfirmation } from './useLeaveConfirmation';
import { useMissingInPayment } from './useMissingInPayment';
import { usePaymentDraft } from './usePaymentDraft';
import { useSubmitPayment } from './useSubmitPayment';

interface Props {
  params: PaymentFormParams;
  template?: Template | null;
  request?: PaymentRequest;
}

const startOrder = (start: Omit<Parameters<typeof initPayment>[0], 'accounts' | 'currentAccount'>) => {
  const { currentProfile, currentAccount } = getState().profile;
  return initPayment({ ...start, accounts: currentProfile.accounts, currentAccount });
};

export const PaymentForm = ({ params, template, request }: Props) => {
  const { modifySavedPayment, failedPayment, changeFlow } = params;
  const [initial, setInitial] = useState(() =>
    startOrder({
      template,
      request,
      nameOrAccount: params.beneficiaryName,
      keepsPayer: changeFlow || failedPayment,
    }),
  );
  const draft = usePaymentDraft(initial);
  const { order, getOrder, update } = draft;
  const documentNumber = useDocumentNumber();
  const [isNewReceiver, setNewReceiver] = useState(!template && !request);
  const [isEditable, setEditable] = useState(
    !initial.beneficiaryName || isNewReceiver || Boolean(modifySavedPayment),
  );
  const [isCurrencyOpen, setCurrencyOpen] = useState(false);
  const [isCancelling, setCancelling] = useState(false);
  const leave = useLeaveConfirmation(hasUnsavedChanges(order, initial));
  // Pressing the currency or Back leaves the account field too; their modals aren't to be covered by the offer.
  const isOfferHeld = useRef(false);
  // Declining puts the focus back into the field: a second offer would make it impossible to leave.
  const offeredAccount = useRef('');

  const { missing, nameError } = useMissingInPayment(draft, {
    isEditable,
    isTemplate: Boolean(modifySavedPayment),
  });
  const payer = missing.at('remitterAccount');
  const beneficiary = missing.at('beneficiaryAccount');

  const offer = useForeignPaymentOffer(() => {
    setEditable(true);
    missing.focus('beneficiaryAccount');
  });
  const offerForeignPayment = () => {
    if (!modifySavedPayment) void offer(getOrder());
  };
  const submission = useSubmitPayment(draft, params, offerForeignPayment);

  const checkAccount = async () => {
    const verdict = await draft.verify();
    const { accountNumber } = getOrder().beneficiaryAccount;
    if (!verdict?.isForeign || isOfferHeld.current || offeredAccount.current === accountNumber) return;
    offeredAccount.current = accountNumber;
    offerForeignPayment();
  };
  const onOpened = useEffectEvent(checkAccount);
  useEffect(() => void onOpened(), []);

  const onDocumentNumber = useEffectEvent((number: string) => update({ documentNumber: number }));
  useEffect(() => {
    if (documentNumber.data) onDocumentNumber(documentNumber.data);
  }, [documentNumber.data]);

  const follow = useEffectEvent(() => {
    const current = startOrder({ template });
    draft.replace({ ...current, ...changedFields(initial, getOrder()) });
    setInitial(current);
  });
  const savedVersion = modifySavedPayment && template?.immutableHash;
  useEffect(() => {
    // What the user hasn't changed follows the saved payment.
    if (savedVersion) follow();
  }, [savedVersion]);

  const pay = missing.guard(submission.run);
  const mayPay = !failedPayment || offers(order, 'APPROVE');
  const insteadOfPicker = hasNonIbanAccount(order) && !modifySavedPayment ? offerForeignPayment : undefined;

  const onRecipientSelect = (chosen: Template) => {
    const picked = startOrder({ template: chosen, documentNumber: getOrder().documentNumber });
    const changed = isNewReceiver
      ? withPicked(getOrder(), { initial, picked })
      : withRecipient(getOrder(), picked);
    draft.replace(changed);
    setNewReceiver(false);
    setEditable(false);
    void checkAccount();
  };

  const onSummaryPress = () => {
    registerMatomoEvent('New payment', 'Beneficiary name/account change button click');
    setEditable(true);
  };

  const onSelectRemitterAccount = (account: BankAccount) => {
    dispatch(selectCurrentAccount(account));
    draft.replace(withPayer(getOrder(), account));
  };

  const openCurrencySelect = () => {
    registerMatomoEvent('New payment', 'Currency select click', order.amount.currency);
    isOfferHeld.current = true;
    Keyboard.dismiss();
    setCurrencyOpen(true);
  };

  const onCurrencySelected = (currency: string) => {
    const { amount, beneficiaryAccount } = getOrder();
    update({ amount: { ...amount, currency }, beneficiaryAccount: { ...beneficiaryAccount, currency } });
    if (needsInternetBank(getOrder(), draft.bank)) offerForeignPayment();
  };

  const onCurrencySelectClosed = () => {
    isOfferHeld.current = false;
    setCurrencyOpen(false);
  };

  const onBack = async () => {
    isOfferHeld.current = true;
    await leave();
    isOfferHeld.current = false;
  };

  const onEnter = () => {
    if (mayPay && !isCancelling && !modifySavedPayment) pay();
  };

  return (
    <Screen
      title={
        <RemitterAccount
          account={order.remitterAccount}
          onSelect={onSelectRemitterAccount}
          onPress={insteadOfPicker}
        />
      }
      right={order.failureMessage ? <FailureButton message={order.failureMessage} /> : null}
      onBack={onBack}
      contentStyle={styles.content}
      automationId="payment-form-screen"
      footer={
        modifySavedPayment ? (
          <SaveTemplateButton draft={draft} missing={missing} />
        ) : (
          <ActionButtons
            draft={draft}
            changeFlow={changeFlow}
            failedPayment={failedPayment}
            mayPay={mayPay}
            incomplete={missing.isIncomplete}
            disabled={isCancelling || documentNumber.loading}
            loading={submission.isRunning}
            onSubmit={pay}
            setCancelButtonLoading={setCancelling}
          />
        )
      }
    >
      <FieldError ref={payer.ref} message={payer.error} />
      {documentNumber.error && !order.documentNumber ? (
        <LoadingFailed compact message={documentNumber.error.message} onRetry={documentNumber.refetch} />
      ) : null}
      {isEditable ? (
        <UpperForm
          draft={draft}
          missing={missing}
          nameError={nameError}
          modifySavedPayment={Boolean(modifySavedPayment)}
          onAccountBlur={checkAccount}
          onRecipientSelect={onRecipientSelect}
        />
      ) : (
        <RecipientSummary
          order={order}
          ref={beneficiary.ref}
          error={draft.errors.beneficiaryAccount || beneficiary.error}
          onPress={onSummaryPress}
        />
      )}
      <CenterBubble
        // A new recipient's pick from the list brings its own amount.
        key={String(isNewReceiver)}
        draft={draft}
        missing={missing}
        recipientCanBeUpdated={isEditable && !modifySavedPayment}
        onCurrencyPress={openCurrencySelect}
      />
      <BottomForm draft={draft} missing={missing} onDatePress={insteadOfPicker} onSubmit={onEnter} />
      <CurrencySelect
        visible={isCurrencyOpen}
        value={order.amount.currency}
        accountNumberWithBalance={order.remitterAccount.accountNumber}
        onSelect={onCurrencySelected}
        onClosed={onCurrencySelectClosed}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
