/*
 * Lists a payment card's daily and monthly cash deposit limits, each with the amount still
 * available. The card is only read, and the permission decides whether anything is rendered.
 */
import { StyleSheet, View } from 'react-native';
import { formatMoney, moneyValues } from '@/core/money/amount';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { Facts } from '@/ui/lists/Facts';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

/** The limits of cash deposits at the group's shops; nothing for a card that may not see them. */
export const RuvoCashLimits = ({
  card: { contractLimits, usageLimits, permissions },
}: {
  card: PaymentCard;
}) => {
  const { t } = useTranslation();
  // A permission that is absent hides the limits just like `false`. The hook stays above this
  // return, so that it runs on each render.
  if (!permissions.canViewRuvoLimits) return null;

  // The period is also part of the translation keys, so `as const` must keep it literal. A row
  // without an available amount has no detail line.
  const rows = [
    ['daily', contractLimits.dailyCashInLimit, usageLimits.availableDailyCashInLimit],
    ['monthly', contractLimits.monthlyCashInLimit, usageLimits.availableMonthlyCashInLimit],
  ] as const;

  return (
    <View>
      <Text role="heading" variant="P16Bold" style={styles.title}>
        {t('cardsView.settings.ruvoCashLimits.title')}
      </Text>
      <Facts
        rows={rows.map(([period, limit, available]) => [
          t(`cardsView.settings.ruvoCashLimits.${period}`),
          formatMoney(limit),
          {
            valueDetail:
              available && t(`cardsView.settings.ruvoCashLimits.${period}Available`, moneyValues(available)),
          },
        ])}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  title: {
    marginTop: Sizing.spacer.base,
    marginBottom: Sizing.spacer.small,
    paddingHorizontal: Sizing.spacer.small,
  },
});
