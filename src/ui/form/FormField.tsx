import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { FieldError } from './FieldError';
import { FormInput } from './FormInput';

export type FormFieldProps = Omit<ComponentProps<typeof FormInput>, 'hasErrorBorder'> & {
  error?: string | false;
  /** For a helper text that the user needs to correct the error. */
  keepsHelperText?: boolean;
};

/** A text field with its error, which replaces the helper text. */
export const FormField = ({ error, helperText, keepsHelperText, ...input }: FormFieldProps) => (
  <View>
    <FormInput
      {...input}
      hasErrorBorder={Boolean(error)}
      helperText={error && !keepsHelperText ? undefined : helperText}
    />
    <FieldError error={error} />
  </View>
);
