// The details of each kind of transaction: bookings from the bank's response, reservations from the statement
// row.

import ArrowRightLeftIcon from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import HandHeartIcon from 'lucide/dist/esm/icons/hand-heart.mjs';
import { Beneficiary } from '@/banking/payments/Beneficiary';
import { useOpenForeignPayment, useOpenNonForeignPayment } from '@/banking/payments/newPayment';
import { isForeignPayment } from '@/banking/payments/paymentRecords';
import { ContextCode, OperationClass } from '@/banking/statements/transactionVocabulary';
import { useCardsSelector, useProfileSelector } from '@/core/store/selectors';
import { filterNullValues } from '@/core/values';
import { getAvatarIcon, getWalletIcon, isDonation } from '@/features/accounts/bookingIcons';
import {
  isSavingsDeposit,
  StatementRowType,
  type StatementTransaction,
  statementType,
  transactionDetailsSubTitle,
} from '@/features/accounts/statement/statementRows';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ShareButton } from './ShareButton';
import { TransactionDetailsPane } from './TransactionDetailsPane';
import {
  getCardRows,
  getCashRows,
  getPaymentRows,
  isCardCash,
  isIncome,
  isReturned,
  isStoreCash,
} from './transactionRows';

interface Props {
  payment: StatementTransaction;
}

/** The name of the card with which a transaction was made. */
const useCardText = (beneficiaryName: string | null | undefined) => {
  // The card list comes from the store, and transactionDetailsSubTitle picks the text by the
  // beneficiary name, with a missing name passed as an empty string.
  const cards = useCardsSelector();
  const { t } = useTranslation();
  return transactionDetailsSubTitle(t, beneficiaryName ?? '', cards);
};

const NewPaymentButton = ({ payment }: Props) => {
  // The bill asks for its own currency, whatever the bank made of it that day.
  const order = { ...filterNullValues(payment), amount: payment.originalAmount ?? payment.amount };
  // Both hooks run on every render, because React needs the same hooks in the same order;
  // isForeignPayment then picks which opener the button gets.
  const { openForeignPayment } = useOpenForeignPayment(order);
  const { openNoneForeignPayment } = useOpenNonForeignPayment(order);
  const { t } = useTranslation();
  return (
    <PrimaryButton
      title={t('paymentConfirmForm.startNewPayment')}
      handleClick={isForeignPayment(payment) ? openForeignPayment : openNoneForeignPayment}
      automationId={AutomationIds.newPaymentBtn}
    />
  );
};

/**
 * Row types for which the payment pane offers no new payment, even when the other side's account
 * number is known.
 */
const notRepeatable: readonly StatementRowType[] = [
  StatementRowType.TransactionWithRuvo,
  StatementRowType.SavingsDeposit,
];

/**
 * Shows a transfer, an exchange or a savings deposit. The sign of the amount decides whether the
 * other side is labelled as debtor or receiver, and getPaymentRows supplies the rows below. The
 * new payment button needs an account number to pay to, a row type outside notRepeatable, and a
 * caller that hasn't disabled it.
 */
export const PaymentTransactionDetailsPane = ({
  payment,
  disableStartNewPayment = false,
}: Props & { disableStartNewPayment?: boolean }) => {
  const { customerName } = useProfileSelector();
  const { t } = useTranslation();
  const type = statementType(payment);
  const income = isIncome(payment);
  // For these rows the account number and the agent are passed on as empty strings, so the title
  // shows the name alone.
  const isOfTheBank = type === StatementRowType.TransactionWithRuvo;
  // Used twice: to tell whether there is another side at all, and to decide whether the payment
  // can be repeated.
  const accountNumber = payment.beneficiaryAccount?.accountNumber;
  // A currency exchange has none.
  const hasCounterparty = Boolean(payment.beneficiaryName || accountNumber);
  // The icon of the row type comes first, and the arrows stand in when there is neither a name nor
  // an account number. A donation overrides both with its own icon further down.
  const icon = getAvatarIcon(type) ?? (hasCounterparty ? undefined : ArrowRightLeftIcon);
  return (
    <TransactionDetailsPane
      label={hasCounterparty ? t(income ? 'paymentConfirmForm.debtor' : 'paymentConfirmForm.receiver') : ''}
      title={
        <Beneficiary
          beneficiary={(hasCounterparty ? payment.beneficiaryName : payment.description) ?? ''}
          beneficiaryAccount={(!isOfTheBank && accountNumber) || ''}
          beneficiaryAgent={(!isOfTheBank && payment.beneficiaryAgentName) || ''}
        />
      }
      name={payment.beneficiaryName}
      icon={isDonation(payment) ? HandHeartIcon : icon}
      isSavingsDeposit={isSavingsDeposit(payment)}
      amount={payment.amount}
      sign={income ? '+' : ''}
      isIncome={income}
      hasFailed={payment.returnTransaction === true}
      account={payment.remitterAccount}
      headerAction={<ShareButton payment={payment} />}
      rows={getPaymentRows(payment, customerName, t)}
    >
      {disableStartNewPayment || !accountNumber || notRepeatable.includes(type) ? null : (
        <NewPaymentButton payment={payment} />
      )}
    </TransactionDetailsPane>
  );
};

/**
 * Shows a purchase or another use of a card. The name of the card goes under the title, except for
 * charges, where the details stay empty.
 */
export const CardTransactionDetailsPane = ({ payment }: Props) => {
  const cardText = useCardText(payment.beneficiaryName);
  const { t } = useTranslation();
  const income = isIncome(payment);
  // A card payment is titled with the location of the terminal and other rows with the beneficiary
  // name. When the chosen field is null the title is empty; the other field is not tried.
  const place =
    statementType(payment) === StatementRowType.CardPayment
      ? payment.terminalLocation
      : payment.beneficiaryName;
  // Money that came back through a revocation or a return is still marked as income but gets no
  // plus sign: 10.00 with a returnReasonCode is shown without "+". An outgoing amount needs no
  // sign here, since its value carries the minus.
  return (
    <TransactionDetailsPane
      label={t('cardTransactionDetails.receiver')}
      title={place ?? ''}
      details={payment.contextCode === ContextCode.CHARGES ? [] : [cardText]}
      icon={getWalletIcon(payment)}
      amount={payment.amount}
      sign={income && !isReturned(payment) ? '+' : ''}
      isIncome={income}
      hasFailed={payment.returnTransaction === true}
      account={payment.remitterAccount}
      headerAction={<ShareButton payment={payment} />}
      rows={getCardRows(payment, t)}
    />
  );
};

/**
 * Picks the title of the cash pane by the first rule that fits: cash at a shop, then charges, then
 * a plain deposit or withdrawal. The result is spread into the pane's props, and a label is part
 * of it for charges alone.
 */
const useCashHeading = (payment: StatementTransaction) => {
  const { t } = useTranslation();
  // Tested before the context code, so cash at a shop keeps its shop title even if the bank marks
  // the row as charges. The sign of the amount tells a deposit from a withdrawal.
  if (isStoreCash(payment))
    return {
      title: t(
        isIncome(payment)
          ? 'cashTransactionDetails.storeDepositTitle'
          : 'cashTransactionDetails.storeWithdrawalTitle',
      ),
    };
  // The beneficiary name becomes the title here, which is why getCashRows leaves out its own row
  // for that name when the context is charges.
  if (payment.contextCode === ContextCode.CHARGES)
    return { label: t('cashTransactionDetails.beneficiary'), title: payment.beneficiaryName ?? '' };
  // Here the operation class decides, not the sign: whatever is not a cash deposit is titled as a
  // withdrawal.
  return {
    title: t(
      payment.operationClass === OperationClass.CashDepositingClassID
        ? 'cashTransactionDetails.depositTitle'
        : 'cashTransactionDetails.withdrawalTitle',
    ),
  };
};

/**
 * Combines the heading with the rows of getCashRows. The card is named for cash moved with a card,
 * at a shop or at a machine; cash at a branch has no card to name, so its details are empty.
 */
export const CashTransactionDetailsPane = ({ payment }: Props) => {
  const heading = useCashHeading(payment);
  const cardText = useCardText(payment.beneficiaryName);
  const { t } = useTranslation();
  const income = isIncome(payment);
  return (
    <TransactionDetailsPane
      {...heading}
      details={isStoreCash(payment) || isCardCash(payment) ? [cardText] : []}
      icon={getAvatarIcon(statementType(payment))}
      amount={payment.amount}
      sign={income ? '+' : ''}
      isIncome={income}
      hasFailed={payment.returnTransaction === true}
      account={payment.remitterAccount}
      headerAction={<ShareButton payment={payment} />}
      rows={getCashRows(payment, t)}
    />
  );
};
