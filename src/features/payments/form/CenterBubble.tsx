// The amount, its currency, and what the payer's account holds.
import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { fundsOf, getAccount } from '@/banking/accounts/accountSelection';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentBubble } from '@/banking/payments/PaymentBubble';
import { formatMoney } from '@/core/money/amount';
import { toSentAmount } from '@/core/money/typedAmount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAccountsSelector } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { manifest } from '@/platform/manifest';
import { Pressable } from '@/ui/buttons/Pressable';
import { WithFieldError } from '@/ui/form/FieldError';
import { Select } from '@/ui/form/Select';
import { useAmountMistake } from '@/ui/form/useAmountText';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import type { MissingInPayment } from './useMissingInPayment';
import type { PaymentEntries } from './usePaymentEntries';

/**
 * CurrencySelect keeps nothing but whether its list is open. The chosen currency comes in as value
 * and goes out through onSelect.
 */
interface CurrencyProps {
  value: string;
  /** The payer's account, whose balance is shown beside its currency. */
  accountNumberWithBalance: string;
  onSelect: (currency: string) => void;
}

/** The amount's currency, which opens the list of the others. */
const CurrencySelect = ({ value, accountNumberWithBalance, onSelect }: CurrencyProps) => {
  const accounts = useAccountsSelector();
  const { t, translateMessage } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  const payer = accounts.find(({ accountNumber }) => accountNumber === accountNumberWithBalance);
  // Dollars are offered to customers with an account in dollars. With EUR, SEK and USD supported
  // and no such account, the list is EUR and SEK. The other currencies don't depend on the
  // accounts.
  const hasDollars = accounts.some(({ currency }) => currency === 'USD');

  // The balance stands beside one currency, that of the payer's account. The other rows have empty
  // details, since the funds are not converted.
  const options = manifest.extra.supportedCurrencies
    .filter((code) => code !== 'USD' || hasDollars)
    .map((code) => ({
      id: code,
      title: translateMessage(`currencies.${code}`),
      details: payer?.currency === code ? formatMoney(fundsOf(payer)) : '',
    }));

  const open = () => {
    registerMatomoEvent('New payment', 'Currency select click', value);
    // Dismissed before the list opens, as the amount's field may still hold the keyboard.
    Keyboard.dismiss();
    setOpen(true);
  };

  return (
    <>
      <Pressable
        role="button"
        onPress={open}
        style={({ pressed }) => [styles.currency, pressed && styles.pressed]}
        {...testID('currency-dropdown-btn')}
      >
        <Text variant="P16Bold" tone="interactive" {...testID('selected-currency')}>
          {value}
        </Text>
        <Icon icon={ChevronDownIcon} size={20} tone="interactive" />
      </Pressable>
      <Select
        title={t('accountDetailsView.currency')}
        visible={isOpen}
        options={options}
        selectedId={value}
        onSelect={({ id }) => onSelect(String(id))}
        onClosed={() => setOpen(false)}
      />
    </>
  );
};

interface Props {
  entries: PaymentEntries;
  missing: MissingInPayment;
  recipientCanBeUpdated: boolean;
  /**
   * Told the chosen code. The bubble does not write the currency to the order itself, so the
   * parent decides what else changes with it.
   */
  onCurrencySelect: (currency: string) => void;
}

/**
 * Joins the order's amount with the text that is being typed. The payer's funds are shown below
 * it, and one error frame covers the whole bubble.
 */
export const CenterBubble = ({ entries, missing, recipientCanBeUpdated, onCurrencySelect }: Props) => {
  const accounts = useAccountsSelector();
  const { t } = useTranslation();
  const getMistake = useAmountMistake();
  const { ref, error } = missing.at('amount');
  const { amount, beneficiaryName, remitterAccount } = entries.order;
  // The text as typed, kept beside the order, which holds the converted amount. Showing the
  // converted one at each key would rewrite what the user is typing, for example "12,5" into
  // "12.50". It is shown as long as its conversion equals the order's amount.
  const [typed, setTyped] = useState('');
  // A picked recipient or another phone's change brings another amount.
  const shownAmount = toSentAmount(typed) === amount.value ? typed : amount.value;
  const payer = getAccount(accounts, remitterAccount, undefined);
  // Falls back to the "no amount" text both when the payer is not among the accounts and when the
  // formatted funds are empty.
  const balance = (payer && formatMoney(fundsOf(payer))) || t('statementView.noAmount');

  // The text is stored together with its conversion, so the comparison above holds at the next
  // render and the typed form stays. An amount set from elsewhere breaks the equality and replaces
  // it.
  const onAmountChange = (text: string) => {
    setTyped(text);
    // The amount is built from getOrder(), called at the time of typing, and not from the order of
    // this render. Spreading it keeps the currency, which an update with the value alone would
    // lose.
    entries.update({ amount: { ...entries.getOrder().amount, value: toSentAmount(text) } });
  };

  // A mistake in the shown text comes before the error for a missing amount, so a wrongly typed
  // amount is not reported as absent.
  return (
    <View style={styles.block}>
      <WithFieldError error={getMistake(shownAmount) ?? error} style={styles.error}>
        <PaymentBubble name={beneficiaryName} newReceiver={recipientCanBeUpdated}>
          <CurrencySelect
            value={amount.currency}
            accountNumberWithBalance={remitterAccount.accountNumber}
            onSelect={onCurrencySelect}
          />
          <PaymentAmount
            editable
            ref={ref}
            amount={shownAmount}
            currency={amount.currency}
            onChange={onAmountChange}
          />
          <Text
            variant="L12Tight"
            tone="secondary"
            align="center"
            style={styles.balance}
            {...testID('account-balance')}
          >
            {`${t('paymentForm.availableBalance')}: ${balance}`}
          </Text>
        </PaymentBubble>
      </WithFieldError>
    </View>
  );
};

const styles = StyleSheet.create({
  currency: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MIN_TOUCH_SIZE,
    paddingLeft: Sizing.spacer.small,
  },
  pressed: { opacity: 0.5 },
  error: { justifyContent: 'center' },
  block: { alignSelf: 'center', marginVertical: Sizing.spacer.small },
  balance: { minHeight: MIN_TOUCH_SIZE, maxWidth: '80%', paddingTop: Sizing.spacer.small },
});
