import { type MouseEvent, useRef } from 'react';
import { BareInput, type BareInputProps } from './BareInput';

/** React Native's own way waits for a timer: on a busy phone, the second digit then replaced the first. */
export const ReplaceableInput = ({ onFocus, onBlur, onChangeText, ...props }: BareInputProps) => {
  const isTouched = useRef(false);

  const firstTouch = {
    onMouseDown: (event: MouseEvent<HTMLInputElement>) => {
      if (isTouched.current) return;
      isTouched.current = true;
      // The browser would set the cursor.
      event.preventDefault();
      event.currentTarget.focus();
      event.currentTarget.select();
    },
  };

  return (
    <BareInput
      {...props}
      {...firstTouch}
      onFocus={(event) => {
        if (event.target instanceof HTMLInputElement) event.target.select();
        onFocus?.(event);
      }}
      onChangeText={(text) => {
        isTouched.current = true;
        onChangeText?.(text);
      }}
      onBlur={(event) => {
        isTouched.current = false;
        onBlur?.(event);
      }}
    />
  );
};
