import { formatDecimal, formatMoney } from '@/core/money/amount';
import { toWholeAmount } from '@/core/money/typedAmount';
import { FinePrint } from '@/features/credit_cards/FinePrint';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { AmountField } from '@/ui/form/AmountField';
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
  const whole = toWholeAmount(amount);
  const isTooSmall = isBelowMinimum(whole, minimum);
  const canSave = whole !== '' && !isTooSmall;

  return (
    <StepLayout
      title={t(`${TEXTS}.monthlyAmount.title`)}
      footer={
        <PrimaryButton
          title={t(`${TEXTS}.modeSelect.confirmAmountButton`)}
          disabled={!canSave}
          handleClick={onSave}
          automationId="save-btn"
        />
      }
    >
      <AmountField
        label={t('paymentForm.paymentAmount')}
        value={amount}
        onChange={onChange}
        onSubmit={canSave ? onSave : undefined}
        currency={currency}
        isWhole
        helperText={
          minimum
            ? t(`${TEXTS}.monthlyAmount.constraintLabel`, {
                amount: formatMoney({ value: minimum, currency }),
              })
            : undefined
        }
        error={isTooSmall && t(`${TEXTS}.monthlyAmount.minAmountWarning`, { amount: formatDecimal(minimum) })}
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
