import { Text } from '@/ui/text/Text';
import { FormField, type FormFieldProps } from './FormField';

/** A form field for an amount of money. The caller parses and validates the text. */
export const AmountField = ({ currency, ...field }: FormFieldProps & { currency: string }) => (
  <FormField keyboardType="decimal-pad" suffix={<Text tone="secondary">{currency}</Text>} {...field} />
);
