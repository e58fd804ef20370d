import { useState } from 'react';
import { LimitHint } from '@/banking/cards/limits/LimitHint';
import { formatAmountForUser } from '@/core/money/amount';
import { toWholeAmount } from '@/features/credit_cards/amounts';
import { FinePrint } from '@/features/credit_cards/FinePrint';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { FormInput } from '@/ui/form/FormInput';
import { Text } from '@/ui/text/Text';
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
      <FormInput
        label={t('paymentForm.paymentAmount')}
        value={typed ?? format(amount)}
        onChange={onTyped}
        onBlur={() => setTyped(undefined)}
        onSubmit={canSave ? onSave : undefined}
        keyboardType="numeric"
        maxLength={8}
        suffix={<Text tone="secondary">{currency}</Text>}
        suffixVisible
        hasErrorBorder={isTooSmall}
        onDarkBackground
        automationId="monthly-instalment-field"
      />
      {minimum ? (
        <LimitHint isError={isTooSmall}>
          {isTooSmall
            ? t(`${TEXTS}.monthlyAmount.minAmountWarning`, { amount: format(minimum) })
            : t(`${TEXTS}.monthlyAmount.constraintLabel`, { amount: format(minimum, currency) })}
        </LimitHint>
      ) : null}
      {amount || minimum ? (
        <FinePrint>
          {t(`${TEXTS}.monthlyAmount.fineprint`, { amount: format(amount || minimum, currency) })}
        </FinePrint>
      ) : null}
    </StepLayout>
  );
};
