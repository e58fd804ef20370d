// The sign-in screen's header: the logo, the language, and the back button of an open form.

import { useNavigation } from '@react-navigation/native';
import ArrowLeftIcon from 'lucide/dist/esm/icons/arrow-left.mjs';
import { StyleSheet, View } from 'react-native';
import { useDelayed } from '@/core/useDelayed';
import { LanguageButton } from '@/features/auth/screens/intro/LanguageButton';
import { ANIMATION_DURATION, getMoveTransform, IS_LOW_DISPLAY } from '@/features/signing/authForm';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { IconButton } from '@/ui/buttons/IconButton';
import { Logo } from '@/ui/icons/Logo';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { useBackPress } from '@/ui/navigation/useBackPress';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { HEADER_TOP } from './bubbleLayout';

interface Props {
  isFormOpen: boolean;
  /**
   * Called from three places: the back arrow, the Back key and the language button. The parent
   * owns the open state, so nothing is closed here directly.
   */
  onFormClosed: () => void;
}

/** The time until the chosen bubble has grown behind the header. */
const COLOUR_DELAY = 50;

export const AuthenticationHeader = ({ isFormOpen, onFormClosed }: Props) => {
  const { colorThemeTokens } = useTheme();
  const { textIconPrimary, textWhiteToWhite, backgroundLogo } = colorThemeTokens;
  const navigation = useNavigation();
  const { language } = useTranslation();
  const spoken = useSpokenText();
  const movement = useTransition(['transform'], ANIMATION_DURATION);
  // The colour follows the form with the same short delay on opening and on closing. On a low
  // display it does not change, so the primary text colour is kept there.
  const isOnBlue = useDelayed(isFormOpen, COLOUR_DELAY) && !IS_LOW_DISPLAY;
  const color = isOnBlue ? textWhiteToWhite : textIconPrimary;

  // This is the first screen: the back button closes a form, but never exits.
  useBackPress(() => {
    if (isFormOpen) onFormClosed();
    return true;
  });

  // The form is closed before leaving, so that the user comes back from the languages to the
  // choice of methods and not to an open form.
  const onLanguagePressed = () => {
    if (isFormOpen) onFormClosed();
    navigation.navigate('Languages');
  };

  // The two side boxes have equal, fixed sizes, and the left one is rendered even without its
  // arrow; otherwise the logo and the language button would shift when a form opens. The logo
  // leaves through the top: its shift of `-HEADER_TOP - 100` covers the bar's own offset and a
  // further 100.
  return (
    <View style={styles.bar}>
      <View style={styles.side}>
        {isFormOpen && (
          <IconButton
            icon={ArrowLeftIcon}
            label={spoken('back')}
            color={color}
            onPress={onFormClosed}
            automationId={AutomationIds.backArrow}
          />
        )}
      </View>
      <MotionView
        style={[movement, { transform: getMoveTransform(isFormOpen ? 1 : 0, 0, -HEADER_TOP - 100) }]}
      >
        <Logo brandFill={backgroundLogo} bankFill={textIconPrimary} />
      </MotionView>
      <View style={styles.side}>
        <LanguageButton color={color} title={language} onPress={onLanguagePressed} />
      </View>
    </View>
  );
};

/**
 * `zIndex` keeps the buttons above the bubbles and the form, which are rendered later. With
 * `box-none` the bar itself takes no touches, so what lies under its gaps can still be pressed,
 * while its buttons keep working.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: HEADER_TOP,
    left: 0,
    right: 0,
    zIndex: 2,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    pointerEvents: 'box-none',
  },
  side: { width: MIN_TOUCH_SIZE, height: MIN_TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
});
