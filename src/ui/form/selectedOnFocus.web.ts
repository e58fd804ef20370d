import type { TextInputProps } from 'react-native';

let hadFocus = false;

const mouseProps = {
  onMouseDown: ({ target }: MouseEvent) => {
    hadFocus = document.activeElement === target;
  },
  onClick: ({ target }: { target: unknown }) => {
    if (!hadFocus && target instanceof HTMLInputElement) target.select();
  },
};

/** React Native's own way waits for a timer: on a busy phone, the second digit then replaced the first. */
export const selectedOnFocus: TextInputProps = mouseProps;
