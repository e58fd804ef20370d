/*
 * Frames a modal's content and closes it when its time is up. The timer hook gets onClose as its
 * expiry, so the close button, the countdown, a change of screen and leaving the application all
 * end in the same callback. The seconds left come back from the hook and feed both the ring and
 * the number in it.
 */
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Events, useEventListener } from '@/core/events';
import { useCountdown } from '@/core/useCountdown';
import * as appState from '@/platform/appState';
import { CloseButton } from '@/ui/buttons/CloseButton';
import { ProgressRing } from '@/ui/shapes/ProgressRing';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/** Counts down, and expires at 0 or as soon as the user leaves the screen or the application. */
const useCardCvcAndPinTimer = (seconds: number, onExpire: () => void, isPaused?: boolean) => {
  const timeRemaining = useCountdown(seconds, { isPaused });
  // Lets the effects call the latest onExpire without listing it, so a new callback on each render
  // does not subscribe again.
  const expire = useEffectEvent(onExpire);

  useEffect(() => {
    // Runs when the number changes, so reaching 0 expires once and later renders at 0 do nothing.
    if (timeRemaining === 0) expire();
  }, [timeRemaining]);

  useEventListener(Events.SCREEN_CHANGED, onExpire);
  useEffect(() => {
    // Every state but "active" counts as leaving, not just the background.
    const subscription = appState.addListener((state) => state !== 'active' && expire());
    return () => subscription.remove();
  }, []);

  return timeRemaining;
};

interface Props {
  /**
   * Must be above 0, as the ring divides by it: with 45 seconds and 9 left it shows 9 / 45 * 100 =
   * 20 percent.
   */
  seconds: number;
  /** The time runs once the secret is there. */
  isLoading?: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** The body of a modal that shows a secret for a limited time. */
export const SecretFrame = ({ seconds, isLoading, onClose, children }: Props) => {
  // Loading pauses the countdown, but a change of screen or leaving the application still closes
  // the modal meanwhile.
  const timeRemaining = useCardCvcAndPinTimer(seconds, onClose, isLoading);
  const { backgroundInteractiveBlue, backgroundChamp400 } = useTheme().colorThemeTokens;
  return (
    <View style={styles.frame}>
      <View style={styles.header}>
        <ProgressRing
          size={48}
          lineWidth={3}
          percentage={(timeRemaining / seconds) * 100}
          color={backgroundInteractiveBlue}
          trackColor={backgroundChamp400}
        >
          <Text role="timer" variant="P16Bold">
            {timeRemaining}
          </Text>
        </ProgressRing>
        <CloseButton onClose={onClose} automationId="modal-dismiss-btn" />
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { gap: Sizing.spacer.medium },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
