// The frame shared by both returning-user screens.
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { testID } from '@/core/testID';
import { LanguageButton } from '@/features/auth/screens/intro/LanguageButton';
import { useTranslation } from '@/i18n/useTranslation';
import { focusScreen } from '@/platform/focus';
import { Logo } from '@/ui/icons/Logo';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { Text } from '@/ui/text/Text';
import { HEADER_HEIGHT, IS_TINY, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { useGreeting } from './useGreeting';

/** In milliseconds. */
const PAINTING = 100;

interface Props {
  picture: ReactNode;
  /**
   * Left out by the Smart-ID and Mobile-ID screen; the biometric one passes a text.
   */
  description?: string;
  buttons: ReactNode;
  onChooseLanguage: () => void;
  /** By the control code. The content is then inert. */
  isCovered: boolean;
  /**
   * Drawn before the content and so behind it. They lie outside the part that isCovered hides and
   * therefore stay visible.
   */
  children?: ReactNode;
}

export const KnownUserFrame = ({
  picture,
  description,
  buttons,
  onChooseLanguage,
  isCovered,
  children,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  // The insets go to the content, not to the screen, so the background colour and the children
  // reach the edges.
  const { top, bottom } = useCustomSafeAreaInsets();
  const { language } = useTranslation();
  const greeting = useGreeting();
  // Handed to focusScreen together with the title. Both refs are read when the timer fires, by
  // which time the views are mounted.
  const screen = useRef<ViewInstance>(null);
  const title = useRef<ViewInstance>(null);
  // A session may have ended unasked. The first paint doesn't wait for it: a browser lays the page out to move the focus.
  useEffect(() => {
    const timer = setTimeout(() => focusScreen(screen.current, title.current), PAINTING);
    // Leaving within those 100 milliseconds must not move the focus on a screen that is gone.
    return () => clearTimeout(timer);
  }, []);
  const { backgroundChamp300, backgroundLogo, textIconPrimary } = colorThemeTokens;
  // Covering sets display to none rather than unmounting, so the content keeps its state and comes
  // back as it was.
  return (
    <View
      ref={screen}
      style={[styles.screen, { backgroundColor: backgroundChamp300 }]}
      {...testID('previous-login-method-screen')}
    >
      {children}
      <View style={[styles.content, { marginTop: top, paddingBottom: bottom }, isCovered && styles.covered]}>
        <View style={styles.bar}>
          <View style={styles.side} />
          <Logo brandFill={backgroundLogo} bankFill={textIconPrimary} />
          <LanguageButton color={textIconPrimary} title={language} onPress={onChooseLanguage} />
        </View>
        <View style={styles.middle}>
          {picture}
          <View ref={title}>
            <Text role="heading" variant={IS_TINY ? 'P20' : 'h4'} align="center" style={styles.greeting}>
              {greeting}
            </Text>
          </View>
          {description && <Text align="center">{description}</Text>}
        </View>
        <View style={styles.buttons}>{buttons}</View>
      </View>
    </View>
  );
};

const { spacer } = Sizing;

/**
 * The bar's empty side view balances the language button, so that space-between keeps the logo
 * near the middle. The middle part takes all the height left over, which pushes the buttons to the
 * bottom. The screen clips what reaches past its edges, such as a decoration that starts at -120.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  content: { flex: 1, paddingHorizontal: spacer.base },
  covered: { display: 'none' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    // Notices show below it.
    height: HEADER_HEIGHT,
  },
  side: { width: MIN_TOUCH_SIZE },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacer.base },
  greeting: { textTransform: 'capitalize' },
  buttons: { gap: spacer.small },
});
