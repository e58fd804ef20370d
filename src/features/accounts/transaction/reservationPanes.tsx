// The details of a reservation: an amount that is held but not booked yet.
import HandHeartIcon from 'lucide/dist/esm/icons/hand-heart.mjs';
import LandmarkIcon from 'lucide/dist/esm/icons/landmark.mjs';
import { formatDate } from '@/core/dates';
import { useCardsSelector } from '@/core/store/selectors';
import { getWalletIcon, isDonation } from '@/features/accounts/bookingIcons';
import { transactionDetailsSubTitle } from '@/features/accounts/statement/statementRows';
import { useTranslation } from '@/i18n/useTranslation';
import { TransactionDetailsPane } from './TransactionDetailsPane';
import { formatMoment } from './transactionRows';

/** The statement row, plus the few details that the bank adds. */
export type Reservation = {
  /**
   * May be empty, if neither the row nor the bank gave an amount, and may begin with a minus.
   * toAmount turns "-12.50" into "12.50", and the panes add the sign themselves, so it never shows
   * twice.
   */
  amount: string;
  currency: string;
  accountNumber: string;
  valueDate: string;
  beneficiaryName: string;
  beneficiaryAccountNumber: string;
  description: string;
  terminalLocation: string;
  /**
   * This and the next two come from the bank's record and not from the row, so they are missing
   * while it loads or when it can't be reached.
   */
  originalTime?: string | null;
  walletIndicator?: string | null;
  intRefKind?: number | null;
};

interface Props {
  transaction: Reservation;
}

/** Always outgoing, whether or not the bank sends a minus sign. */
const toAmount = ({ amount, currency }: Reservation) => ({ value: amount.replace('-', ''), currency });

/**
 * The place of the purchase is the title, and the beneficiary's name goes into the smaller line,
 * worked out with the customer's cards. Where a booked payment would have the date it was taken
 * from the card, the row says "reserved", as there is no such date yet.
 */
export const ReservedCardTransactionDetailsPane = ({ transaction }: Props) => {
  const cards = useCardsSelector();
  const { t } = useTranslation();
  const { terminalLocation, beneficiaryName, originalTime, valueDate, description } = transaction;
  return (
    <TransactionDetailsPane
      label={t('cardTransactionDetails.receiver')}
      title={terminalLocation}
      details={[transactionDetailsSubTitle(t, beneficiaryName, cards)]}
      icon={getWalletIcon(transaction)}
      amount={toAmount(transaction)}
      sign="-"
      account={transaction}
      rows={[
        { label: t('cardTransactionDetails.paymentDate'), value: formatMoment(originalTime, valueDate) },
        {
          label: t('cardTransactionDetails.takenFromCardDate'),
          value: t('cardTransactionDetails.reserved'),
        },
        { label: t('cardTransactionDetails.description'), value: description },
      ]}
    />
  );
};

/**
 * Unlike a card reservation, this one passes on the beneficiary's name, so the bubble can show
 * initials when there is no icon.
 */
export const ReservedPaymentTransactionDetailsPane = ({ transaction }: Props) => {
  const { t } = useTranslation();
  const { beneficiaryName, beneficiaryAccountNumber, valueDate, description } = transaction;

  // A donation is tested first and keeps its heart whoever receives it. The bank itself is
  // recognised by its exact name; any other spelling gets initials.
  const getIcon = () => {
    if (isDonation(transaction)) return HandHeartIcon;
    return beneficiaryName === 'Ruvo Pank' ? LandmarkIcon : undefined;
  };

  // The transaction serves as the account too: it carries the accountNumber and currency from
  // which the pane makes the label.
  return (
    <TransactionDetailsPane
      label={t('cardTransactionDetails.receiver')}
      title={beneficiaryName}
      details={[beneficiaryAccountNumber]}
      name={beneficiaryName}
      icon={getIcon()}
      amount={toAmount(transaction)}
      sign="-"
      account={transaction}
      rows={[
        { label: t('statementView.reserved'), value: formatDate(valueDate) },
        {
          label: t('paymentConfirmForm.description'),
          value: description,
        },
      ]}
    />
  );
};
