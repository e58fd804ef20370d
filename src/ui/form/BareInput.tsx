import { type Ref, useRef } from 'react';
import {
  type BlurEvent,
  type FocusEvent,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
} from 'react-native';
import { hasWindowFocus } from '@/platform/focus';
import { useErrorProps } from './FieldError';
import { useOnceRendered } from './useOnceRendered';

export type BareInputProps = Omit<TextInputProps, 'onSubmitEditing'> & {
  /** The Enter key. */
  onSubmitEditing?: () => unknown;
  ref?: Ref<TextInputInstance>;
};

/** Of `ReplaceableInput`, which a browser has in a version of its own. */
export interface ReplaceableInputProps extends BareInputProps {
  /** May turn false while somebody types: their own text gets a cursor. */
  isReplaceable?: boolean;
}

/**
 * A text field without a frame, inside `WithFieldError`. Whoever looks something up in another window hasn't left it: a
 * tidied text ("12,00" for "12") would get the next digit at its end.
 */
export const BareInput = ({ onSubmitEditing, onFocus, onBlur, ...props }: BareInputProps) => {
  const submit = useOnceRendered(() => void onSubmitEditing?.());
  const isInside = useRef(false);

  const enter = (event: FocusEvent) => {
    if (isInside.current) return;
    isInside.current = true;
    onFocus?.(event);
  };

  const leave = (event: BlurEvent) => {
    if (!hasWindowFocus()) return;
    isInside.current = false;
    onBlur?.(event);
  };

  return (
    <TextInput
      {...useErrorProps()}
      {...props}
      onFocus={enter}
      onBlur={leave}
      onSubmitEditing={onSubmitEditing && submit}
    />
  );
};
