// The short dark notice below the header.

import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { announce } from '@/platform/announce';
import { Pressable } from '@/ui/buttons/Pressable';
import { AboveWindows } from '@/ui/layout/AboveWindows';
import { fadeIn } from '@/ui/motion/fading';
import { MotionView } from '@/ui/motion/motion';
import { Text } from '@/ui/text/Text';
import { Colors } from '@/ui/theme/palette';
import { fh, Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { useNoticePlace } from './useNoticePlace';
import { useReadingTime } from './useReadingTime';

/**
 * In milliseconds, the unit `useReadingTime` also gets from `Toast`.
 */
const DURATION = 4000;

interface Props {
  message: string;
  icon?: ReactNode;
  /** Its time is over, or the user has pressed it. */
  onHidden: () => void;
}

/**
 * Has no visible or hidden state of its own: it shows from mounting on, and both the timer and a
 * press merely call `onHidden`. The owner must unmount it there, or the bar stays on the screen.
 */
export const SnackBar = ({ message, icon, onHidden }: Props) => {
  // `top` and `onLayout` belong on the same element, the outer area, which is the one that is
  // positioned and measured.
  const { top, onLayout } = useNoticePlace();
  useReadingTime(DURATION, onHidden);
  // Depends on the message, so a new text in a bar that is already showing is announced too, while
  // other renders stay silent.
  useEffect(() => announce(message), [message]);

  return (
    <AboveWindows>
      <Pressable
        role="button"
        aria-label={message}
        onPress={onHidden}
        hitSlop={30}
        onLayout={onLayout}
        style={[styles.area, { top }]}
      >
        <MotionView style={[styles.bar, fadeIn]}>
          <Text variant="P16Bold" style={styles.message}>
            {message}
          </Text>
          {icon}
        </MotionView>
      </Pressable>
    </AboveWindows>
  );
};

/**
 * The transparent `area` is at least as tall as the minimum touch size, even where the bar drawn
 * inside it is lower. `flexShrink` on the message makes a long text wrap instead of pushing the
 * icon out of the bar.
 */
const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    left: 0,
    right: 0,
    zIndex: 10,
    minHeight: MIN_TOUCH_SIZE,
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: fh(40),
    marginHorizontal: Sizing.spacer.base,
    paddingHorizontal: Sizing.spacer.base,
    borderRadius: Sizing.spacer.medium,
    backgroundColor: Colors.primary.black,
    // Separates it from the dark theme's equally black background.
    borderWidth: 1,
    borderColor: Colors.secondary.secondaryGray74,
  },
  message: { flexShrink: 1, color: Colors.primary.white },
});
