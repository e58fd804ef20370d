import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { WithFieldError } from './FieldError';
import { FormInput } from './FormInput';

export type FormFieldProps = ComponentProps<typeof FormInput> & {
  error?: string | false;
  /** For a helper text that the user needs to correct the error. */
  keepsHelperText?: boolean;
};

/** A text field with its error, which replaces the helper text. */
export const FormField = ({ error, helperText, keepsHelperText, ...input }: FormFieldProps) => (
  <View>
    <WithFieldError error={error}>
      <FormInput {...input} helperText={error && !keepsHelperText ? undefined : helperText} />
    </WithFieldError>
  </View>
);
