// The arrow in a screen's bar. While its screen is in front, the phone's own back button does the same.

import { useFocusEffect, useNavigation } from '@react-navigation/native';
import ArrowLeftIcon from 'lucide-react-native/icons/arrow-left';
import ChevronLeftIcon from 'lucide-react-native/icons/chevron-left';
import XIcon from 'lucide-react-native/icons/x';
import { useCallback } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { testID } from '@/core/testID';
import { addBackPressListener } from '@/platform/backButton';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { Icon } from '@/ui/icons/Icon';

interface Props {
  /** Replaces the way back to the previous screen. */
  handleCustomPress?: () => void;
  /**
   * Wins over whiteIcon when both are set, because the cross is checked first.
   */
  showCloseIcon?: boolean;
  whiteIcon?: boolean;
}

export const LeftArrowSvg = () => <Icon icon={ArrowLeftIcon} />;

export const BackButton = ({ handleCustomPress, showCloseIcon = false, whiteIcon = false }: Props) => {
  const navigation = useNavigation();
  const spoken = useSpokenText();

  // Shared by the arrow and the phone's button, so the two cannot drift apart. A custom handler
  // replaces navigation altogether. On the first screen of a stack, with nothing to go back to, a
  // press does nothing.
  const goBack = () => {
    if (handleCustomPress) handleCustomPress();
    else if (navigation.canGoBack()) navigation.goBack();
  };

  // The effect runs again whenever its callback changes, so without useCallback the listener would
  // be replaced on every render. goBack reads only the two values listed as dependencies.
  useFocusEffect(
    useCallback(() => {
      const backPress = addBackPressListener(() => {
        goBack();
        // Marks the press as handled, even when goBack had nowhere to go.
        return true;
      });
      // Runs when the screen loses focus or unmounts, so a covered screen does not answer the
      // press.
      return () => backPress.remove();
    }, [handleCustomPress, navigation]),
  );

  const arrow = whiteIcon ? <Icon icon={ChevronLeftIcon} /> : <LeftArrowSvg />;
  return (
    <Pressable
      role="button"
      aria-label={spoken('back')}
      onPress={goBack}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      {...testID(AutomationIds.backArrow)}
    >
      {showCloseIcon ? <Icon icon={XIcon} tone="white" /> : arrow}
    </Pressable>
  );
};

/**
 * The padding makes the 24-point icon a 44-point target, and the negative margin puts the icon
 * back on the left edge.
 */
const styles = StyleSheet.create({
  button: { padding: 10, marginLeft: -10, zIndex: 1 },
  pressed: { opacity: 0.5 },
});
