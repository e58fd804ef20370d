import type { ViewStyle } from 'react-native';

/** Cuts off what reaches beyond a view's edge. */
export const clipped: ViewStyle = { overflow: 'hidden' };
