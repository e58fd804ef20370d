// The dimmed backdrop. It receives the presses that the modal's content doesn't handle.
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Pressable } from '@/ui/buttons/Pressable';
import { useReadPress } from '@/ui/buttons/useReadPress';
import { fadeIn, fadeOut } from '@/ui/motion/fading';
import { MotionView } from '@/ui/motion/motion';
import { useTheme } from '@/ui/theme/theme';
import { backdropPress } from './backdropPress';

interface Props {
  children?: ReactNode;
  leaving?: boolean;
  onPressed?: () => void;
  /**
   * Leaves the press without a handler, so `onPressed` isn't called; the dimming stays.
   */
  disablePressHandling?: boolean;
}

/**
 * The content is nested in the pressable, so a press that nothing inside handles reaches it. The
 * dimmed layer comes before `children` and is therefore painted beneath them.
 */
export const Backdrop = ({ children, leaving = false, onPressed, disablePressHandling = false }: Props) => {
  const { colorThemeTokens } = useTheme();
  // Called even when presses are disabled, because a hook can't be conditional; the choice is made
  // below.
  const { onPress } = useReadPress(onPressed);
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      {...backdropPress(disablePressHandling ? undefined : onPress)}
      style={styles.window}
    >
      <MotionView
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor: colorThemeTokens.backgroundModalOverlay },
          leaving ? fadeOut : fadeIn,
        ]}
      />
      {children}
    </Pressable>
  );
};

/**
 * Fills the window, and `cursor` keeps the pointer from looking like that of a button.
 */
const styles = StyleSheet.create({ window: { flex: 1, cursor: 'auto' } });
