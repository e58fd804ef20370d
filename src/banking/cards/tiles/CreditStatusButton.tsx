// The small ring of available credit, as a tile. In a `TileRow` it is as tall as two wide tiles.
import { StyleSheet, View } from 'react-native';
import { infoModalOption } from '@/banking/cards/cardTexts';
import { type Amount, formatDecimal, isPositive } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { CreditCard, Orvandi } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { ErrorBadge } from '@/ui/icons/badges';
import { ProgressRing } from '@/ui/shapes/ProgressRing';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { TileLock } from './CardButton';
import { creditUsageOf } from './creditUsage';

interface Props {
  card: CreditCard | Orvandi;
  /**
   * The contract limit of a loyalty card, handed on to `creditUsageOf`. A card of the CREDIT class
   * ignores it.
   */
  ovMonthlyLimit?: string | number;
  /** What is overdue. */
  debt: Amount | undefined;
  /** Rendered above the ring. */
  label?: string;
  /**
   * Required even for a disabled tile, which keeps the handler but doesn't call it.
   */
  onPress: () => void;
  disabled?: boolean;
}

/**
 * The whole tile is one button around the ring. `disabled` does three things at once: it stops
 * presses, dims the tile as a press does, and adds the lock in the corner.
 */
export const CreditStatusButton = ({
  card,
  ovMonthlyLimit,
  debt,
  label,
  onPress,
  disabled = false,
}: Props) => {
  const { backgroundWhiteDefault, backgroundChampDefault, backgroundInteractiveBlue } =
    useTheme().colorThemeTokens;
  const { t } = useTranslation();
  // The ring fills with the used share, while its centre names what is left: with 200.00 available
  // of 800.00, it is filled to 75 per cent around 200.00. Where the bank leaves the available
  // amount out, the share is 0, so the credit doesn't look used up.
  const { available, percentage } = creditUsageOf(card, ovMonthlyLimit);
  // The badge needs a debt above zero, so a debt of 0 shows none. It has no text of its own, and
  // therefore takes the title of the matching info dialog as its accessible name.
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      testID="card-credit-btn"
      style={({ pressed }) => [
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
      <ProgressRing
        size={120}
        lineWidth={9}
        percentage={percentage}
        color={backgroundInteractiveBlue}
        trackColor={backgroundChampDefault}
      >
        <Text variant="L13" tone="secondary">
          {t('creditLimitIndicator.available')}
        </Text>
        <Text variant="P16">{formatDecimal(available)}</Text>
        <Text variant="L13" tone="secondary">
          {systemCurrency}
        </Text>
        {debt && isPositive(debt) ? (
          <View role="img" aria-label={infoModalOption({ loanDebt: debt }, t).title} style={styles.badge}>
            <ErrorBadge />
          </View>
        ) : null}
      </ProgressRing>
      {disabled ? <TileLock /> : null}
    </Pressable>
  );
};

/**
 * `flex: 1` shares the width of a row with the neighbouring tiles. The badge is placed within the
 * ring, the lock within the tile, so equal offsets put them at different spots.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: Sizing.spacer.small,
    borderRadius: Sizing.borderRadius.base,
  },
  label: { marginBottom: Sizing.spacer.macro },
  dimmed: { opacity: 0.5 },
  // On the ring's line.
  badge: { position: 'absolute', top: 10, right: 10 },
});
