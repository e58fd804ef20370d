/*
 * Shows how far a loan has been repaid or used as a ring with an amount in its middle. The
 * caption, amount and percentage come from ringOf; this component adds the size, the colour and
 * the fallback to the loan limit. The list uses the small size, and its placeholder imports the
 * same constant.
 */
import { LimitIndicator } from '@/banking/limits/LimitIndicator';
import { decimalOf } from '@/core/money/amount';
import type { Loan } from '@/core/store/loans';
import { useTranslation } from '@/i18n/useTranslation';
import { SCREEN_WIDTH } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { isRepaid, ringOf } from './loanRules';

/**
 * Grows with the screen between two bounds: a width of 360 gives (360 - 32) / 2.4, about 137,
 * while 416 and wider stay at 160.
 */
export const SMALL_RING_SIZE = Math.min(Math.max((SCREEN_WIDTH - 32) / 2.4, 96), 160);
export const LARGE_RING_SIZE = Math.min(SCREEN_WIDTH - 64, 272);

export const LoanRing = ({ loan, small = false }: { loan: Loan; small?: boolean }) => {
  const { successContent, backgroundInteractiveBlue } = useTheme().colorThemeTokens;
  const { t } = useTranslation();
  const { caption, amount, percentage } = ringOf(loan);
  const centerAmount = amount ?? loan.loanLimit;
  // With neither an amount nor a limit there is nothing to put in the middle, so no ring is drawn.
  if (!centerAmount) return null;
  return (
    <LimitIndicator
      smallSize={small}
      size={small ? SMALL_RING_SIZE : LARGE_RING_SIZE}
      lineWidth={small ? 10 : 22}
      fullAmount={Number(decimalOf(loan.loanLimit))}
      usedPercentage={percentage}
      tintColor={isRepaid(loan) ? successContent : backgroundInteractiveBlue}
      // A loan that hasn't been paid out has no balance yet.
      upperCenterText={t(amount ? caption : 'loans.loanLimit')}
      centerAmount={centerAmount}
      bottomText={centerAmount.currency}
      centerAutomationId="loan-balance"
    />
  );
};
