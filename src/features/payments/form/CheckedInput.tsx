import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { FieldError } from '@/ui/form/FieldError';
import { FormInput } from '@/ui/form/FormInput';

/** A text field with its error. */
export const CheckedInput = ({ error, ...input }: ComponentProps<typeof FormInput> & { error?: string }) => (
  <View>
    <FormInput {...input} hasErrorBorder={Boolean(error)} />
    <FieldError message={error} />
  </View>
);
