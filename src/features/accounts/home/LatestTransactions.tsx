// The last bookings of the current account, on the home screen.
import ReceiptTextIcon from 'lucide-react-native/icons/receipt-text';
import { StyleSheet } from 'react-native';
import { paymentRowId } from '@/banking/payments/paymentRecords';
import { useCurrentAccountsSelector } from '@/core/store/selectors';
import { AccountStatementRow } from '@/features/accounts/AccountStatementRow';
import { AnimatedAppearanceView } from '@/features/accounts/AnimatedAppearanceView';
import { useTranslation } from '@/i18n/useTranslation';
import { useNetworkState } from '@/platform/network';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import type { useLatestTransactions } from './useLatestTransactions';

type Props = ReturnType<typeof useLatestTransactions> & {
  /** The user keeps the amounts hidden for now. */
  temporaryBlurredBalance: boolean;
};

export const LatestTransactions = ({
  transactions,
  loading,
  error,
  refetch,
  temporaryBlurredBalance,
}: Props) => {
  const account = useCurrentAccountsSelector();
  const isOffline = useNetworkState().isConnected === false;
  const { t } = useTranslation();

  if (!transactions && (error || (loading && isOffline))) return <LoadingFailed onRetry={refetch} />;
  if (!account || (!loading && !transactions?.length))
    return (
      <NoDataBlock icon={<Icon icon={ReceiptTextIcon} size={32} />} title={t('noActivity.noTransactions')} />
    );
  return (
    <Paper style={styles.card}>
      <Text role="heading" variant="P18Bold" style={styles.title}>
        {t('latestTransactions.title')}
      </Text>
      {transactions ? (
        <AnimatedAppearanceView key={account.accountNumber + account.currency}>
          {transactions.map((payment) => (
            <AccountStatementRow
              key={paymentRowId(payment)}
              payment={payment}
              account={account}
              temporaryBlurredBalance={temporaryBlurredBalance}
              automationId={AutomationIds.transactions.lastTransactionsPayment}
            />
          ))}
        </AnimatedAppearanceView>
      ) : (
        <>
          <BulletListLoader />
          <BulletListLoader />
          <BulletListLoader />
        </>
      )}
    </Paper>
  );
};

const styles = StyleSheet.create({
  card: { padding: Sizing.spacer.base, overflow: 'hidden' },
  title: { marginBottom: Sizing.spacer.extraSmall },
});
