// The filled button of a screen's or a modal's main action.
import { Keyboard, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Theme } from '@/core/enumerations';
import { testID } from '@/core/testID';
import { Pressable } from '@/ui/buttons/Pressable';
import { useReadPress } from '@/ui/buttons/useReadPress';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  title: string;
  handleClick: () => void;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  /** Paler, for a form that lacks something. `handleClick` then says what: see `useMissing`. */
  incomplete?: boolean;
  automationId?: string;
  /** Shows the loader in place of the title, and ignores presses. */
  loading?: boolean;
  /** It pays, orders, saves, signs and ends nothing without asking: a press counts before it can have been read. */
  leadsOn?: boolean;
  titleStyle?: StyleProp<TextStyle>;
}

export const PrimaryButton = ({
  title,
  handleClick,
  style,
  disabled = false,
  incomplete = false,
  automationId,
  loading = false,
  leadsOn,
  titleStyle,
}: Props) => {
  const { colorThemeTokens, theme } = useTheme();
  // What can't be pressed at all has nothing to say about the form.
  const isPale = incomplete && !disabled;

  const { onPress, hasIgnored } = useReadPress(() => {
    // Not `disabled`: a disabled button would lose the keyboard's focus.
    if (loading) return;
    Keyboard.dismiss();
    handleClick();
  }, leadsOn);

  return (
    <Pressable
      role="button"
      aria-label={title}
      aria-busy={loading}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        {
          backgroundColor: isPale
            ? colorThemeTokens.backgroundInteractiveIncomplete
            : colorThemeTokens.backgroundInteractiveBlue,
        },
        (disabled || ((pressed || hasIgnored) && !loading)) && styles.dimmed,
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
            variant="P16Bold"
            tone="inverse"
            align="center"
            style={[styles.title, isPale && { color: colorThemeTokens.textIconInteractive }, titleStyle]}
          >
            {title}
          </Text>
        </View>
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: { height: 46, borderRadius: 23, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.5 },
  content: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: Sizing.spacer.medium },
  /** Two lines have room in the button. */
  title: { flexShrink: 1, lineHeight: 20 },
  loader: { width: 46, height: 46 },
});
