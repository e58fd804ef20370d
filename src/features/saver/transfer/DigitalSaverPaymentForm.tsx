// The amount that goes into or out of a saver or a children's deposit.
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { fundsOf, getAccountLabel } from '@/banking/accounts/accountSelection';
import { announceAccount } from '@/banking/accounts/announceAccount';
import { notEnoughFunds } from '@/banking/accounts/notEnoughFunds';
import { useOpenAccountSelect } from '@/banking/accounts/useOpenAccountSelect';
import { getDepositIcon } from '@/banking/deposits/depositDisplay';
import { reloadDeposits, useGetDepositProfile } from '@/banking/deposits/depositQueries';
import { Direction } from '@/banking/deposits/depositRecords';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentAmountBubble } from '@/banking/payments/PaymentAmountBubble';
import { decimalOf, formatDecimal, isPositiveAmount } from '@/core/money/amount';
import { compareAmounts, parseAmount } from '@/core/money/decimal';
import { selectCurrentAccount, updateBalance } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAccountsEurSelector, useCurrentAccountsSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { PickerRow } from '@/ui/form/PickerRow';
import { useAmountMistake } from '@/ui/form/useAmountText';
import { useMissing } from '@/ui/form/useMissing';
import { Screen } from '@/ui/layout/Screen';
import { getSource, isChildDeposit, type Transfer } from './transferRules';
import { useCreateTransfer } from './useCreateTransfer';

/**
 * Indexed by the transfer's direction. The const assertion keeps each key a literal, so the
 * compiler can check it as a translation key.
 */
const texts = {
  IN: {
    title: 'digitalSaver.overview.settings.moneyInTitle',
    button: 'digitalSaver.overview.settings.moneyInConfirmationButton',
    automationId: AutomationIds.coinvale.addMoney,
  },
  OUT: {
    title: 'digitalSaver.overview.settings.moneyOutTitle',
    button: 'digitalSaver.overview.settings.moneyOutConfirmationButton',
    automationId: AutomationIds.coinvale.withdraw,
  },
} as const;

/**
 * Picking an account changes the current account in the store, not a state of this form. The form
 * then derives its source from the store again, so the choice also holds outside this screen.
 */
const selectSource = (account: BankAccount) => {
  dispatch(selectCurrentAccount(account));
  announceAccount(account);
};

/**
 * Holds only the typed text. The source, the available funds and the mistakes are derived on each
 * render, so they follow a changed account or a reloaded balance without any syncing.
 */
const TransferForm = ({ type, deposit }: Transfer) => {
  // The raw text is kept, as half-typed input may not parse yet.
  const [amountText, setAmountText] = useState('');
  const accounts = useAccountsEurSelector();
  const currentAccount = useCurrentAccountsSelector();
  // The current account if it is among the euro accounts, else the deposit's linked account, else
  // the first one. It is undefined only when there are no euro accounts.
  const source = getSource(accounts, currentAccount, deposit.depositAgreement);
  const {
    run: createTransfer,
    isRunning,
    leaveQuestion,
  } = useCreateTransfer({ type, deposit }, source ?? null);
  // A link may open over the confirmation, and come back to it.
  const isFocused = useIsFocused();
  const { t } = useTranslation();
  const getMistake = useAmountMistake();
  // The list opens with the derived source selected, which may differ from the store's current
  // account.
  const openAccountList = useOpenAccountSelect({
    title: t('overview.accountSelect'),
    selected: source,
    onSelect: selectSource,
  });

  const agreement = deposit.depositAgreement;
  const isIn = type === Direction.IN;
  const isChild = isChildDeposit(agreement);
  // Money in is limited by the paying account, money out by the deposit's balance. Without a
  // source there is no amount to read, hence the optional access further down.
  const available = isIn ? source && fundsOf(source) : agreement.depositBalanceAmount;
  // Text that doesn't parse becomes '0', which isn't positive and therefore counts as a missing
  // amount.
  const amount = parseAmount(amountText) ?? '0';
  // A saver's payout isn't checked here: it is capped once the fee is known.
  const lacksFunds =
    (isIn || isChild) && isPositiveAmount(amount) && compareAmounts(amount, decimalOf(available)) > 0;
  // One entry covers both reasons to stop. If 60 is typed against 50, money in and a children's
  // payout are held here, each with the reload that fits: the source's balance or the deposits. A
  // saver's payout of 60 passes, because capPayout lowers it later. Without a positive amount, the
  // entry is simply true.
  const missing = useMissing({
    amount: lacksFunds
      ? notEnoughFunds(isIn ? () => updateBalance(source) : reloadDeposits)
      : !isPositiveAmount(amount),
  });
  // The field needs the ref as well as the error, so that the check and the input belong together.
  const { ref: amountField, error: amountError } = missing.at('amount');
  // Fills the placeholders of the balance text. With no source account, the deposit's currency
  // stands in.
  const funds = {
    amount: formatDecimal(decimalOf(available)),
    currency: available?.currency ?? agreement.depositCurrency,
  };

  // The button and the amount field's onSubmit share this guarded call, so neither way of
  // submitting skips the check. The parsed amount is sent, not the typed text.
  const submit = missing.guard(() => createTransfer(amount));

  // The leave question counts only while this screen is focused, so it doesn't get in the way once
  // the confirmation lies on top. During a request the amount turns into plain text and the picker
  // is disabled, so the inputs can't change under the running transfer. Of several errors, a
  // mistake in the text comes first, then lacking funds, then the missing amount. For money out
  // the picker only displays the linked account, as a payout can't go elsewhere.
  return (
    <Screen
      title={t(texts[type].title)}
      hasEntries={leaveQuestion !== undefined && isFocused}
      leaveQuestion={leaveQuestion}
      backDisabled={isRunning}
      footer={
        <PrimaryButton
          title={t(texts[type].button)}
          incomplete={missing.isIncomplete}
          loading={isRunning}
          handleClick={submit}
          automationId={texts[type].automationId}
        />
      }
    >
      <PaymentAmountBubble
        icon={getDepositIcon(agreement.depositType)}
        direction={type}
        upperText={agreement.depositCurrency}
        lowerText={
          isChild && !isIn
            ? t('digitalSaver.payment.balance', funds)
            : t('creditCard.transferToCurrentAccount.availableBalance', funds)
        }
        error={getMistake(amountText) ?? (lacksFunds ? t('formFieldValidation.notEnoughFunds') : amountError)}
      >
        {isRunning ? (
          <PaymentAmount amount={amount} />
        ) : (
          <PaymentAmount
            editable
            ref={amountField}
            amount={amountText}
            currency={agreement.depositCurrency}
            onChange={setAmountText}
            onSubmit={submit}
          />
        )}
      </PaymentAmountBubble>
      <PickerRow
        label={t(isIn ? 'digitalSaver.payment.fromAccount' : 'digitalSaver.payment.toAccount')}
        value={
          isIn
            ? source && getAccountLabel(accounts, source.accountNumber, source.currency)
            : agreement.principalAccountNumber
        }
        disabled={!isIn || accounts.length <= 1 || isRunning}
        onPress={openAccountList}
      />
    </Screen>
  );
};

/**
 * Loads the deposit before mounting the form, so TransferForm can read the agreement without
 * checking for it.
 */
export const DigitalSaverPaymentForm = ({ route: { params } }: ScreenProps<'DigitalSaverPaymentForm'>) => {
  // Runs before the check of params because hooks may not follow an early return.
  const query = useGetDepositProfile(params?.id);
  const { t } = useTranslation();
  if (!params) return <Redirect to="moreTab" />;
  const { type } = params;
  // The title is passed here too, as it is already known from the direction before the deposit
  // arrives.
  return (
    <WithRecord query={query} title={t(texts[type].title)} start="moreTab">
      {(deposit) => <TransferForm type={type} deposit={deposit} />}
    </WithRecord>
  );
};
