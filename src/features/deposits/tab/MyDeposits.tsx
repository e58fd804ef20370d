// All deposits of the profile, and their total.

import { StyleSheet, View } from 'react-native';
import type { DepositList, DepositOpeningOption } from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { formatMoney } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { usePermissionsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { AddButton } from '@/ui/buttons/AddButton';
import { Paper } from '@/ui/layout/Paper';
import { RowGuard } from '@/ui/lists/RowGuard';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { DepositRow, getRowTexts } from './DepositRow';
import { fitsInColumns } from './rowColumns';
import { useAddDeposit } from './useDepositsPressed';

interface Props {
  /**
   * The total is taken as it comes with the list, not added up from the rows below.
   */
  list: DepositList;
  /** The bank couldn't read all of it. */
  isPartial?: boolean;
  /**
   * These matter only to the add button: useAddDeposit looks at them on a press to decide whether
   * to ask for a kind.
   */
  options: DepositOpeningOption[];
}

/**
 * Rows and total are shown to whoever gets here. Only the add button depends on rights, and it
 * needs both of them: to change deposits and to view accounts.
 */
export const MyDeposits = ({ list, isPartial, options }: Props) => {
  const canChange = useCanChangeDeposits();
  const { canViewAccounts } = usePermissionsSelector();
  const addDeposit = useAddDeposit(options);
  // One style serves the rows and the total. As each of them draws its own upper edge, the first
  // line parts the header from the list, and an empty list still has a line above its total.
  const divider = { borderTopWidth: 1, borderTopColor: useTheme().colorThemeTokens.borderChamp400 };
  const { t } = useTranslation();
  // All rows are measured before the first is drawn, and they share one answer, so the list never
  // mixes two layouts. The texts come from getRowTexts with the same isPartial that each
  // DepositRow receives. An empty list counts as fitting, which changes nothing, as there are no
  // rows to lay out.
  const hasColumns = fitsInColumns(list.deposits.map((deposit) => getRowTexts(deposit, t, isPartial)));

  return (
    <Paper style={styles.card}>
      <View style={styles.header}>
        <Text role="heading" aria-level={2} variant="P16Bold">
          {t('deposits.allDeposits')}
        </Text>
        {canChange && canViewAccounts ? (
          <AddButton title={t('deposits.addNew')} onPress={addDeposit} />
        ) : null}
      </View>
      {list.deposits.map((deposit) => (
        <View key={deposit.depositId} style={divider}>
          <RowGuard>
            <DepositRow deposit={deposit} isPartial={isPartial} hasColumns={hasColumns} />
          </RowGuard>
        </View>
      ))}
      <View style={[styles.total, divider]}>
        <Text variant="P12" tone="secondary">
          {t('deposits.totalDeposits')}
        </Text>
        <Text variant="P20Bold">{formatMoney({ value: list.total, currency: systemCurrency })}</Text>
      </View>
    </Paper>
  );
};

/**
 * The header may wrap when title and button don't fit side by side, and its least height holds
 * when the button is absent.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: Sizing.spacer.base },
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 56,
  },
  total: { alignItems: 'flex-end', paddingVertical: Sizing.spacer.medium },
});
