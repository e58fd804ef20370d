// The panel of a pushed request: slides in over the current screen, and out once the request is resolved.

import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Events, emit } from '@/core/events';
import { Screen } from '@/ui/layout/Screen';
import { MotionView, once } from '@/ui/motion/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { useUnaskedScreen } from '@/ui/navigation/unasked';
import { fh } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { clearStoredRequest } from './pushedRequest';

/**
 * In milliseconds. Shared by the animations and the timer in `RequestPanel`, so that the panel is
 * taken away just as its slide ends.
 */
const DURATION = 200;

/**
 * Builds the two opposite slides between a transparent position `distance` lower and the final
 * place. The distance goes through `fh` first.
 */
const createMovements = (distance: number) => {
  const lowered = { opacity: 0, transform: `translateY(${fh(distance)}px)` };
  const inPlace = { opacity: 1, transform: 'translateY(0px)' };
  return {
    arriving: once({ '0%': lowered, '100%': inPlace }, DURATION),
    leaving: once({ '0%': inPlace, '100%': lowered }, DURATION),
  };
};
/**
 * Built once on loading the module and shared by the panels; a small device gets the shorter way,
 * 24 instead of 203.
 */
const far = createMovements(203);
const near = createMovements(24);

interface Props {
  children: ReactNode;
  /** The buttons under the scrolling content. */
  buttons?: ReactNode;
  /**
   * Turning true starts the slide out, after which the panel itself ends the verification.
   */
  isClosing: boolean;
  /** Lets the user leave with the back key once the bank's answer is overdue. */
  onLeave?: () => void;
  isSmallDevice: boolean;
}

export const RequestPanel = ({ children, buttons, isClosing, onLeave, isSmallDevice }: Props) => {
  const { colorThemeTokens } = useTheme();
  // With reduced motion only the slide is left out; the timer still runs, so the request ends in
  // the same way.
  const isStill = useReducedMotion();
  useUnaskedScreen();
  const [isMoving, setIsMoving] = useState(true);
  const { arriving, leaving } = isSmallDevice ? near : far;

  // Runs on mounting and whenever `isClosing` changes. After the arrival the timer merely squares
  // the corners; after the departure it also clears the stored request and announces the end,
  // which must wait until the slide is over.
  useEffect(() => {
    setIsMoving(true);
    const timer = setTimeout(() => {
      setIsMoving(false);
      if (!isClosing) return;
      void clearStoredRequest();
      emit(Events.END_BIOMETRIC_VERIFICATION);
    }, DURATION);
    // Cancels the pending timer if closing begins during the arrival. If that happens after 150
    // ms, a new timer starts and the end comes at about 350 ms.
    return () => clearTimeout(timer);
  }, [isClosing]);

  return (
    <View
      style={[
        styles.panel,
        { backgroundColor: colorThemeTokens.backgroundChampDefault },
        isMoving && styles.rounded,
      ]}
    >
      <MotionView style={[styles.content, !isStill && (isClosing ? leaving : arriving)]}>
        <Screen
          back="none"
          onLeave={onLeave}
          backDisabled={onLeave !== undefined}
          footer={buttons}
          contentStyle={styles.message}
        >
          {children}
        </Screen>
      </MotionView>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { flex: 1, overflow: 'hidden' },
  rounded: { borderRadius: 50 },
  content: { flex: 1 },
  message: { alignItems: 'center', justifyContent: 'space-evenly' },
});
