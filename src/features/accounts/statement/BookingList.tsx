// The bookings of an account or a card, as a virtual list.
import type { ReactNode } from 'react';
import { paymentRowId } from '@/banking/payments/paymentRecords';
import { CardClass } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';
import { AccountStatementRow } from '@/features/accounts/AccountStatementRow';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Notification, NotificationType } from '@/ui/feedback/Notification';
import { RowList, type RowSection } from '@/ui/lists/RowList';
import { listSpace } from './StatementLoader';
import type { StatementRecord } from './statementRows';
import type { StatementSource } from './statementSource';

interface Props {
  /**
   * Drawn in the order given. Grouping, titles and notices are up to the caller.
   */
  sections: readonly RowSection<StatementRecord>[];
  source: StatementSource;
  card?: Card;
  footer?: ReactNode;
}

/** Whoever looks whether a payment was made must not take it for unpaid. */
export const MissingBookings = () => {
  const { t } = useTranslation();
  return <Notification type={NotificationType.ERROR} title={t('requestError.notAll')} />;
};

export const BookingList = ({ sections, source, card, footer }: Props) => {
  // Cards of this class differ in their rows: the description serves as the title, and the details
  // cannot be opened. Without a card this is false, so an account's rows have both the usual title
  // and their details.
  const isOv = card?.cardClass === CardClass.OV;
  // For any card, a row gets the number of the account behind it and offers no new payment. For an
  // account, `cardAccountNumber` stays undefined, which is how the row can tell the two apart.
  return (
    <RowList
      sections={sections}
      keyOf={paymentRowId}
      renderRow={(booking) => (
        <AccountStatementRow
          payment={booking}
          account={source}
          cardAccountNumber={card && source.accountNumber}
          disableStartNewPayment={Boolean(card)}
          disableDetailsView={isOv}
          useDescriptionAsLabel={isOv}
          isOv={isOv}
        />
      )}
      footer={footer}
      contentStyle={listSpace}
      titleAutomationId={AutomationIds.transactions.transactionsCell}
    />
  );
};
