// The frame of every stack screen: header, back control, background, scrolling, keyboard and pinned footer.
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, type Ref, useEffect, useRef, useState } from 'react';
import {
  KeyboardAvoidingView,
  RefreshControl,
  ScrollView,
  type ScrollViewInstance,
  type StyleProp,
  StyleSheet,
  View,
  type ViewInstance,
  type ViewStyle,
} from 'react-native';
import { useIsLocked } from '@/core/changes/waits';
import { testID } from '@/core/testID';
import { log } from '@/core/values';
import { focusScreen } from '@/platform/focus';
import { BackSteps, type OwnQuestion, useBackStep, useBackSteps } from '@/ui/flow/backSteps';
import { LeaveQuestion } from '@/ui/flow/LeaveQuestion';
import { useBackPress } from '@/ui/navigation/useBackPress';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { useIsLow } from '@/ui/theme/useIsLow';
import { FADE_HEIGHT, FooterFade } from './FooterFade';
import { KeyboardRoom } from './keyboard';
import { type BackControl, ScreenHeader } from './ScreenHeader';
import { useCustomSafeAreaInsets } from './safeArea';
import { useKeyboard } from './useKeyboard';
import { useKeyboardScroll } from './useKeyboardScroll';

interface Props {
  /** A text, or an element in its place. */
  title?: ReactNode;
  /** A smaller line under the title. */
  details?: string;
  /** With `none`, the phone's back key doesn't leave the screen either, unless `onLeave` is given. */
  back?: BackControl;
  /** Returns to the step before. Without it, Back leaves the screen. */
  onBack?: () => void;
  /** Where Back leads out of the screen, in place of the one below. */
  onLeave?: () => void;
  /** Something has been entered that is kept from step to step, and lost with the screen. */
  hasEntries?: boolean;
  /** Replaces the general question about them. */
  leaveQuestion?: OwnQuestion;
  /** Disables going back, for instance while a request runs. */
  backDisabled?: boolean;
  /** An action at the right end of the header. */
  right?: ReactNode;
  /** Slides the header away, for instance while a search field takes its place. */
  headerHidden?: boolean;
  /** Turn off for content that scrolls by itself, such as a `LongList`. It then gets no padding either. */
  scroll?: boolean;
  scrollRef?: Ref<ScrollViewInstance>;
  /** Enables pull to refresh. The spinner shows until the promise settles. */
  onRefresh?: () => Promise<unknown>;
  /** Buttons pinned under the content, and above the keyboard. In a low window they follow the content. */
  footer?: ReactNode;
  /** The content ignores presses, for instance while it is being checked and signed. */
  locked?: boolean;
  /** Centres short content, such as a notice, vertically. */
  centered?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  automationId?: string;
  children?: ReactNode;
}

/** The first child of a screen, so that back handlers in its content subscribe later and take precedence. */
const BackKey = ({
  onPress,
  onBack,
  hasEntries,
  leaveQuestion: question,
}: Pick<Props, 'onBack' | 'hasEntries' | 'leaveQuestion'> & { onPress: () => boolean }) => {
  useBackPress(onPress);
  useBackStep({ hasEntries, question });
  useBackStep({ onBack });
  return null;
};

export const Screen = ({
  title,
  details,
  back = 'arrow',
  onBack,
  onLeave,
  hasEntries,
  leaveQuestion,
  backDisabled = false,
  right,
  headerHidden = false,
  scroll = true,
  scrollRef,
  onRefresh,
  footer,
  locked = false,
  centered = false,
  contentStyle,
  automationId,
  children,
}: Props) => {
  const navigation = useNavigation();
  const isBackLocked = useIsLocked(backDisabled);
  const insets = useCustomSafeAreaInsets();
  const { keyboardShown } = useKeyboard();
  const { backgroundChampDefault } = useTheme().colorThemeTokens;
  const [isRefreshing, setRefreshing] = useState(false);
  const keyboardScroll = useKeyboardScroll();
  const followsContent = useIsLow() && scroll;
  const screenRef = useRef<ViewInstance>(null);
  const titleRef = useRef<ViewInstance>(null);

  const hasHeader = Boolean(title || right) || back !== 'none';
  const bottom = keyboardShown ? Sizing.spacer.base : insets.bottom;

  const { steps, goBack, question } = useBackSteps(() => {
    if (onLeave) onLeave();
    else if (back !== 'none' && navigation.canGoBack()) navigation.goBack();
  });

  const refresh = () => {
    setRefreshing(true);
    void onRefresh?.()
      .catch(log)
      .finally(() => setRefreshing(false));
  };

  const pressBackKey = () => {
    if (isBackLocked) return true;
    // On the first screen the default applies, which exits the application.
    if (!onBack && !onLeave && !navigation.canGoBack()) return false;
    goBack();
    return true;
  };

  useEffect(() => focusScreen(screenRef.current, titleRef.current), []);

  return (
    <View
      ref={screenRef}
      style={[styles.fill, { backgroundColor: backgroundChampDefault }]}
      {...testID(automationId)}
    >
      <BackSteps value={steps}>
        <BackKey onPress={pressBackKey} {...{ onBack, hasEntries, leaveQuestion }} />
        <KeyboardAvoidingView behavior="padding" style={[styles.fill, { paddingTop: insets.top }]}>
          {hasHeader ? (
            <ScreenHeader
              title={title}
              details={details}
              titleRef={titleRef}
              back={back}
              backDisabled={isBackLocked}
              onBack={goBack}
              right={right}
              hidden={headerHidden}
            />
          ) : null}
          {scroll ? (
            <ScrollView
              ref={scrollRef}
              {...keyboardScroll}
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              refreshControl={onRefresh && <RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
              contentContainerStyle={[
                styles.content,
                { paddingBottom: footer && !followsContent ? FADE_HEIGHT : bottom },
                centered && styles.centered,
                locked && styles.locked,
                contentStyle,
              ]}
            >
              {children}
              {footer && followsContent ? <View style={styles.buttons}>{footer}</View> : null}
            </ScrollView>
          ) : (
            <View style={[styles.fill, centered && styles.centered, locked && styles.locked, contentStyle]}>
              <KeyboardRoom value>{children}</KeyboardRoom>
            </View>
          )}
          {footer && !followsContent ? (
            <View style={[styles.buttons, styles.footer, { paddingBottom: bottom }]}>
              {scroll ? <FooterFade /> : null}
              {footer}
            </View>
          ) : null}
        </KeyboardAvoidingView>
      </BackSteps>
      <LeaveQuestion {...question} />
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: Sizing.spacer.base, paddingTop: Sizing.spacer.small },
  centered: { justifyContent: 'center' },
  locked: { pointerEvents: 'none' },
  buttons: { gap: Sizing.spacer.small, paddingTop: Sizing.spacer.small },
  footer: { paddingHorizontal: Sizing.spacer.base },
});
