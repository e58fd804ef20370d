import { type MouseEvent, useRef } from 'react';
import { BareInput, type ReplaceableInputProps } from './BareInput';

/** React Native's own way waits for a timer: on a busy phone, the second digit then replaced the first. */
export const ReplaceableInput = ({
  isReplaceable = true,
  onFocus,
  onBlur,
  onChangeText,
  ...props
}: ReplaceableInputProps) => {
  const isTouched = useRef(false);

  const firstTouch = {
    onMouseDown: (event: MouseEvent<HTMLInputElement | HTMLTextAreaElement>) => {
      if (!isReplaceable) return;
      const { button, detail, currentTarget: field } = event;
      if (isTouched.current) {
        const isAllSelected = field.selectionStart === 0 && field.selectionEnd === field.value.length;
        // Chromium sets no cursor where a finger touches selected text, and the next digit would replace all of it.
        // A double tap keeps everything selected: of "12 345,00" it would otherwise select a part.
        if (isAllSelected && button === 0 && detail === 1) field.setSelectionRange(0, 0);
        return;
      }
      isTouched.current = true;
      // The browser would set the cursor.
      event.preventDefault();
      field.focus();
      field.select();
    },
  };

  return (
    <BareInput
      {...props}
      {...firstTouch}
      onFocus={(event) => {
        const { target } = event;
        const isField = target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
        if (isReplaceable && isField) target.select();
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
