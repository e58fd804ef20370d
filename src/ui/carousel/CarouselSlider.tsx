// Pagination for a carousel with too many items for dots. Reports the item on release.
import { useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { useAdjustable } from '@/ui/accessibility/useAdjustable';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

interface Props {
  currentIndex: number;
  /** What a screen reader says for the current item. */
  itemName: string | undefined;
  /** The index of the last item. */
  maxValue: number;
  /**
   * Has to be greater than `THUMB`, as positions are divided by the difference.
   */
  sliderWidth: number;
  onChange: (index: number) => void;
}

const THUMB = 12;
const TRACK_HEIGHT = 8;

/** Maps a touch position to a value between 0 and the maximum. */
const valueAt = (distance: number, sliderWidth: number, maxValue: number) => {
  // Half a thumb is taken off so that the thumb's middle follows the finger. With a width of 212
  // and a maximum of 10, a touch at 106 gives 100 / 200, so 5, and the thumb is drawn from 100 to
  // 112.
  const share = (distance - THUMB / 2) / (sliderWidth - THUMB);
  // A drag may leave the track on either side, so the share is clamped.
  return Math.min(Math.max(share, 0), 1) * maxValue;
};

export const CarouselSlider = ({ currentIndex, itemName, maxValue, sliderWidth, onChange }: Props) => {
  const { colorThemeTokens } = useTheme();
  const adjustable = useAdjustable(currentIndex, maxValue, onChange, itemName);
  // The page position of the slider's left edge, taken when a touch starts. Moves are measured
  // from it.
  const trackStart = useRef(0);
  // Undefined while no finger is down, when the thumb follows `currentIndex`. 0 is a real
  // position, hence the checks for undefined and not for a falsy value.
  const [draggedValue, setDraggedValue] = useState<number>();
  const value = draggedValue ?? currentIndex;

  const onTouch = ({ nativeEvent }: GestureResponderEvent) => {
    trackStart.current = nativeEvent.pageX - nativeEvent.locationX;
    setDraggedValue(valueAt(nativeEvent.locationX, sliderWidth, maxValue));
  };
  const onMove = ({ nativeEvent }: GestureResponderEvent) =>
    setDraggedValue(valueAt(nativeEvent.pageX - trackStart.current, sliderWidth, maxValue));
  const onRelease = () => {
    // Only affects the next render: `draggedValue` below still holds the last position.
    setDraggedValue(undefined);
    if (draggedValue !== undefined) onChange(Math.ceil(draggedValue));
  };

  // Refusing termination keeps a scrolling parent from taking over the drag. If the touch is taken
  // away all the same, the thumb returns to the current item and nothing is reported. With a
  // single item `maxValue` is 0, and `Math.max` prevents a division by zero.
  return (
    <View
      {...adjustable}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={onTouch}
      onResponderMove={onMove}
      onResponderRelease={onRelease}
      onResponderTerminate={() => setDraggedValue(undefined)}
      style={[styles.touchArea, { width: sliderWidth }]}
    >
      <View style={[styles.track, { backgroundColor: colorThemeTokens.textIconGray }]}>
        <View
          style={[
            styles.thumb,
            { backgroundColor: colorThemeTokens.textIconPrimary },
            { transform: [{ translateX: (value / Math.max(maxValue, 1)) * (sliderWidth - THUMB) }] },
          ]}
        />
      </View>
    </View>
  );
};

/**
 * The track ignores pointers so that touches land on the touch area itself, and `locationX` counts
 * from its left edge and not from the thumb's.
 */
const styles = StyleSheet.create({
  touchArea: { height: MIN_TOUCH_SIZE, justifyContent: 'center', alignSelf: 'center', cursor: 'pointer' },
  track: { height: TRACK_HEIGHT, borderRadius: TRACK_HEIGHT / 2, pointerEvents: 'none' },
  thumb: { width: THUMB, height: TRACK_HEIGHT, borderRadius: TRACK_HEIGHT / 2 },
});
