// How a horizontal scroll view comes to rest on its items.
import type { ScrollViewInstance, ScrollViewProps, ViewStyle } from 'react-native';

/** Whether the platform moves animated styles by itself while the user scrolls. */
export const scrollsNatively = true;

export const snapsTo = (itemWidth: number): Partial<ScrollViewProps> => ({
  snapToInterval: itemWidth,
  decelerationRate: 'fast',
});

/** Of every item that the view can rest on. */
export const restingPlace: ViewStyle = {};

/** A finger needs no help. */
export const useMouseDragging = (
  _scrollView: { readonly current: ScrollViewInstance | null },
  _itemWidth: number,
) => {};
