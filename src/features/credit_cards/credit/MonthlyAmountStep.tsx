/*
 * Asks for the fixed monthly repayment in whole units and checks it against the bank's minimum.
 * The parent owns the amount: typing goes up through onChange and comes back as a prop. Saving
 * calls the parent's onSave and sends nothing to the bank from here.
 */
import { formatDecimal, formatMoney } from '@/core/money/amount';
import { toWholeAmount } from '@/core/money/typedAmount';
import { FinePrint } from '@/features/credit_cards/FinePrint';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { AmountField } from '@/ui/form/AmountField';
import { useMissing } from '@/ui/form/useMissing';
import { isBelowMinimum } from './creditRules';

const TEXTS = 'creditCard.creditSettings.repaymentSettingsChange';

interface Props {
  /** As typed, or in the bank's format. */
  amount: string;
  /** In whole units. Empty when the bank names none. */
  minimum: string;
  currency: string;
  onChange: (amount: string) => void;
  onSave: () => void;
}

export const MonthlyAmountStep = ({ amount, minimum, currency, onChange, onSave }: Props) => {
  const { t } = useTranslation();
  // The checks and the fine print use the whole amount, while the field keeps showing the text as
  // given.
  const whole = toWholeAmount(amount);
  const isTooSmall = isBelowMinimum(whole, minimum);
  // Either the finished warning or false, so it serves both as a condition and as the text to
  // show.
  const tooSmall =
    isTooSmall && t(`${TEXTS}.monthlyAmount.minAmountWarning`, { amount: formatDecimal(minimum) });
  // An amount below the minimum counts as missing, just like an empty one.
  const missing = useMissing({ amount: tooSmall || whole === '' });
  const { ref, error } = missing.at('amount');
  // The button and the field's own submit share this guarded call, so neither goes round the
  // check.
  const save = missing.guard(onSave);

  // The warning about the minimum goes before the general error. The fine print falls back to the
  // minimum until an amount is typed, and is left out when there is neither.
  return (
    <StepLayout
      title={t(`${TEXTS}.monthlyAmount.title`)}
      footer={
        <PrimaryButton
          title={t(`${TEXTS}.modeSelect.confirmAmountButton`)}
          incomplete={missing.isIncomplete}
          handleClick={save}
          automationId="save-btn"
        />
      }
    >
      <AmountField
        ref={ref}
        label={t('paymentForm.paymentAmount')}
        value={amount}
        onChange={onChange}
        onSubmit={save}
        currency={currency}
        hasNoCents
        suffixVisible
        helperText={
          minimum
            ? t(`${TEXTS}.monthlyAmount.constraintLabel`, {
                amount: formatMoney({ value: minimum, currency }),
              })
            : undefined
        }
        error={tooSmall || error}
        automationId="monthly-instalment-field"
      />

      {whole || minimum ? (
        <FinePrint>
          {t(`${TEXTS}.monthlyAmount.fineprint`, {
            amount: formatMoney({ value: whole || minimum, currency }),
          })}
        </FinePrint>
      ) : null}
    </StepLayout>
  );
};
