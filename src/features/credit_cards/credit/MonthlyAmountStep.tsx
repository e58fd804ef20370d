import { useState } from 'react';
import { formatAmountForUser, toWholeAmount } from '@/core/money/amount';
import { FinePrint } from '@/features/credit_cards/FinePrint';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { AmountField } from '@/ui/form/AmountField';
import { isBelowMinimum } from './creditRules';

const TEXTS = 'creditCard.creditSettings.repaymentSettingsChange';

interface Props {
  /** In whole units, like `minimum`. Either may be empty. */
  amount: string;
  minimum: string;
  currency: string;
  onChange: (amount: string) => void;
  onSave: () => void;
}

export const MonthlyAmountStep = ({ amount, minimum, currency, onChange, onSave }: Props) => {
  const { t } = useTranslation();
  // Shown as typed until the field is left: rounding at every key would turn 12,5 into 125.
  const [typed, setTyped] = useState<string>();
  const isTooSmall = isBelowMinimum(amount, minimum);
  const canSave = amount !== '' && !isTooSmall;
  const format = (value: string, unit?: string) => formatAmountForUser(value, unit, true, 0);

  const onTyped = (text: string) => {
    setTyped(text);
    onChange(toWholeAmount(text));
  };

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
        value={typed ?? format(amount)}
        onChange={onTyped}
        onBlur={() => setTyped(undefined)}
        onSubmit={canSave ? onSave : undefined}
        maxLength={8}
        currency={currency}
        suffixVisible
        helperText={
          minimum
            ? t(`${TEXTS}.monthlyAmount.constraintLabel`, { amount: format(minimum, currency) })
            : undefined
        }
        error={isTooSmall && t(`${TEXTS}.monthlyAmount.minAmountWarning`, { amount: format(minimum) })}
        automationId="monthly-instalment-field"
      />

      {amount || minimum ? (
        <FinePrint>
          {t(`${TEXTS}.monthlyAmount.fineprint`, { amount: format(amount || minimum, currency) })}
        </FinePrint>
      ) : null}
    </StepLayout>
  );
};
