import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** Props for a `ScrollView`: content that overflows must be scrollable by keyboard, also without a control in it. */
export const useKeyboardScroll = () => {
  const [viewportHeight, setViewportHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  return {
    tabIndex: contentHeight > viewportHeight + 1 ? (0 as const) : undefined,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setViewportHeight(nativeEvent.layout.height),
    onContentSizeChange: (_: number, height: number) => setContentHeight(height),
  };
};
