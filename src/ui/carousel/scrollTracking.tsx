// Drives animated styles from a carousel's scroll position. A separate module, so that other carousels don't
// load `Animated`.

import type { Ref } from 'react';
import { Animated, type ScrollViewInstance, type ScrollViewProps } from 'react-native';
import { scrollsNatively } from './snapping';

/** Create it once. The position is in points: item i rests at i times the item's width. */
export const createTrackedRow =
  (position: Animated.Value) =>
  ({ onScroll, ...row }: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) => (
    <Animated.ScrollView
      {...row}
      onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: position } } }], {
        useNativeDriver: scrollsNatively,
        listener: onScroll,
      })}
    />
  );

export type TrackedRow = ReturnType<typeof createTrackedRow>;
