// Scroll snapping for a horizontal scroll view.
import type { RefObject } from 'react';
import type { ScrollViewInstance, ScrollViewProps, ViewStyle } from 'react-native';

/** Whether scroll-driven animations use the native driver. */
export const scrollsNatively = true;

/** One swipe, one item: a brisk one doesn't go further. */
export const snapsTo = (itemWidth: number): Partial<ScrollViewProps> => ({
  snapToInterval: itemWidth,
  disableIntervalMomentum: true,
  decelerationRate: 'fast',
});

/** The style of every snap target. */
export const snapTarget: ViewStyle = {};

/** A no-op: a hidden row can be scrolled. */
export const useOnShown = (_scrollView: RefObject<ScrollViewInstance | null>, _onShown: () => void) => {};

/** A no-op: touch scrolling is native. */
export const useMouseDragging = (_scrollView: RefObject<ScrollViewInstance | null>, _itemWidth: number) => {};
