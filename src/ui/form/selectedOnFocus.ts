import type { TextInputProps } from 'react-native';

/** Props that select a field's text when it is pressed, so that typing replaces it. */
export const selectedOnFocus: TextInputProps = { selectTextOnFocus: true };
