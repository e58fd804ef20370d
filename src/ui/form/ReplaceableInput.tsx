import { useImperativeHandle, useRef, useState } from 'react';
import type { TextInputInstance } from 'react-native';
import { BareInput, type ReplaceableInputProps } from './BareInput';

/**
 * A text field that comes filled in. Its first touch selects the text, so that typing replaces it, also where an error
 * has put the cursor there before. A second touch sets the cursor.
 */
export const ReplaceableInput = ({
  isReplaceable = true,
  ref,
  value = '',
  onFocus,
  onBlur,
  onChangeText,
  ...props
}: ReplaceableInputProps) => {
  const field = useRef<TextInputInstance>(null);
  const [isFocused, setFocused] = useState(false);
  const isTouched = useRef(false);
  useImperativeHandle<TextInputInstance | null, TextInputInstance | null>(ref, () => field.current, []);

  const onPress = () => {
    if (isReplaceable && !isTouched.current) field.current?.setSelection(0, value.length);
    isTouched.current = true;
  };

  return (
    <BareInput
      {...props}
      ref={field}
      value={value}
      // Android selects everything again at the next layout, and the first digit causes one.
      selectTextOnFocus={isReplaceable && !isFocused}
      onPress={onPress}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onChangeText={(text) => {
        isTouched.current = true;
        onChangeText?.(text);
      }}
      onBlur={(event) => {
        setFocused(false);
        isTouched.current = false;
        onBlur?.(event);
      }}
    />
  );
};
