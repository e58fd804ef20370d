// The ring of one bonus level. It turns green when the level has been passed.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ProgressRing } from '@/ui/shapes/ProgressRing';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  size: number;
  lineWidth: number;
  percentage: number;
  /** For a ring on a card. */
  onWhite?: boolean;
  children: ReactNode;
}

export const LimitIndicator = ({ onWhite, children, ...ring }: Props) => {
  const tokens = useTheme().colorThemeTokens;
  return (
    <ProgressRing
      {...ring}
      color={ring.percentage === 100 ? tokens.successContent : tokens.backgroundInteractiveBlue}
      trackColor={onWhite ? tokens.backgroundChampDefault : tokens.backgroundWhiteDefault}
      style={styles.ring}
    >
      <View style={styles.labels}>{children}</View>
    </ProgressRing>
  );
};

const styles = StyleSheet.create({
  ring: { alignSelf: 'center' },
  labels: { alignItems: 'center', gap: Sizing.spacer.macro, paddingHorizontal: Sizing.spacer.base },
});
