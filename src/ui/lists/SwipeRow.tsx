// A row that slides to the left to uncover an action. The keyboard and screen readers reach the action directly.
import { type ReactNode, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Pressable } from '@/ui/buttons/Pressable';
import { snapsTo, snapTarget, useMouseDragging } from '@/ui/carousel/snapping';
import { keepFocus } from '@/ui/form/keepFocus';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { useTheme } from '@/ui/theme/theme';

/**
 * One width for the snapping, the mouse dragging and the button's style. They have to agree, or
 * the row would come to rest with the action partly uncovered.
 */
const ACTION_WIDTH = 64;

interface Props {
  /**
   * The width of the content alone. It has to fill the visible width of the row, since the action
   * comes right after it and would show beside narrower content.
   */
  width: number;
  action: { icon: IconSource; label: string; onPress: () => void };
  children: ReactNode;
}

export const SwipeRow = ({ width, action, children }: Props) => {
  const { errorBackground } = useTheme().colorThemeTokens;
  const scrollView = useRef<ScrollViewInstance>(null);
  useMouseDragging(scrollView, ACTION_WIDTH);

  // Starts sliding the row back before running the action, so the row also closes when the action
  // leaves it in the list.
  const onActionPressed = () => {
    scrollView.current?.scrollTo({ x: 0 });
    action.onPress();
  };

  // The action is rendered at all times, merely scrolled out of view, which is why it can be
  // focused without a swipe.
  return (
    <ScrollView
      ref={scrollView}
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...snapsTo(ACTION_WIDTH)}
    >
      <View style={[{ width }, snapTarget]}>{children}</View>
      <Pressable
        {...keepFocus}
        tabIndex={0}
        role="button"
        aria-label={action.label}
        onPress={onActionPressed}
        style={[styles.action, snapTarget, { backgroundColor: errorBackground }]}
      >
        <Icon icon={action.icon} size={20} tone="error" />
      </Pressable>
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  action: { width: ACTION_WIDTH, alignItems: 'center', justifyContent: 'center' },
});
