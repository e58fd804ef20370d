// A small coloured tag, for example on a virtual card or an offer.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Text } from './Text';

/**
 * A constant and a type under one name work like an enum: `LabelSize.SMALL` is a value, and the
 * type is `0 | 1`.
 */
export const LabelSize = { SMALL: 0, MEDIUM: 1 } as const;
export type LabelSize = (typeof LabelSize)[keyof typeof LabelSize];

interface Props {
  title: string;
  icon?: ReactNode;
  /**
   * SMALL is 0 and so falsy. The default applies only to `undefined`, and the size is compared
   * with `===`; a test for truthiness would lose the small size.
   */
  size?: LabelSize;
  /**
   * The background. An empty string falls back to the theme's colour, as if it were not set.
   */
  color?: string;
}

export const ColorfulLabel = ({ title, icon, size = LabelSize.MEDIUM, color }: Props) => {
  const { colorThemeTokens } = useTheme();
  const isSmall = size === LabelSize.SMALL;
  return (
    <View
      style={[
        styles.tag,
        isSmall ? styles.small : styles.medium,
        { backgroundColor: color || colorThemeTokens.backgroundFlamingoDark },
      ]}
    >
      {icon}
      <Text tone="inverse" variant={isSmall ? 'L10Bold' : 'L13Bold'}>
        {title}
      </Text>
    </View>
  );
};

/**
 * `baseline` keeps a tag as wide as its content where a column would stretch it.
 */
const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignSelf: 'baseline',
    alignItems: 'center',
    gap: Sizing.spacer.micro,
    borderRadius: Sizing.spacer.xxlarge,
  },
  small: { paddingVertical: 2, paddingHorizontal: 6 },
  medium: { paddingVertical: 3, paddingHorizontal: 8 },
});
