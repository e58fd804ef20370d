import type { ViewProps } from 'react-native';

/** Props that keep a text field focused when a control inside it is pressed. Android needs none. */
export const keepFocus: ViewProps = {};
