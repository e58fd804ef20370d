// Parts that the application's and the offer's forms share.
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { systemCurrency } from '@/core/money/basics';
import { useTranslation } from '@/i18n/useTranslation';
import { FieldError } from '@/ui/form/FieldError';
import { FormInput } from '@/ui/form/FormInput';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { type Range, toWholeEuros } from './creditTerms';

type FieldProps = ComponentProps<typeof FormInput> & { error?: string | false };

/** An error replaces the helper text. */
export const Field = ({ error, helperText, ...input }: FieldProps) => (
  <View>
    <FormInput {...input} hasErrorBorder={Boolean(error)} helperText={error ? undefined : helperText} />
    <FieldError message={error} />
  </View>
);

export const EuroField = (props: FieldProps) => (
  <Field
    keyboardType="number-pad"
    maxLength={20}
    suffix={<Text tone="secondary">{systemCurrency}</Text>}
    {...props}
  />
);

export const CreditLimitField = ({ range, ...props }: FieldProps & { range: Range }) => {
  const { t } = useTranslation();
  const label = t('cardsView.ordering.creditLimit');
  const [min, max] = [range.min, range.max].map((limit) => toWholeEuros(String(limit)));
  return <EuroField {...props} label={label} helperText={`${label} ${min} - ${max} ${systemCurrency}.`} />;
};

export const Bullet = ({ children }: { children: ReactNode }) => {
  const { t } = useTranslation();
  return (
    <View style={styles.bullet}>
      <Text aria-hidden variant="P14">
        {t('bulletPoint')}
      </Text>
      <Text variant="P14" style={styles.text}>
        {children}
      </Text>
    </View>
  );
};

export const formStyles = StyleSheet.create({ fields: { gap: Sizing.spacer.medium } });

const styles = StyleSheet.create({
  bullet: { flexDirection: 'row', gap: Sizing.spacer.small },
  text: { flex: 1 },
});
