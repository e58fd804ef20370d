// The ring of a loan, a deposit or a savings goal, with a caption and an amount in its hole.
import { type Amount, formatDecimal } from '@/core/money/amount';
import { testID } from '@/core/testID';
import { ProgressRing } from '@/ui/shapes/ProgressRing';
import { Text } from '@/ui/text/Text';
import {
  calculateFontSizeForLargeLimitIndicator,
  calculateFontSizeForSmallLimitIndicator,
} from '@/ui/theme/sharedLook';
import { IS_TINY } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  size: number;
  lineWidth: number;
  usedPercentage: number;
  /** The amount of a full ring. Below zero, the ring is full. */
  fullAmount?: number;
  upperCenterText?: string;
  centerAmount?: Pick<Amount, 'value'>;
  bottomText?: string;
  smallSize?: boolean;
  tintColor?: string;
  /** Applies only to a small ring. */
  amountColor?: string;
  centerAutomationId?: string;
}

/** In a smaller ring, the amount needs a smaller font. */
const NARROW_RING = 140;

export const LimitIndicator = ({
  size,
  lineWidth,
  usedPercentage,
  fullAmount = 0,
  upperCenterText,
  centerAmount,
  bottomText,
  smallSize = false,
  tintColor,
  amountColor,
  centerAutomationId,
}: Props) => {
  const { successContent, backgroundChampDefault, backgroundWhiteDefault } = useTheme().colorThemeTokens;
  const hasSmallTexts = smallSize || IS_TINY;
  const fontSizeOf = hasSmallTexts
    ? calculateFontSizeForSmallLimitIndicator
    : calculateFontSizeForLargeLimitIndicator;
  const scale = hasSmallTexts && size >= NARROW_RING ? 1.25 : 1;
  const fontSize = Math.round(fontSizeOf(centerAmount?.value ?? '') * scale);

  const caption = (text?: string) =>
    text ? (
      <Text
        variant={hasSmallTexts ? 'P12' : 'P16'}
        tone="secondary"
        align="center"
        style={{ paddingHorizontal: lineWidth / 2 }}
      >
        {text}
      </Text>
    ) : null;

  return (
    <ProgressRing
      size={size}
      lineWidth={lineWidth}
      percentage={fullAmount < 0 ? 100 : usedPercentage}
      color={tintColor ?? successContent}
      trackColor={smallSize ? backgroundChampDefault : backgroundWhiteDefault}
    >
      {caption(upperCenterText)}
      {centerAmount ? (
        <Text
          variant="P16Bold"
          style={[
            { fontSize, lineHeight: fontSize * 1.5 },
            smallSize && amountColor ? { color: amountColor } : null,
          ]}
          {...testID(centerAutomationId)}
        >
          {formatDecimal(centerAmount.value)}
        </Text>
      ) : null}
      {caption(bottomText)}
    </ProgressRing>
  );
};
