import type { TextInputChangeEvent } from 'react-native';

/** Whether the cursor stands behind the text that a change has left. */
export const isCursorAtEnd = ({ nativeEvent: { text, selection } }: TextInputChangeEvent) =>
  selection === undefined || selection.end === text.length;
