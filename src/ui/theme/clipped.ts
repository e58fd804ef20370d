import type { ViewStyle } from 'react-native';

/** Clips a view's overflow. */
export const clipped: ViewStyle = { overflow: 'hidden' };
