import { PERSONAL_CODE_LENGTH } from '@/core/validation/personalCode';
import { FormField, type FormFieldProps } from './FormField';

/** Takes digits only. The caller decides when the code is checked. */
export const PersonalCodeField = ({ onChange, ...field }: FormFieldProps) => (
  <FormField
    {...field}
    keyboardType="number-pad"
    maxLength={PERSONAL_CODE_LENGTH}
    onChange={(text) => onChange(text.replace(/\D/g, ''))}
  />
);
