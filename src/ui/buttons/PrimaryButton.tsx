// The filled button of a screen's or a modal's main action.
import type { ReactNode } from 'react';
import {
  Keyboard,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '@/core/enumerations';
import { testID } from '@/core/testID';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

interface Props {
  title: string;
  handleClick: () => void;
  marginBottom?: boolean;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  automationId?: string;
  /** Shows the loader in place of the title. Presses still count unless `disabled` is set, too. */
  loading?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  icon?: ReactNode;
}

export const PrimaryButton = ({
  title,
  handleClick,
  marginBottom = false,
  style,
  disabled = false,
  automationId,
  loading = false,
  titleStyle,
  icon,
}: Props) => {
  const { colorThemeTokens, theme } = useTheme();

  const onPress = () => {
    Keyboard.dismiss();
    handleClick();
  };

  return (
    <Pressable
      role="button"
      aria-label={title}
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: colorThemeTokens.backgroundInteractiveBlue },
        marginBottom && styles.marginBottom,
        (disabled || pressed) && styles.dimmed,
        style,
      ]}
      {...testID(automationId)}
    >
      {loading ? (
        <CustomLoader style={styles.loader} light={theme === Theme.LIGHT} />
      ) : (
        <View style={styles.content}>
          <Text
            maxFontSizeMultiplier={1}
            style={[styles.title, { color: colorThemeTokens.textIconInverse }, titleStyle]}
          >
            {title}
          </Text>
          {icon ? <View style={styles.icon}>{icon}</View> : null}
        </View>
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: { height: 46, borderRadius: 23, alignItems: 'center', justifyContent: 'center' },
  marginBottom: { marginBottom: Sizing.spacer.base },
  dimmed: { opacity: 0.5 },
  content: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: Sizing.spacer.medium },
  title: { ...Typography.button.main, flexShrink: 1, textAlign: 'center' },
  icon: { marginLeft: Sizing.spacer.extraSmall },
  loader: { width: 46, height: 46 },
});
