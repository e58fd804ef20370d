import type { ViewProps } from 'react-native';

type MouseProps = ViewProps & { onMouseDown: (event: { preventDefault: () => void }) => void };

// Also out of the tab order: the control unmounts when the field blurs, and the focus would be lost.
const mouseProps: MouseProps = { onMouseDown: (event) => event.preventDefault(), tabIndex: -1 };

export const keepFocus: ViewProps = mouseProps;
