// Drives animated styles from a carousel's scroll position. A separate module, so that other carousels don't
// load `Animated`.
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { scrollsNatively } from './snapping';

type ScrollListener = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

/** The position is in points: item i rests at i times the item's width. */
export const trackScrolling = (position: Animated.Value) => ({
  Row: Animated.ScrollView,
  tell: (listener: ScrollListener): ScrollListener =>
    Animated.event([{ nativeEvent: { contentOffset: { x: position } } }], {
      useNativeDriver: scrollsNatively,
      listener,
    }),
});

export type ScrollTracking = ReturnType<typeof trackScrolling>;
