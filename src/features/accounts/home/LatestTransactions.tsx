// The last bookings of the current account, on the home screen.

import ReceiptIcon from 'lucide/dist/esm/icons/receipt-text.mjs';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { paymentRowId } from '@/banking/payments/paymentRecords';
import { useCurrentAccountsSelector } from '@/core/store/selectors';
import { uniqueKeys } from '@/core/values';
import { AccountStatementRow } from '@/features/accounts/AccountStatementRow';
import { AnimatedAppearanceView } from '@/features/accounts/AnimatedAppearanceView';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { RowGuard } from '@/ui/lists/RowGuard';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import type { useLatestTransactions } from './useLatestTransactions';

interface Props {
  /**
   * The caller runs the query and passes in the whole result, since QueryView needs its state as
   * well as its data.
   */
  query: ReturnType<typeof useLatestTransactions>;
  /** Amounts are currently hidden. */
  temporaryBlurredBalance: boolean;
}

/**
 * Shared by the skeleton and the loaded list, so the heading and frame look the same before and
 * after loading.
 */
const Card = ({ children }: { children: ReactNode }) => {
  const { t } = useTranslation();
  return (
    <Paper style={styles.card}>
      <Text role="heading" variant="P16Bold" style={styles.title}>
        {t('latestTransactions.title')}
      </Text>
      {children}
    </Paper>
  );
};

/**
 * Built once for the module. The heading is still translated when Card renders, not when the
 * module loads.
 */
const skeleton = (
  <Card>
    <BulletListLoader />
    <BulletListLoader />
    <BulletListLoader />
  </Card>
);

/**
 * Leaves the states of the query to QueryView and only describes what to show while loading, when
 * empty and when there are transactions.
 */
export const LatestTransactions = ({ query, temporaryBlurredBalance }: Props) => {
  const account = useCurrentAccountsSelector();
  const { t } = useTranslation();

  // Keys are matched to rows by index, so they must come from the same list in the same order as
  // the rows below. Missing data gives an empty list.
  const keys = uniqueKeys((query.data ?? []).map(paymentRowId));

  // Without a current account nothing is drawn, not even the skeleton, because the rows need the
  // account.
  if (!account) return null;
  // The key joins number and currency, so switching from EUR to USD under one account number also
  // remounts the animated view instead of reusing it for other bookings.
  return (
    <QueryView
      query={query}
      skeleton={skeleton}
      empty={{ icon: ReceiptIcon, title: t('noActivity.noTransactions') }}
    >
      {(transactions) => (
        <Card>
          <AnimatedAppearanceView key={account.accountNumber + account.currency}>
            {transactions.map((payment, index) => (
              <RowGuard key={keys[index]}>
                <AccountStatementRow
                  payment={payment}
                  account={account}
                  temporaryBlurredBalance={temporaryBlurredBalance}
                  automationId={AutomationIds.transactions.lastTransactionsPayment}
                />
              </RowGuard>
            ))}
          </AnimatedAppearanceView>
        </Card>
      )}
    </QueryView>
  );
};

/**
 * Clipping keeps rows within the card's edges.
 */
const styles = StyleSheet.create({
  card: { padding: Sizing.spacer.base, overflow: 'hidden' },
  title: { marginBottom: Sizing.spacer.extraSmall },
});
