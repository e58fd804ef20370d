import { checkIdentityCode, PERSONAL_CODE_LENGTH } from '@/core/validation/personalCode';
import { FormField, type FormFieldProps } from './FormField';

/** Takes digits only, also from a copied text that is longer. The caller decides when the code is checked. */
export const PersonalCodeField = (field: FormFieldProps) => (
  <FormField
    {...field}
    keyboardType="number-pad"
    // What is typed behind a complete code would be cut off.
    isReplaceable={checkIdentityCode(field.value) && 'always'}
    tidy={(text) => text.replace(/\D/g, '').slice(0, PERSONAL_CODE_LENGTH)}
  />
);
