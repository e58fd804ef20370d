import type { ViewStyle } from 'react-native';

type ClippedStyle = ViewStyle & { overflowX: string; overflowY: string };

// What is merely hidden a browser scrolls into view as soon as it gets the focus, and the whole screen with it.
const style: ClippedStyle = { overflowX: 'clip', overflowY: 'clip' };

export const clipped: ViewStyle = style;
