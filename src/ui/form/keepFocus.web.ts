import type { ViewProps } from 'react-native';

type MouseProps = ViewProps & { onMouseDown: (event: { preventDefault: () => void }) => void };

// The tab key passes it by, too: it goes when the field is left, and would take the focus along.
const mouseProps: MouseProps = { onMouseDown: (event) => event.preventDefault(), tabIndex: -1 };

export const keepFocus: ViewProps = mouseProps;
