// Content that slides in from the bottom edge, follows the finger down and slides out again.
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { testID } from '@/core/testID';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { SLIDE_DURATION, type SlidingPaneProps } from './surfaces';

/** A scroll view claims a drag that starts on it before this distance is covered. */
const DRAG_START = 12;

export const SlidingPane = ({
  children,
  leaving,
  handle,
  draggable,
  onDragEnd,
  automationId,
}: SlidingPaneProps) => {
  const duration = useReducedMotion() ? 0 : SLIDE_DURATION;
  // Stays 0 until the first layout, which also serves as the sign that the pane hasn't been
  // measured yet.
  const height = useSharedValue(0);
  const offset = useSharedValue(0);

  const slideTo = (target: number) => {
    'worklet';
    offset.set(withTiming(target, { duration, easing: Easing.out(Easing.cubic) }));
  };

  // An effect event sees the current height and duration without being a dependency, so the slide
  // out starts only when `leaving` changes.
  const slideOutIfLeaving = useEffectEvent(() => {
    if (leaving) slideTo(height.get());
  });
  useEffect(() => slideOutIfLeaving(), [leaving]);

  // A truthy answer means that the owner is closing the pane, which then stays where the finger
  // left it until `leaving` slides it out. Without a handler it slides back.
  const endDrag = (distance: number) => {
    if (!onDragEnd?.(distance, height.get())) slideTo(0);
  };

  const drag = usePanGesture({
    enabled: draggable && !leaving,
    activeOffsetY: [-DRAG_START, DRAG_START],
    onUpdate: ({ translationY }) => {
      'worklet';
      // Dragging upwards, say by -40, gives 0, so the pane never rises above its resting place.
      offset.set(Math.max(0, translationY));
    },
    onDeactivate: ({ translationY }) => {
      'worklet';
      // Gesture worklets run on the UI thread, while `endDrag` calls the owner's handler and must
      // run on the React Native one.
      scheduleOnRN(endDrag, translationY);
    },
  });

  // Transparent until measured, or the pane would flash in its final place before sliding in.
  const position = useAnimatedStyle(
    () => ({ opacity: height.get() > 0 ? 1 : 0, transform: [{ translateY: offset.get() }] }),
    [height, offset],
  );

  const pane = (
    <Animated.View
      style={[styles.pane, position]}
      onLayout={({ nativeEvent }) => {
        // Later layouts, such as a resize, must not play the entrance again.
        if (height.get() > 0) return;
        height.set(nativeEvent.layout.height);
        offset.set(nativeEvent.layout.height);
        slideTo(0);
      }}
      {...testID(automationId)}
    >
      {handle && (
        <GestureDetector gesture={drag}>
          <View>{handle}</View>
        </GestureDetector>
      )}
      {children}
    </Animated.View>
  );
  // With a handle, only the handle can be dragged; otherwise the whole pane can.
  return handle ? pane : <GestureDetector gesture={drag}>{pane}</GestureDetector>;
};

const styles = StyleSheet.create({ pane: { flex: 1 } });
