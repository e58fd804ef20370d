/*
 * Lets the customer set the two daily limits of a loyalty card. The parent keeps them as typed
 * text, and every render checks that text anew. The same check feeds the message beside a field
 * and the guard of the button, so the two can't disagree.
 */
import { rangeValues } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { toWholeAmount } from '@/core/money/typedAmount';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { CardLimitSelect } from '@/ui/form/CardLimitSelect';
import { useMissing } from '@/ui/form/useMissing';

/** As typed. `toWholeAmount` reads them. */
export type DailyLimits = { dailyPayment: string; dailyCashLimit: string };

/**
 * The names are also keys of `DailyLimits` and the endings of translation keys.
 */
const fields = [
  { name: 'dailyPayment', max: 7000 },
  { name: 'dailyCashLimit', max: 200 },
] as const;

const STEP = 50;

interface Props {
  limits: DailyLimits;
  updateLimits: (limits: DailyLimits) => void;
  onLimitsContinue: () => void;
}

export const OVCardOrderLimitSelect = ({ limits, updateLimits, onLimitsContinue }: Props) => {
  const { t } = useTranslation();
  const errorOf = ({ name, max }: (typeof fields)[number]) => {
    const amount = toWholeAmount(limits[name]);
    // `Number('')` is 0 and would pass as a valid limit, so the empty text is ruled out first. For
    // the cash limit, 200 passes and 201 doesn't.
    const isValid = amount !== '' && Number(amount) <= max;
    return !isValid && t('ovCard.creditAmount.invalidValue', rangeValues(0, max, systemCurrency));
  };
  // Taken by position, so the names must stand in the order of `fields`.
  const [dailyPayment, dailyCashLimit] = fields.map(errorOf);
  const missing = useMissing({ dailyPayment, dailyCashLimit });

  return (
    <StepLayout
      footer={
        <PrimaryButton
          title={t('ovCard.orderNew.continueButton')}
          leadsOn
          handleClick={missing.guard(onLimitsContinue)}
          incomplete={missing.isIncomplete}
        />
      }
    >
      {fields.map((field) => (
        <CardLimitSelect
          {...missing.at(field.name)}
          key={field.name}
          label={t(`ovCard.orderNew.${field.name}`)}
          isNotSelectedLabel={t('ovCard.creditAmount.valueNotSelected')}
          value={limits[field.name]}
          minValue={0}
          maxValue={field.max}
          step={STEP}
          error={errorOf(field)}
          onChange={(value) => updateLimits({ ...limits, [field.name]: value })}
        />
      ))}
    </StepLayout>
  );
};
