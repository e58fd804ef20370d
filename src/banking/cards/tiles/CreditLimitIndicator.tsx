// The ring of used against total credit, of a credit or a loyalty card.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { LimitIndicator } from '@/banking/limits/LimitIndicator';
import { formatDecimal } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { CreditCard, Orvandi } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { CurvedText } from '@/ui/shapes/CurvedText';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { TileLock } from './CardButton';
import { creditUsageOf } from './creditUsage';

interface Props {
  card: CreditCard | Orvandi;
  size: number;
  lineWidth: number;
  /** The form for a tile, without the curved texts. */
  smallSize?: boolean;
  ovMonthlyLimit?: string | number;
  tintColor?: string;
  style?: StyleProp<ViewStyle>;
}

export const CreditLimitIndicator = ({ card, ovMonthlyLimit, style, ...ring }: Props) => {
  const { t } = useTranslation();
  const { total, available, used, percentage } = creditUsageOf(card, ovMonthlyLimit);
  const currency = card.contractLimits.monthlyLimit?.currency ?? systemCurrency;

  return (
    <View style={[styles.center, style]}>
      <LimitIndicator
        {...ring}
        usedPercentage={percentage}
        upperCenterText={t('creditLimitIndicator.available')}
        centerAmount={{ value: available }}
        bottomText={ring.smallSize ? systemCurrency : undefined}
      />
      {ring.smallSize ? null : (
        <View style={[styles.center, styles.overlay]}>
          <CurvedText
            topText={t('creditLimitIndicator.totalCredit', { amount: formatDecimal(total), currency })}
            bottomText={t('creditLimitIndicator.usedCredit', { amount: formatDecimal(used), currency })}
            radius={ring.size / 2 - ring.lineWidth - Sizing.spacer.small}
          />
        </View>
      )}
    </View>
  );
};

interface ButtonProps extends Pick<Props, 'card' | 'ovMonthlyLimit'> {
  /** Rendered above the ring. */
  label?: string;
  onPress: () => void;
  disabled?: boolean;
}

/** The ring as a tile. In a `TileRow` it is as tall as two wide tiles. */
export const CreditStatusButton = ({ label, onPress, disabled = false, ...credit }: ButtonProps) => {
  const { backgroundWhiteDefault, backgroundInteractiveBlue } = useTheme().colorThemeTokens;
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      testID="card-credit-btn"
      style={({ pressed }) => [
        styles.center,
        styles.tile,
        { backgroundColor: backgroundWhiteDefault },
        (pressed || disabled) && styles.dimmed,
      ]}
    >
      {label ? (
        <Text variant="L13Bold" style={styles.label}>
          {label}
        </Text>
      ) : null}
      <CreditLimitIndicator
        {...credit}
        smallSize
        size={120}
        lineWidth={9}
        tintColor={backgroundInteractiveBlue}
      />
      {disabled ? <TileLock /> : null}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  overlay: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  tile: { flex: 1, paddingVertical: Sizing.spacer.small, borderRadius: Sizing.borderRadius.base },
  label: { marginBottom: Sizing.spacer.macro },
  dimmed: { opacity: 0.5 },
});
