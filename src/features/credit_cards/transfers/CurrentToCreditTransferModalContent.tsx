// Repays a card's used credit from one of the customer's current accounts.

import { useState } from 'react';
import { AccountListModalContent } from '@/banking/accounts/AccountListModalContent';
import {
  type AccountReference,
  allowsPayments,
  fundsOf,
  getAccount,
  getAccountLabel,
} from '@/banking/accounts/accountSelection';
import { announceAccount } from '@/banking/accounts/announceAccount';
import { notEnoughFunds } from '@/banking/accounts/notEnoughFunds';
import { RemitterAccount } from '@/banking/accounts/RemitterAccount';
import { useCreditCardDetails } from '@/banking/cards/cardApi';
import { creditUsageOf } from '@/banking/cards/tiles/creditUsage';
import { formatMoney, isPositive, moneyValues } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { CreditCard } from '@/core/store/cardRecords';
import { selectCurrentAccount, updateBalance } from '@/core/store/profile';
import type { BankAccount } from '@/core/store/profileRecords';
import { useAuthenticatedNameSelector, useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldError } from '@/ui/form/FieldError';
import { useMissing } from '@/ui/form/useMissing';
import { Facts } from '@/ui/lists/Facts';
import { Dialog } from '@/ui/modal/Dialog';
import { TransferAmount } from './TransferAmount';
import { TransferCard, TransferSheet } from './TransferSheet';
import {
  assignInitialPaymentValue,
  checkAmount,
  createTransferOrder,
  inSystemCurrency,
} from './transferRules';
import { useCreditCardPaymentActions } from './useCreditCardPaymentActions';

const TEXTS = 'creditCard.transferToCreditAccount';

interface Props {
  card: CreditCard;
  onClose: () => void;
}

/**
 * Lets the customer choose the payer, which the other direction doesn't. Confirming needs
 * card.permissions.canMakeRepayment, and a missing permission counts as refused.
 */
export const CurrentToCreditTransferModalContent = ({ card, onClose }: Props) => {
  const { t } = useTranslation();
  const { accounts, customerName } = useProfileSelector();
  const payerName = useAuthenticatedNameSelector();
  const actions = useCreditCardPaymentActions('toCard', { card, onClose });
  // Only informs: the interest is shown in the facts below the amount and takes no part in the
  // offer or the order.
  const interestBearing = useCreditCardDetails(card.cardNumber).data?.loanInterestBearingAmount;
  const linked = inSystemCurrency(card.cardAccount);
  // Starts as a bare reference, number and currency, which is looked up among the customer's
  // accounts. Selecting replaces it with the picked account, whose currency then labels the
  // amount.
  const [chosen, setChosen] = useState<AccountReference>(linked);
  const [isChoosing, setChoosing] = useState(false);
  const closeList = () => setChoosing(false);
  // Undefined when the reference matches none of the accounts. The form still shows then, but has
  // neither funds nor an order until a payer is selected.
  const account = getAccount(accounts, chosen, undefined);
  // Follows the card: the credit may be repaid elsewhere while this is open, and would be repaid twice.
  const offeredAmount = assignInitialPaymentValue(card, getAccount(accounts, linked, undefined));
  // Undefined until the user types, so the field shows the current offer and changes with it. From
  // then on the typed text wins, and a cleared field stays cleared, because the default stands in
  // only for undefined. With 56.40 used and covered by the linked account, the offer is 56.40.
  const [typedAmount = offeredAmount, setTypedAmount] = useState<string>();

  // The check uses the chosen account, though the offer was made for the linked one, so changing
  // the payer can turn an offered amount into one that lacks funds. Without an account no amount
  // comes back.
  const { amount, lacksFunds } = checkAmount(typedAmount, account && fundsOf(account).value);
  const missing = useMissing({
    payer: account
      ? !allowsPayments(account.rights) && t('deposits.noRightToPay')
      : t('overview.accountSelect'),
    amount: lacksFunds
      ? notEnoughFunds(() => updateBalance(account))
      : !amount && t('formFieldValidation.required'),
  });
  // Built without regard to the payer's rights. Those are held only in missing.payer, so paying
  // has to go through missing.guard.
  const order =
    amount && account
      ? createTransferOrder({
          from: account,
          to: card.loanAccount,
          beneficiaryName: customerName,
          amount,
          description: t(`${TEXTS}.descriptionValue`),
        })
      : undefined;
  // Read from the initiated order and not from chosen, so the confirmation names the account that
  // the order itself carries.
  const source = getAccount(accounts, actions.initiated?.remitterAccount, undefined);

  const onRemitterAccountSelect = (selected: BankAccount) => {
    announceAccount(selected);
    // Goes to the shared store as well, so the selection reaches beyond this form; setChosen is
    // what changes the payer here.
    dispatch(selectCurrentAccount(selected));
    setChosen(selected);
  };

  return (
    <TransferSheet
      actions={actions}
      order={order}
      missing={missing}
      hasEntries={typedAmount !== offeredAmount}
      confirmation={{
        heading: <TransferCard card={card} />,
        source: source ? getAccountLabel(accounts, source.accountNumber, source.currency) : '',
        payerName,
        canConfirm: card.permissions.canMakeRepayment ?? false,
      }}
    >
      <RemitterAccount
        account={account}
        onSelect={onRemitterAccountSelect}
        onPress={() => setChoosing(true)}
      />
      <FieldError {...missing.at('payer')} />
      <Dialog visible={isChoosing} onClose={closeList} title={t('overview.accountSelect')}>
        <AccountListModalContent
          eurAccountsOnly
          selectedAccount={account}
          onAccountSelect={onRemitterAccountSelect}
          onClose={closeList}
        />
      </Dialog>
      <TransferCard card={card} />
      <TransferAmount
        {...missing.at('amount')}
        currency={chosen.currency}
        funds={account && t(`${TEXTS}.form.availableBalance`, moneyValues(fundsOf(account)))}
        amount={typedAmount}
        onChange={setTypedAmount}
        lacksFunds={lacksFunds}
      />
      <Facts
        rows={[
          [
            t(`${TEXTS}.form.usedCreditLabel`),
            formatMoney({ value: creditUsageOf(card).used, currency: systemCurrency }),
          ],
          [
            t(`${TEXTS}.form.interestAmountLabel`),
            isPositive(interestBearing) && formatMoney(interestBearing),
          ],
        ]}
      />
    </TransferSheet>
  );
};
