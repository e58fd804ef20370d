// What every payment form shows: who pays, to whom, how much, and what for.
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { RemitterAccount } from '@/banking/accounts/RemitterAccount';
import { selectCurrentAccount } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { YellowNotification } from '@/ui/feedback/Notification';
import { FieldError } from '@/ui/form/FieldError';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';
import { BottomForm } from './BottomForm';
import { CenterBubble } from './CenterBubble';
import { hasNonIbanAccount, mayPayFrom, needsInternetBank, withPayer } from './formRules';
import type { MissingInPayment } from './useMissingInPayment';
import type { StartedEntries } from './usePaymentEntries';

interface Props extends Pick<ComponentProps<typeof Screen>, 'hasEntries' | 'leaveQuestion' | 'footer'> {
  started: StartedEntries;
  missing: MissingInPayment;
  /** The recipient's fields, or who it is. */
  recipient: ReactNode;
  /** The user types the recipient anew. */
  isNewRecipient?: boolean;
  /** The payment's date, its number and whether it is urgent can be chosen: they aren't kept in a saved payment. */
  hasMore?: boolean;
  /** The payment can be made on a later day. */
  hasDate?: boolean;
  /** Set where a payment abroad is made in the internet bank. */
  offerForeignPayment?: () => void;
  /** Called when Enter is pressed in one of the last fields. */
  onSubmit?: () => void;
}

export const PaymentFormScreen = ({
  started: { entries, documentNumber },
  missing,
  recipient,
  isNewRecipient = false,
  hasMore = true,
  hasDate = true,
  offerForeignPayment,
  onSubmit,
  ...screen
}: Props) => {
  const accounts = useAccountsSelector();
  const { order, getOrder, update } = entries;
  const { ref: payer, error: payerError } = missing.at('remitterAccount');
  const insteadOfPicker = hasNonIbanAccount(order) ? offerForeignPayment : undefined;

  const onPayerSelect = (account: BankAccount) => {
    dispatch(selectCurrentAccount(account));
    entries.replace(withPayer(getOrder(), account));
  };

  const onCurrencySelect = (currency: string) => {
    const { amount, beneficiaryAccount } = getOrder();
    update({ amount: { ...amount, currency }, beneficiaryAccount: { ...beneficiaryAccount, currency } });
    if (needsInternetBank(getOrder(), entries.bank)) offerForeignPayment?.();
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
      contentStyle={styles.content}
      automationId="payment-form-screen"
      {...screen}
    >
      <FieldError ref={payer} error={payerError} />
      {order.failureMessage ? <YellowNotification text={order.failureMessage} /> : null}
      {recipient}
      <CenterBubble
        entries={entries}
        missing={missing}
        recipientCanBeUpdated={isNewRecipient}
        onCurrencySelect={onCurrencySelect}
      />
      <BottomForm
        entries={entries}
        missing={missing}
        hasMore={hasMore}
        hasDate={hasDate}
        onDatePress={insteadOfPicker}
        onSubmit={onSubmit}
      />
      {/* Last, so that it moves nothing under the user's hands. */}
      {hasMore && documentNumber.error && !order.documentNumber ? (
        <LoadingFailed compact message={documentNumber.error.message} onRetry={documentNumber.refetch} />
      ) : null}
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
