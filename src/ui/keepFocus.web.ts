/*
 * Cancels the browser's default for a mouse press, which would move the focus to the pressed
 * element.
 */
import type { ViewProps } from 'react-native';

type MouseProps = ViewProps & { onMouseDown: (event: { preventDefault: () => void }) => void };

const mouseProps: MouseProps = { onMouseDown: (event) => event.preventDefault() };

export const keepFocus: ViewProps = mouseProps;
