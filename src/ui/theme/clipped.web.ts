import type { ViewStyle } from 'react-native';

type ClippedStyle = ViewStyle & { overflowX: string; overflowY: string };

// With `overflow: hidden`, a browser would scroll a clipped element into view on focus, and the whole screen
// with it.
const style: ClippedStyle = { overflowX: 'clip', overflowY: 'clip' };

export const clipped: ViewStyle = style;
