import type { ViewStyle } from 'react-native';

/** For a screen that its navigator hides. On Android the navigator does so itself. */
export const unseen: ViewStyle = {};
