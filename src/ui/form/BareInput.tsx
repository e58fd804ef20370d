import type { Ref } from 'react';
import { TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import { useErrorProps } from './FieldError';
import { useOnceRendered } from './useOnceRendered';

export type BareInputProps = Omit<TextInputProps, 'onSubmitEditing'> & {
  /** The Enter key. */
  onSubmitEditing?: () => unknown;
  ref?: Ref<TextInputInstance>;
};

/** A text field without a frame, inside `WithFieldError`. */
export const BareInput = ({ onSubmitEditing, ...props }: BareInputProps) => {
  const submit = useOnceRendered(() => void onSubmitEditing?.());
  return <TextInput {...useErrorProps()} {...props} onSubmitEditing={onSubmitEditing && submit} />;
};
