// Asks somebody for money, by a link or a QR code.

import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { type AccountReference, getAccountLabel } from '@/banking/accounts/accountSelection';
import { announceAccount } from '@/banking/accounts/announceAccount';
import { useOpenAccountSelect } from '@/banking/accounts/useOpenAccountSelect';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { createEmptyOrder } from '@/banking/payments/orderModel';
import { isValidAmount, MAX_DESCRIPTION_LENGTH_FOR_EXTERNAL_BANK } from '@/banking/payments/orderValidation';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentBubble } from '@/banking/payments/PaymentBubble';
import { useAction } from '@/banking/requests/useAction';
import { systemCurrency } from '@/core/money/basics';
import { toSentAmount } from '@/core/money/typedAmount';
import { toOneLine } from '@/core/oneLine';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { selectCurrentAccount } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { useCurrentAccountsSelector, useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { log } from '@/core/values';
import { leaveQuestion } from '@/features/payments/form/leaveQuestion';
import type { PaymentFormParams } from '@/features/payments/routes';
import { useTranslation } from '@/i18n/useTranslation';
import { shareText } from '@/platform/share';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { WithFieldError } from '@/ui/form/FieldError';
import { FormField } from '@/ui/form/FormField';
import { PickerRow } from '@/ui/form/PickerRow';
import { useAmountMistake } from '@/ui/form/useAmountText';
import { useMissing } from '@/ui/form/useMissing';
import { Screen } from '@/ui/layout/Screen';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { createRequestToPay, mapToRequestPaymentInput, nameOfRequest, toShareText } from './createRequest';

/**
 * The dynamic import keeps the QR code's module out of this one, which is why it is rendered
 * inside a LazyBoundary.
 */
const QRCodeModalContent = lazyScreen(async () => (await import('./QRCodeModalContent')).QRCodeModalContent);

/**
 * Keeps only what has been typed and derives the request anew on each render, so the link and the
 * QR code are both made from the current fields. With a `childDeposit`, the money goes to the
 * deposit's account: the picker is disabled, and leaving returns to the deposit's details.
 */
export const MoneyRequestView = ({ childDeposit }: Pick<PaymentFormParams, 'childDeposit'>) => {
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { t } = useTranslation();
  const getMistake = useAmountMistake();
  const { showDialog } = useModalProvider();
  const { accounts, customerName } = useProfileSelector();
  const currentAccount = useCurrentAccountsSelector();
  // The currency is stored along with the amount. If 7 is typed for a EUR account, it stays 7 EUR
  // after a dollar account is chosen; once the field is emptied, the currency follows the account
  // again.
  const [typed, setTyped] = useState({ value: '', currency: '' });
  const [description, setDescription] = useState('');
  // Set by the QR code's dialog once the bank has created the request, and compared with the
  // current fields to tell whether leaving would lose anything.
  const [lastMade, setLastMade] = useState<PaymentOrder>();

  const value = toSentAmount(typed.value);
  // The deposit comes before the current account. With neither, the account number is empty.
  const account: AccountReference =
    childDeposit || !currentAccount
      ? { accountNumber: childDeposit?.accountNumber ?? '', currency: systemCurrency }
      : currentAccount;
  // An amount that hasn't been typed yet is in the account's currency.
  const currency = typed.value === '' ? account.currency : typed.currency;
  // The typed fields come after the empty order so that they replace its own. The mapper then puts
  // in the customer's name and trims the description.
  const request = mapToRequestPaymentInput(
    {
      ...createEmptyOrder(currentAccount, '', account),
      amount: { value, currency },
      description,
    },
    customerName,
  );
  /** A request that was made with a QR code isn't lost with the form. */
  const isMade = lastMade?.amount.value === value && lastMade.description === request.description;
  // The description is tested after trimming, so one made up of blanks counts as missing.
  const missing = useMissing({
    amount: !isValidAmount(value) && t('formFieldValidation.required'),
    description: !request.description,
  });
  // The amount isn't a FormField, so its ref and error are passed on by hand. A mistake in the
  // typed text is shown before this error.
  const { ref: amountField, error: amountError } = missing.at('amount');

  // Changes the current account in the store, not just in this form. The selector above then
  // brings it back here, while the typed amount and description stay.
  const onAccountSelect = (chosen: BankAccount) => {
    announceAccount(chosen);
    dispatch(selectCurrentAccount(chosen));
  };

  const openAccountList = useOpenAccountSelect({ onSelect: onAccountSelect, eurAccountsOnly: false });

  const leave = () => {
    if (childDeposit) navigation.navigate('ChildDepositDetailsView', { id: childDeposit.id });
    else finishFlow({ name: 'paymentsTab' });
  };

  /** Without a hash it creates the request first. */
  const sharing = useAction(
    async (bank, createdHash?: string) => {
      // A hash from the QR code is wrapped as a successful outcome, so the same steps follow
      // without creating a second request.
      const created = createdHash
        ? ({ ok: true, data: createdHash } as const)
        : await createRequestToPay(bank, request);
      if (!created.ok) return created;
      // The user may have left while the bank was answering. The request exists by then, but the
      // share sheet mustn't open over another screen.
      if (!navigation.isFocused()) return;
      registerMatomoEvent('Request to pay', 'Sharing payment');
      // A failed share is only logged, and the flow is left all the same, as the request has been
      // created.
      await shareText(toShareText(request, created.data, t), t('askForPaymentLinkText.title')).catch(log);
      leaveFinished(leave, { keepsOrigin: Boolean(childDeposit) });
    },
    { name: nameOfRequest(request, t) },
  );

  // The dialog keeps the request of this render. `onCreated` stores that same request, so what is
  // remembered is what the code stands for.
  const showQRCode = () => {
    Keyboard.dismiss();
    void showDialog(
      ({ onClose }) => (
        <LazyBoundary>
          <QRCodeModalContent
            request={request}
            onCreated={() => setLastMade(request)}
            handleShare={(hash) => {
              // The dialog is closed before sharing starts. The hash goes along, so the link
              // shared is the one in the code.
              onClose();
              void sharing.run(hash);
            }}
          />
        </LazyBoundary>
      ),
      { title: t('askForPaymentButton.title') },
    );
  };

  // Entries count as unsaved until a code has been made for them: after one for 7, typing 8 brings
  // the question back, and typing 7 again removes it. Both buttons pass through `missing.guard`,
  // and the QR button is disabled while sharing runs, so that the two don't create requests side
  // by side.
  return (
    <Screen
      title={t('askForPaymentButton.title')}
      details={customerName}
      hasEntries={!isMade && (typed.value !== '' || description !== '')}
      leaveQuestion={leaveQuestion}
      contentStyle={styles.content}
      automationId="payment-form-screen"
      footer={
        <>
          <PrimaryButton
            title={t('askForPaymentButton.titleShort')}
            handleClick={missing.guard(() => sharing.run())}
            incomplete={missing.isIncomplete}
            loading={sharing.isRunning}
          />
          <SecondaryButton
            title={t('askForPaymentButton.qrTitleShort')}
            handleClick={missing.guard(showQRCode)}
            disabled={sharing.isRunning}
          />
        </>
      }
    >
      <PickerRow
        label={t('paymentForm.beneficiaryAccount')}
        value={getAccountLabel(accounts, account.accountNumber, account.currency)}
        onPress={openAccountList}
        disabled={Boolean(childDeposit)}
      />
      <View style={styles.bubble}>
        <WithFieldError error={getMistake(typed.value) ?? amountError}>
          <PaymentBubble askForPayment>
            <Text variant="P16Bold" testID="selected-currency">
              {currency}
            </Text>
            <PaymentAmount
              editable
              ref={amountField}
              amount={typed.value}
              currency={currency}
              onChange={(text) => setTyped({ value: text, currency })}
            />
          </PaymentBubble>
        </WithFieldError>
      </View>
      <FormField
        {...missing.at('description')}
        label={t('paymentForm.description')}
        value={description}
        tidy={toOneLine}
        onChange={setDescription}
        maxLength={MAX_DESCRIPTION_LENGTH_FOR_EXTERNAL_BANK}
        multiLineEnabled
        automationId="description"
      />
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.base }, bubble: { alignItems: 'center' } });
