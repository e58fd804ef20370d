import { View } from 'react-native';
import { compareAmounts, parseAmount } from '@/core/money/decimal';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { CardLimitSelect } from '@/ui/form/CardLimitSelect';
import { FieldError } from '@/ui/form/FieldError';
import { Text } from '@/ui/text/Text';

/** Whole euros, as text. */
export type DailyLimits = { dailyPayment: string; dailyCashLimit: string };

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
  const isValid = ({ name, max }: (typeof fields)[number]) => {
    const amount = parseAmount(limits[name]);
    return amount !== undefined && compareAmounts(amount, max) <= 0;
  };

  return (
    <StepLayout
      footer={
        <PrimaryButton
          title={t('ovCard.orderNew.continueButton')}
          handleClick={onLimitsContinue}
          disabled={!fields.every(isValid)}
        />
      }
    >
      {fields.map((field) => (
        <View key={field.name}>
          <CardLimitSelect
            label={t(`ovCard.orderNew.${field.name}`)}
            isNotSelectedLabel={t('ovCard.creditAmount.valueNotSelected')}
            value={limits[field.name]}
            minValue={0}
            maxValue={field.max}
            step={STEP}
            hasError={!isValid(field)}
            onChange={(value) => updateLimits({ ...limits, [field.name]: value })}
          />
          <FieldError
            message={!isValid(field) && t('ovCard.creditAmount.invalidValue', { min: 0, max: field.max })}
          />
        </View>
      ))}
      <Text variant="L12" tone="secondary" align="center">
        {t('ovCard.orderNew.finePrint')}
      </Text>
    </StepLayout>
  );
};
