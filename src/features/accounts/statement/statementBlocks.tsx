// The rows of a statement as blocks of a long list. Together they look like one card.
import { StyleSheet } from 'react-native';
import { paymentRowId } from '@/banking/payments/paymentRecords';
import { CardClass } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';
import { AccountStatementRow } from '@/features/accounts/AccountStatementRow';
import type { Block } from '@/ui/lists/LongList';
import { Sizing } from '@/ui/theme/sizing';
import type { ColorTokens } from '@/ui/theme/theme';
import type { StatementRecord } from './statementRows';
import type { StatementSource } from './statementSource';

/**
 * The list is told this height for each row.
 */
const ROW_HEIGHT = 64;

interface Options {
  source: StatementSource;
  /** Of a card's statement. */
  card?: Card;
  colorThemeTokens: ColorTokens;
}

/**
 * Turns bookings into blocks in the same order. For a card's statement, the rows get the account
 * number behind the card, and no new payment can be started from them.
 */
export const toBlocks = (
  bookings: readonly StatementRecord[],
  { source, card, colorThemeTokens }: Options,
): Block[] => {
  // False without a card. For this class of card, the rows open no details and use the description
  // as their label.
  const isOv = card?.cardClass === CardClass.OV;
  // Built once and shared by the rows, since only the corners and the outer padding differ between
  // them.
  const surface = [styles.surface, { backgroundColor: colorThemeTokens.backgroundWhiteDefault }];
  // The first row rounds the top and the last one the bottom. With one booking, index 0 is also
  // `last`, so that row gets both. For an empty list `last` is -1, but no row is made.
  const last = bookings.length - 1;
  return bookings.map((booking, index) => ({
    key: paymentRowId(booking),
    height: ROW_HEIGHT,
    style: [surface, index === 0 && styles.top, index === last && styles.bottom],
    content: (
      <AccountStatementRow
        payment={booking}
        account={source}
        cardAccountNumber={card && source.accountNumber}
        disableStartNewPayment={Boolean(card)}
        disableDetailsView={isOv}
        useDescriptionAsLabel={isOv}
        isOv={isOv}
      />
    ),
  }));
};

const styles = StyleSheet.create({
  surface: { paddingHorizontal: Sizing.spacer.base },
  top: {
    paddingTop: Sizing.spacer.small,
    borderTopLeftRadius: Sizing.borderRadius.base,
    borderTopRightRadius: Sizing.borderRadius.base,
  },
  bottom: {
    paddingBottom: Sizing.spacer.small,
    borderBottomLeftRadius: Sizing.borderRadius.base,
    borderBottomRightRadius: Sizing.borderRadius.base,
  },
});
