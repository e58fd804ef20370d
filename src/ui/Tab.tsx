// One chip of the row that divides a screen into panes.
import { Pressable, StyleSheet, Text } from 'react-native';
import { useSelector } from '../core/store/store';
import { testID } from '../core/testID';
import { MotionView } from './motion';
import { fw, Sizing } from './sizing';
import { useTheme } from './theme';
import { Typography } from './typography';
import { useTransition } from './useTransition';

interface Props {
  title: string;
  tab: number;
  /** Without it the tabs follow the store's active tab. */
  activeTab?: number;
  disabled?: boolean;
  /**
   * Called for the active tab as well; the chip doesn't filter out a repeated press.
   */
  onPress: (tab: number) => void;
  details?: string;
  /**
   * Goes on the title's text, not on the pressable around it.
   */
  automationId?: string;
  hasBgColorAnimation?: boolean;
}

export const Tab = ({
  title,
  tab,
  activeTab,
  disabled = false,
  onPress,
  details,
  automationId,
  hasBgColorAnimation = false,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  // Read even when activeTab is given, because a hook can't be called conditionally.
  const storedTab = useSelector(({ misc }) => misc.activeTabIndex);
  // Zero length switches the fade off while the hook still runs on each render.
  const fading = useTransition(['backgroundColor'], hasBgColorAnimation ? 600 : 0);
  // The prop wins over the store, and `??` lets 0 count as given: with activeTab 0 and 2 in the
  // store, tab 0 is the active one. With `||` it would be tab 2.
  const isActive = (activeTab ?? storedTab) === tab;

  const { backgroundInteractiveBlue, backgroundWhiteDefault } = colorThemeTokens;
  const { textIconPrimary, textIconSecondary, textIconInverse } = colorThemeTokens;
  // Disabled is decided before active, so a disabled chip has the secondary colour in either
  // state. Otherwise an active chip's title and details share the inverse colour, and only an idle
  // chip tells them apart by the colour passed in.
  const textColor = (idleColor: string) => {
    if (disabled) return { color: textIconSecondary };
    return { color: isActive ? textIconInverse : idleColor };
  };

  return (
    <Pressable
      role="tab"
      aria-selected={isActive}
      disabled={disabled}
      onPress={() => onPress(tab)}
      style={({ pressed }) => [styles.touchArea, pressed && styles.pressed]}
    >
      <MotionView
        style={[
          styles.chip,
          { backgroundColor: isActive ? backgroundInteractiveBlue : backgroundWhiteDefault },
          fading,
        ]}
      >
        <Text numberOfLines={1} style={[styles.title, textColor(textIconPrimary)]} {...testID(automationId)}>
          {title}
        </Text>
        {details ? <Text style={[styles.details, textColor(textIconSecondary)]}>{details}</Text> : null}
      </MotionView>
    </Pressable>
  );
};

/**
 * The vertical padding belongs to the pressable, so a touch just above or below the chip counts
 * too: 10 + 32 + 10 makes at least 52.
 */
const styles = StyleSheet.create({
  touchArea: { paddingVertical: 10, marginRight: Sizing.spacer.small },
  pressed: { opacity: 0.5 },
  chip: { alignItems: 'center', minWidth: fw(125), minHeight: 32, borderRadius: Sizing.borderRadius.small },
  title: { ...Typography.label.L14Bold, paddingHorizontal: 16, paddingVertical: 6 },
  details: { ...Typography.label.L12, paddingHorizontal: 16, paddingBottom: 8 },
});
