// The claims against the customer's accounts, oldest first: the bank's own or third parties'.

import { StyleSheet, View } from 'react-native';
import { useReservations } from '@/banking/accounts/useReservations';
import { PayeeAvatar } from '@/banking/payments/PayeeAvatar';
import { formatDate } from '@/core/dates';
import { type Amount, formatDecimal, formatMoney } from '@/core/money/amount';
import type { Reservation } from '@/core/store/reservations';
import { uniqueKeys } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { Screen } from '@/ui/layout/Screen';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { ClaimsType, getDebts, getTotals } from './claims';

interface RowProps {
  beneficiary: string;
  description: string;
  amount: Amount;
  date: string;
}

/**
 * Draws one claim: the avatar and texts on the left, the amount with its currency on the right.
 * The texts take the free width, which pushes the amount to the edge.
 */
const DebtRow = ({ beneficiary, description, amount, date }: RowProps) => {
  return (
    <View style={styles.row}>
      <PayeeAvatar name={beneficiary} />
      <View style={styles.texts}>
        <Text variant="P14">{beneficiary}</Text>
        <Text variant="L12Tight" tone="secondary">
          {description}
        </Text>
        <Text variant="L12Tight" tone="secondary">
          {date}
        </Text>
      </View>
      <View style={styles.amount}>
        <Text variant="P16Bold">{formatDecimal(amount.value)}</Text>
        <Text variant="L12Tight" tone="secondary">
          {amount.currency}
        </Text>
      </View>
    </View>
  );
};

/**
 * Draws the claims in the order given, with their totals below. Both come from the same list, so
 * the totals cover just the rows shown; several currencies give several lines, such as 48,00 EUR
 * above 5,00 USD. An empty list still shows its title and a zero total.
 */
const Debts = ({ title, debts }: { title: string; debts: Reservation[] }) => {
  const { t } = useTranslation();
  // Two claims can agree in every field and then give the same JSON text. uniqueKeys takes the
  // whole list for that reason, and the keys are matched to the rows by index.
  const keys = uniqueKeys(debts.map((debt) => JSON.stringify(debt)));
  return (
    <>
      <Paper style={styles.card}>
        <Text role="heading" aria-level={2} variant="P16Bold">
          {title}
        </Text>
        {debts.map(({ subject, description, reservedAmount, reservationTime }, index) => (
          <DebtRow
            key={keys[index]}
            beneficiary={subject}
            description={description}
            amount={reservedAmount}
            date={formatDate(reservationTime)}
          />
        ))}
      </Paper>
      <View style={styles.total}>
        <Text variant="P16Bold">{t('claims.total')}</Text>
        <View style={styles.amount}>
          {getTotals(debts.map(({ reservedAmount }) => reservedAmount)).map((total) => (
            <Text key={total.currency} variant="P16Bold" tone="error">
              {formatMoney(total)}
            </Text>
          ))}
        </View>
      </View>
    </>
  );
};

/**
 * The route may come without params, or with params that name no type.
 */
interface Props {
  route: { params?: { type?: ClaimsType } };
}

export const DebtsView = ({ route }: Props) => {
  const reservations = useReservations();
  const { t } = useTranslation();
  // Only an explicit RUVO selects the bank's own claims; a missing type shows those of third
  // parties. RUVO is 0, so a truthiness test would confuse it with a missing type, while === keeps
  // them apart.
  const isOwn = route.params?.type === ClaimsType.RUVO;
  const title = t(isOwn ? 'claims.title.ruvo' : 'claims.title.thirdParty');

  // The claims are filtered and added up inside the child function, from the list that QueryView
  // hands over. Totalling an empty list in place of one not yet loaded would give 0, and the
  // customer would read that as owing nothing. The screen's title is the same for both kinds; the
  // heading on the card tells them apart.
  return (
    <Screen title={t('needsAttention.title')} contentStyle={styles.page}>
      <QueryView query={reservations}>
        {(all) => <Debts title={title} debts={getDebts(all, !isOwn)} />}
      </QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  page: { gap: Sizing.spacer.base },
  card: { padding: Sizing.spacer.base },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    marginTop: Sizing.spacer.base,
  },
  texts: { flex: 1 },
  amount: { alignItems: 'flex-end' },
  total: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: Sizing.spacer.base,
  },
});
