import type { ViewStyle } from 'react-native';

type UnseenStyle = ViewStyle & { contentVisibility: string };

// Unlike `display: none`, it keeps the layout and the scroll positions.
const style: UnseenStyle = { contentVisibility: 'hidden' };

export const unseen: ViewStyle = style;
