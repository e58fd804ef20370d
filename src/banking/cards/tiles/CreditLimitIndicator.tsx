// The ring of used against total credit, of a credit or a loyalty card.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LimitIndicator } from '@/banking/limits/LimitIndicator';
import { formatDecimal } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { CreditCard, Orvandi } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { CurvedText } from '@/ui/shapes/CurvedText';
import { Sizing } from '@/ui/theme/sizing';
import { creditUsageOf } from './creditUsage';

interface Props {
  card: CreditCard | Orvandi;
  size: number;
  lineWidth: number;
  /**
   * Counts only for a card that isn't of the CREDIT class. Undefined, an empty string or the
   * number 0 makes `creditUsageOf` take the card's own contract limit instead.
   */
  ovMonthlyLimit?: string | number;
  tintColor?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * `ring` gathers size, lineWidth and tintColor for the indicator. Size and width also set the
 * radius of the curved texts, so that they run inside the line: 200 and 10 give 90, less the small
 * spacer.
 */
export const CreditLimitIndicator = ({ card, ovMonthlyLimit, style, ...ring }: Props) => {
  const { t } = useTranslation();
  const { total, available, used, percentage } = creditUsageOf(card, ovMonthlyLimit);
  // Labels both curved texts, and is needed even for a card whose contract has no monthly limit.
  const currency = card.contractLimits.monthlyLimit?.currency ?? systemCurrency;

  // An unknown `used` is an empty string, which leaves the bottom text out, while a used credit of
  // '0' is still written.
  return (
    <View style={[styles.center, style]}>
      <LimitIndicator
        {...ring}
        usedPercentage={percentage}
        upperCenterText={t('creditLimitIndicator.available')}
        centerAmount={{ value: available }}
      />
      <View style={[styles.center, styles.overlay]}>
        <CurvedText
          topText={t('creditLimitIndicator.totalCredit', { amount: formatDecimal(total), currency })}
          bottomText={used && t('creditLimitIndicator.usedCredit', { amount: formatDecimal(used), currency })}
          radius={ring.size / 2 - ring.lineWidth - Sizing.spacer.small}
        />
      </View>
    </View>
  );
};

/**
 * The overlay covers the whole ring, so it must let touches through to what lies below.
 */
const styles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
