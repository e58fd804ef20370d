import type { Ref } from 'react';
import { TextInput, type TextInputInstance, type TextInputProps } from 'react-native';
import { useErrorProps } from './FieldError';

export type BareInputProps = TextInputProps & { ref?: Ref<TextInputInstance> };

/** A text field without a frame, inside `WithFieldError`. */
export const BareInput = (props: BareInputProps) => <TextInput {...useErrorProps()} {...props} />;
