// A statement month by month, the newest first, with the way to earlier ones at its end.
import ReceiptTextIcon from 'lucide-react-native/icons/receipt-text';
import { StyleSheet } from 'react-native';
import { apiDateFormat, formatDateCloseRangeNamely, type StatementPeriod } from '@/core/dates';
import type { Card } from '@/core/store/cardRecords';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { useNetworkState } from '@/platform/network';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';
import { Icon } from '@/ui/icons/Icon';
import { type Block, LongList } from '@/ui/lists/LongList';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { AccountStatementFooter } from './AccountStatementFooter';
import { listSpace, StatementLoader } from './StatementLoader';
import { toBlocks } from './statementBlocks';
import type { StatementRecord } from './statementRows';
import type { StatementSource } from './statementSource';
import type { useStatementMonths } from './useStatementMonths';

const TITLE_HEIGHT = 44;
const NOTICE_HEIGHT = 140;

const MonthTitle = ({ startDate }: { startDate: string }) => {
  const { backgroundChampDefault } = useTheme().colorThemeTokens;
  return (
    <Text
      role="heading"
      aria-level={2}
      variant="P16Bold"
      style={[styles.title, { backgroundColor: backgroundChampDefault }]}
      {...testID(AutomationIds.transactions.transactionsCell)}
    >
      {formatDateCloseRangeNamely(startDate, 'MMMM YYYY', apiDateFormat, true)}
    </Text>
  );
};

const EmptyMonth = () => {
  const { t } = useTranslation();
  return (
    <NoDataBlock icon={<Icon icon={ReceiptTextIcon} size={32} />} title={t('main.noTransactionsTitle')} />
  );
};

type Props = ReturnType<typeof useStatementMonths> & { source: StatementSource; card?: Card };

export const MonthList = ({
  months,
  loading,
  hasFailed,
  hasEarlier,
  showEarlier,
  retry,
  source,
  card,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  const isOffline = useNetworkState().isConnected === false;
  const isUnreachable = hasFailed || (loading && isOffline);

  const getNotice = ({ data, isLoaded }: StatementPeriod<StatementRecord>) => {
    if (!isLoaded && isUnreachable) return <LoadingFailed onRetry={retry} />;
    if (data.length > 0) return null;
    return isLoaded ? <EmptyMonth /> : <StatementLoader />;
  };

  const toMonthBlocks = (month: StatementPeriod<StatementRecord>): Block[] => {
    const { startDate, data } = month;
    const title = <MonthTitle startDate={startDate} />;
    const notice = getNotice(month);
    return [
      { key: startDate, height: TITLE_HEIGHT, content: title, isSticky: true },
      ...(notice ? [{ key: `${startDate}-notice`, height: NOTICE_HEIGHT, content: notice }] : []),
      ...toBlocks(data, { source, card, colorThemeTokens }),
      { key: `${startDate}-end`, height: Sizing.spacer.base, content: null, style: styles.end },
    ];
  };

  return (
    <LongList blocks={months.flatMap(toMonthBlocks)} contentContainerStyle={listSpace}>
      <AccountStatementFooter
        showMoreButtonVisible={hasEarlier && !isUnreachable && (months.length > 1 || !loading)}
        handleClick={showEarlier}
      />
    </LongList>
  );
};

const styles = StyleSheet.create({
  title: { paddingVertical: 10, paddingHorizontal: Sizing.spacer.small, textTransform: 'capitalize' },
  end: { height: Sizing.spacer.base },
});
