// One page of the statistics: the chart, and the page's statement month by month.
import ReceiptTextIcon from 'lucide/dist/esm/icons/receipt-text.mjs';
import { StyleSheet, View } from 'react-native';
import { StatementRow } from '@/banking/deposits/StatementRow';
import { formatMonth } from '@/core/dates';
import { formatDecimal } from '@/core/money/amount';
import { formatInitials } from '@/core/names';
import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';
import { QueryView } from '@/ui/feedback/QueryView';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { RowList } from '@/ui/lists/RowList';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { fw, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Doughnut } from './Doughnut';
import type { StatementRanges, Transaction } from './statisticsQueries';
import { getRows, getSlices, hasInitials, isIncome, type StatisticsTab, sourceOf } from './statisticsRules';

/**
 * The contextCode alone decides what the bubble holds; the icon and the initials are tested
 * separately. The initials are hidden from screen readers because the row is given the full name
 * as well.
 */
const StatementIcon = ({ contextCode, beneficiaryName }: Transaction) => {
  const { color, icon } = sourceOf(contextCode);
  return (
    <SmallBubble diameter={38} color={color}>
      {icon ? <Icon icon={icon} size={18} tone="black" /> : null}
      {hasInitials(contextCode) ? (
        <Text aria-hidden variant="L14ExtraBold" tone="black">
          {formatInitials(beneficiaryName)}
        </Text>
      ) : null}
    </SmallBubble>
  );
};

/**
 * Needs nothing from the component, so it stands outside and stays the same function between
 * renders.
 */
const renderRow = (row: Transaction) => (
  <StatementRow
    id={row.id}
    icon={<StatementIcon {...row} />}
    beneficiary={row.beneficiaryName}
    amount={row.amount}
    date={row.valueDate}
    remitterAccount={row.remitterAccount}
    income={isIncome(row)}
  />
);

/**
 * The page's own tab comes with the full list, because its chart also draws the sectors of the
 * other sources.
 */
type Page = { tabs: StatisticsTab[]; tab: StatisticsTab };

/**
 * The theme's background colour fills the sectors that do not belong to this tab. A source's page
 * therefore highlights one sector, the balance page colours the known sources, and the page of
 * what was paid out highlights none. The middle shows the tab's own total.
 */
const StatementDoughnutContainer = ({ tabs, tab }: Page) => {
  const { backgroundChampDefault } = useTheme().colorThemeTokens;
  const { t } = useTranslation();
  return (
    <Paper borderRadius={Sizing.borderRadius.largeBase} style={styles.chart}>
      <Doughnut size={fw(240)} slices={getSlices(tabs, tab, backgroundChampDefault)}>
        <Text variant="L13" tone="secondary" align="center">
          {t(tab.title)}
        </Text>
        <Text variant="P26Bold" align="center">
          {formatDecimal(tab.amount.value)}
        </Text>
        <Text variant="L13" tone="secondary">
          {tab.amount.currency}
        </Text>
      </Doughnut>
    </Paper>
  );
};

const RowSkeleton = () => (
  <Paper style={styles.skeleton}>
    <BulletListLoader />
  </Paper>
);

/** Only the selected page renders its statement. */
export const StatementPane = ({
  isSelected,
  statement,
  ...page
}: Page & { isSelected: boolean; statement: StatementRanges }) => {
  const { t } = useTranslation();
  // The same statement is handed to each page; what differs is only the filter applied to its rows
  // below.
  const { months, query, canHaveMoreMonths, showEarlier } = statement;

  // A page beside the selected one shows its real chart over a placeholder, so a swipe reveals
  // something fitting without filtering and rendering rows for every page. It is hidden from
  // screen readers, which would otherwise read several pages at once.
  if (!isSelected)
    return (
      <View aria-hidden style={styles.beside}>
        <StatementDoughnutContainer {...page} />
        <RowSkeleton />
      </View>
    );

  const noRows = <NoDataBlock icon={ReceiptTextIcon} title={t('main.noTransactionsTitle')} />;
  // Months stay in the list even when the tab has no rows in them, so the customer sees that the
  // month was loaded and was empty. The notice is then the block above and otherwise false, which
  // renders nothing. The start date serves as the key and must therefore differ between months.
  const sections = months.map((month) => {
    const rows = getRows(page.tab, month.rows);
    return {
      key: month.startDate,
      title: formatMonth(month.startDate),
      rows,
      notice: rows.length === 0 && noRows,
    };
  });

  // The chart is the list's header and the query's state is its footer, so months already loaded
  // stay visible above while the query shows its skeleton. The button for earlier months appears
  // only while canHaveMoreMonths holds.
  return (
    <RowList
      header={<StatementDoughnutContainer {...page} />}
      sections={sections}
      keyOf={({ id }) => id}
      renderRow={renderRow}
      footer={
        <QueryView query={query} skeleton={<RowSkeleton />}>
          {() =>
            canHaveMoreMonths ? (
              <TransparentButton
                brandedButton
                title={t('statementView.showEarlier')}
                leadsOn
                handleClick={showEarlier}
                automationId="show-btn"
              />
            ) : null
          }
        </QueryView>
      }
    />
  );
};

const styles = StyleSheet.create({
  chart: { alignItems: 'center', marginBottom: Sizing.spacer.small, padding: Sizing.spacer.largeBase },
  skeleton: { paddingHorizontal: Sizing.spacer.base },
  beside: { paddingHorizontal: Sizing.spacer.base },
});
