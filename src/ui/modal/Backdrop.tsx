// The dimmed screen behind a window. Whatever presses the window's content doesn't take arrive here.
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { MotionView, once } from '../motion';
import { useTheme } from '../theme';
import { SLIDE_DURATION } from './surfaces';

const clear = { opacity: 0 };
const dimmed = { opacity: 1 };
const appear = once({ '0%': clear, '100%': dimmed }, SLIDE_DURATION);
const disappear = once({ '0%': dimmed, '100%': clear }, SLIDE_DURATION);

interface Props {
  children?: ReactNode;
  leaving?: boolean;
  onPressed?: () => void;
  disablePressHandling?: boolean;
}

export const Backdrop = ({ children, leaving = false, onPressed, disablePressHandling = false }: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Pressable
      accessible={false}
      focusable={false}
      onPress={disablePressHandling ? undefined : onPressed}
      style={styles.window}
    >
      <MotionView
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor: colorThemeTokens.backgroundModalOverlay },
          leaving ? disappear : appear,
        ]}
      />
      {children}
    </Pressable>
  );
};

const styles = StyleSheet.create({ window: { flex: 1, cursor: 'auto' } });
