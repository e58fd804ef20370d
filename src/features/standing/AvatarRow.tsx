import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Avatar } from '@/ui/shapes/Avatar';
import { Colors } from '@/ui/theme/palette';
import { getAvatarColors } from '@/ui/theme/sharedLook';
import { fwc, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

interface Props {
  /** Gives the initials. */
  name: string;
  /** The row's place in its list, which gives the colour. */
  index: number;
  right?: ReactNode;
  onPress: () => void;
  children: ReactNode;
}

export const AvatarRow = ({ name, index, right, onPress, children }: Props) => {
  const { colorThemeTokens } = useTheme();
  const colors = getAvatarColors(colorThemeTokens);
  const color = colors[index % colors.length];
  const isDark = color === colorThemeTokens.backgroundPrimaryBlue;

  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <Avatar
        name={name}
        size={fwc(38)}
        color={color}
        style={[Typography.label.L13Bold, isDark ? Colors.textColor.white : Colors.textColor.black]}
      />
      <View style={styles.texts}>{children}</View>
      {right}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    paddingVertical: Sizing.spacer.medium,
  },
  texts: { flex: 1 },
  pressed: { opacity: 0.5 },
});
