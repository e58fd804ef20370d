// The ring of used against total credit, of a credit or a loyalty card.
import { StyleSheet, View } from 'react-native';
import { creditUsageOf } from '@/banking/cards/tiles/creditUsage';
import { LimitIndicator } from '@/banking/limits/LimitIndicator';
import { formatDecimal } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { CreditCard, Orvandi } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { CurvedText } from '@/ui/shapes/CurvedText';
import { fw, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * Sizes go through fw, and the radius of the curved text is derived from them, so the ring and its
 * labels have to be changed together.
 */
const SIZE = fw(300);
const LINE_WIDTH = fw(24);

interface Props {
  card: CreditCard | Orvandi;
  ovMonthlyLimit?: string;
}

export const CreditRing = ({ card, ovMonthlyLimit }: Props) => {
  const { t } = useTranslation();
  const { backgroundInteractiveBlue } = useTheme().colorThemeTokens;
  // The ring, the amount in its centre and both curved texts come from this one calculation, so
  // they agree with each other.
  const { total, available, used, percentage } = creditUsageOf(card, ovMonthlyLimit);
  const currency = card.contractLimits.monthlyLimit?.currency ?? systemCurrency;

  // The curved texts lie in an overlay that lets touches through to the ring. Their radius is half
  // the size less the line and a small gap, which keeps them inside the stroke: before scaling,
  // 150 - 24 = 126 less the gap. An empty total or used amount leaves its text out.
  return (
    <View style={[styles.center, styles.ring]}>
      <LimitIndicator
        size={SIZE}
        lineWidth={LINE_WIDTH}
        tintColor={backgroundInteractiveBlue}
        usedPercentage={percentage}
        upperCenterText={t('creditLimitIndicator.available')}
        centerAmount={{ value: available }}
      />
      <View style={[styles.center, styles.overlay]}>
        <CurvedText
          topText={total && t('creditLimitIndicator.totalCredit', { amount: formatDecimal(total), currency })}
          bottomText={used && t('creditLimitIndicator.usedCredit', { amount: formatDecimal(used), currency })}
          radius={SIZE / 2 - LINE_WIDTH - Sizing.spacer.small}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  ring: { marginBottom: Sizing.spacer.base },
  center: { alignItems: 'center', justifyContent: 'center' },
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
