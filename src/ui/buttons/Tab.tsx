// The row of chips that divides a screen into panes.
import type { ReactNode, Ref } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { testID } from '@/core/testID';
import { Pressable } from '@/ui/buttons/Pressable';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { Text } from '@/ui/text/Text';
import { fw, IS_NARROW, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface TabRowProps {
  children: ReactNode;
  contentContainerStyle?: StyleProp<ViewStyle>;
  /**
   * Reaches the scroll view itself, so the owner can scroll the row, for example to a tab beyond
   * the edge.
   */
  ref?: Ref<ScrollViewInstance>;
}

/** A row of tabs, which scrolls when they overflow. */
export const TabRow = ({ children, contentContainerStyle, ref }: TabRowProps) => (
  <ScrollView
    ref={ref}
    horizontal
    role="tablist"
    showsHorizontalScrollIndicator={false}
    style={styles.row}
    contentContainerStyle={contentContainerStyle}
  >
    {children}
  </ScrollView>
);

/**
 * The chip only draws. It has no role and no press handler, so whatever wraps it must tell a
 * screen reader what it is and whether it is selected.
 */
interface ChipProps {
  title: string;
  details?: string;
  isSelected: boolean;
  disabled?: boolean;
  automationId?: string;
  hasBgColorAnimation?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** How one of several choices looks, whatever a press on it does. */
export const Chip = ({
  title,
  details,
  isSelected,
  disabled = false,
  automationId,
  hasBgColorAnimation = false,
  style,
}: ChipProps) => {
  const { colorThemeTokens } = useTheme();
  // A length of 0 stands for no fade, since the hook has to run on each render whatever the prop
  // says.
  const fading = useTransition(['backgroundColor'], hasBgColorAnimation ? 600 : 0);

  const { backgroundInteractiveBlue, backgroundWhiteDefault } = colorThemeTokens;
  const { textIconPrimary, textIconSecondary, textIconInverse } = colorThemeTokens;
  // Disabled comes before selected, so a disabled chip's texts are secondary in either state. On a
  // selected chip the title and the details are both inverse; the idle colour passed in matters
  // only for the rest.
  const textColor = (idleColor: string) => {
    if (disabled) return { color: textIconSecondary };
    return { color: isSelected ? textIconInverse : idleColor };
  };

  // The caller's style is last and can override the background and the transition too.
  return (
    <MotionView
      style={[
        styles.chip,
        { backgroundColor: isSelected ? backgroundInteractiveBlue : backgroundWhiteDefault },
        fading,
        style,
      ]}
    >
      <Text
        numberOfLines={1}
        variant="L14Bold"
        style={[styles.title, textColor(textIconPrimary)]}
        {...testID(automationId)}
      >
        {title}
      </Text>
      {details ? (
        <Text variant="L12" style={[styles.details, textColor(textIconSecondary)]}>
          {details}
        </Text>
      ) : null}
    </MotionView>
  );
};

/**
 * The selection is left out because Tab works it out from tab and activeTab, so the two can't
 * disagree. The chip's style isn't open to callers of Tab.
 */
interface TabProps extends Omit<ChipProps, 'isSelected' | 'style'> {
  tab: number;
  activeTab: number;
  onPress: (tab: number) => void;
}

/**
 * Whatever isn't about selection is gathered in chip and passed on whole. disabled is needed
 * twice: the pressable stops the presses and the chip changes its text colour.
 */
export const Tab = ({ tab, activeTab, onPress, ...chip }: TabProps) => {
  const isSelected = activeTab === tab;
  return (
    <Pressable
      role="tab"
      aria-selected={isSelected}
      disabled={chip.disabled}
      onPress={() => {
        // A press on the open tab is dropped, so onPress means a change: with activeTab 1,
        // pressing tab 1 does nothing and pressing tab 2 calls onPress(2).
        if (!isSelected) onPress(tab);
      }}
      style={({ pressed }) => [styles.touchArea, pressed && styles.pressed]}
    >
      <Chip {...chip} isSelected={isSelected} />
    </Pressable>
  );
};

/**
 * A scroll view grows and shrinks by default; the row turns both off so that in a column it keeps
 * the height of its chips. The padding of touchArea adds 10 above and below a chip of at least 32,
 * so a finger has 52 to hit.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0 },
  touchArea: { paddingVertical: 10, marginRight: Sizing.spacer.small },
  pressed: { opacity: 0.5 },
  chip: {
    alignItems: 'center',
    // In every language, the screen's edge cuts a chip of the payments tab within its title, and not before it.
    minWidth: IS_NARROW ? 0 : fw(116),
    minHeight: 32,
    paddingHorizontal: Sizing.spacer.medium,
    borderRadius: Sizing.borderRadius.small,
  },
  title: { paddingVertical: 6 },
  details: { paddingBottom: 8 },
});
