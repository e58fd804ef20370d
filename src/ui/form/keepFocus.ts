import type { ViewProps } from 'react-native';

/** For a control inside a text field: reaching it leaves the field focused, as the phone does by itself. */
export const keepFocus: ViewProps = {};
