// Lets the parent intercept a touch before it reaches any control inside, modal windows included.
import type { PropsWithChildren } from 'react';
import { type GestureResponderEvent, View, type ViewProps } from 'react-native';
import type { Tap } from '@/ui/navigation/doubleTap';
import { globalStyles } from '@/ui/theme/palette';

type Props = PropsWithChildren<{
  /** Returns whether to swallow the touch. A key press has no `tap`. */
  stopsTouch: (tap?: Tap) => boolean;
  /** Not called if scrolling has taken the touch over. */
  onTouchEnd?: (tap: Tap) => void;
  /** A browser moves the focus before the press counts. Returns whether to prevent that. */
  stopsFocus?: (tap: Tap) => boolean;
  /** Covers a browser's page, so that a press that has already begun doesn't end on what has just appeared. */
  isClosed?: boolean;
}>;

/** React Native hands clicks to every view, but names them only for some. */
type Gate = ViewProps & { onClickCapture: (event: GestureResponderEvent) => void };

const toTap = ({ nativeEvent }: GestureResponderEvent) => ({
  x: nativeEvent.pageX,
  y: nativeEvent.pageY,
  time: nativeEvent.timestamp,
});

export const TouchGate = ({ stopsTouch, onTouchEnd, children }: Props) => {
  const gate: Gate = {
    onStartShouldSetResponderCapture: (event) => stopsTouch(toTap(event)),
    onTouchEnd: (event) => onTouchEnd?.(toTap(event)),
    // A screen reader, a switch and the Enter key press without a touch.
    onClickCapture: (event) => {
      if (stopsTouch()) event.stopPropagation();
    },
  };
  return (
    <View style={globalStyles.flex} {...gate}>
      {children}
    </View>
  );
};
