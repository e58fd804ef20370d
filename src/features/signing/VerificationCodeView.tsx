// The control code that a person compares with the one on their phone before entering a PIN.
import CheckIcon from 'lucide/dist/esm/icons/check.mjs';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { AuthenticationMethods } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { SignChannel } from '@/core/signChannel';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { addBackPressListener } from '@/platform/backButton';
import { focusScreen } from '@/platform/focus';
import { useWindowHeight } from '@/platform/windowHeight';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { Icon } from '@/ui/icons/Icon';
import { CustomSafeArea } from '@/ui/layout/safeArea';
import { MotionView, once } from '@/ui/motion/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { fh, fw, SCREEN_HEIGHT, SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { IS_LOW_DISPLAY } from './authForm';
import { BubbleBase } from './BubbleBase';
import { MobileIdLogo, SmartIdLogo, TouchIdLogo } from './methodLogos';

/** The placeholder until the control code arrives. */
export const initialCode = '....';

/** PIN1 identifies a person, PIN2 signs. */
export const VerificationType = { PIN1: 0, PIN2: 1 } as const;
export type VerificationType = (typeof VerificationType)[keyof typeof VerificationType];

/**
 * A signing session names its method by channel, the last sign-in by authentication method. Both
 * are accepted.
 */
type Method = SignChannel | AuthenticationMethods;

interface Props {
  /** Dots until the code is known. */
  code: string;
  /** Called once the view has faded out. The parent then unmounts it. */
  onCancel: () => void;
  /**
   * Chooses the instruction under the code and nothing else.
   */
  type?: VerificationType;
  /** Defaults to the method of the last sign-in. */
  method?: Method;
}

const smartId = { label: 'authentication.smart_id.smartIdShort', Mark: SmartIdLogo } as const;
const mobileId = { label: 'authentication.mobile_id.mobileIdShort', Mark: MobileIdLogo } as const;
const biometrics = { label: 'authentication.biometrics.bioShort', Mark: TouchIdLogo } as const;

/**
 * Members of both enumerations lead to the same three entries. `satisfies` turns a member without
 * an entry into a type error, while the literal label keys stay known to `t`.
 */
const channels = {
  [SignChannel.SMARTID]: smartId,
  [SignChannel.MOBILEID]: mobileId,
  [SignChannel.BIO]: biometrics,
  [AuthenticationMethods.sID]: smartId,
  [AuthenticationMethods.mID]: mobileId,
  [AuthenticationMethods.bio]: biometrics,
} satisfies Record<Method, object>;

/**
 * In milliseconds. It times both the animations and the timer that ends a phase, so a change here
 * keeps them in step.
 */
export const FADE_DURATION = 200;
const clear = { opacity: 0 };
const solid = { opacity: 1 };
/**
 * The panel starts 203 design points below its place, or 24 on a low display, and sinks back to
 * there when leaving.
 */
const lowered = { opacity: 0, transform: `translateY(${fh(IS_LOW_DISPLAY ? 24 : 203)}px)` };
const inPlace = { opacity: 1, transform: 'translateY(0px)' };

/**
 * Leaving is arriving played backwards. `resting` has no styles at all, which looks the same as
 * the end of arriving, so the change between them does not show.
 */
const movements = {
  arriving: {
    text: once({ '0%': clear, '100%': solid }, FADE_DURATION),
    panel: once({ '0%': lowered, '100%': inPlace }, FADE_DURATION),
  },
  leaving: {
    text: once({ '0%': solid, '100%': clear }, FADE_DURATION),
    panel: once({ '0%': inPlace, '100%': lowered }, FADE_DURATION),
  },
  resting: { text: null, panel: null },
} as const;

/** In points of the design. */
const decorations = [
  { name: 'extra large', diameter: 262, left: 188, top: 467 },
  { name: 'large', diameter: 214, left: -120, top: 341 },
  { name: 'medium', diameter: 109, left: 32, top: 650 },
  { name: 'small', diameter: 94, left: 338, top: 122 },
];

/** Digit by digit: a screen reader would otherwise read one number. */
const spokenCode = (code: string) => [...code].join(' ');

/**
 * Goes through phases: 'arriving' turns into 'resting' by a timer, and Cancel or a back press
 * turns either into 'leaving'. `onCancel` is called when the timer of 'leaving' ends, so the
 * parent has to keep the view mounted until then.
 */
export const VerificationCodeView = ({ code, onCancel, type = VerificationType.PIN1, method }: Props) => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  const lastPerson = useConfiguration('lastPerson');
  const isStill = useReducedMotion();
  // The window may have become lower since the start.
  const height = Math.min(SCREEN_HEIGHT, useWindowHeight());
  const [phase, setPhase] = useState<keyof typeof movements>('arriving');

  // The caller's method comes first. When there is no last sign-in either, `channel` is undefined:
  // a check mark takes the logo's place and the heading stays empty.
  const shownMethod = method ?? lastPerson?.authenticationMethod;
  const channel = shownMethod && channels[shownMethod];
  const isLeaving = phase === 'leaving';
  // A screen reader says what changes in a region that was there before, and the bank may have answered at once.
  const shownCode = phase === 'arriving' ? initialCode : code;
  // Reduced motion changes the drawing alone. The phases and their timers run as usual, so the
  // code still appears, and `onCancel` still comes, after 200 ms.
  const movement = movements[isStill ? 'resting' : phase];

  const screen = useRef<ViewInstance>(null);
  useEffect(() => focusScreen(screen.current, null), []);

  // Setting the same phase again changes nothing, so a second press does not restart the timer.
  // With presses at 0 and 150 ms, `onCancel` is called once, at 200 ms.
  const leave = () => setPhase('leaving');

  // The previous attempt's error must not cover the new code, however recent it is.
  useEffect(() => {
    emit(Events.SCREEN_CHANGED);
    emit(Events.DISMISS_ERROR);
  }, []);

  // An effect event, so that the timer calls the latest `onCancel` while its effect depends on
  // `phase` alone. `SignVerificationCodeView` passes a new arrow on each render; as a dependency,
  // that would restart the timer each time.
  const onFadeEnd = useEffectEvent(() => (isLeaving ? onCancel() : setPhase('resting')));
  useEffect(() => {
    // Resting has no end of its own: it lasts until the person leaves.
    if (phase === 'resting') return;
    const end = setTimeout(() => onFadeEnd(), FADE_DURATION);
    // Needed when Cancel comes during the arrival. After a press at 150 ms, the arrival's timer
    // would otherwise fire at 200 ms, find the view leaving and call `onCancel` 50 ms into the
    // fade; the second timer would call it again at 350 ms.
    return () => clearTimeout(end);
  }, [phase]);

  useEffect(() => {
    // Takes the same way out as the Cancel button, fade included. Returning true is how React
    // Native's back handling marks a press as dealt with.
    const subscription = addBackPressListener(() => {
      setPhase('leaving');
      return true;
    });
    return () => subscription.remove();
  }, []);

  // The bubbles lie outside both moving views, so they are removed as the leaving starts;
  // otherwise they would stay in full color over the sinking panel. The corners are round only
  // while the phase is not 'resting'.
  return (
    <View ref={screen} style={[styles.screen, { height }]} {...testID('pin-screen')}>
      <MotionView
        style={[
          styles.panel,
          { backgroundColor: colorThemeTokens.backgroundChamp300 },
          phase !== 'resting' && styles.rounded,
          movement.panel,
        ]}
      />
      {!isLeaving &&
        decorations.map(({ name, diameter, left, top }) => (
          <BubbleBase
            key={name}
            diameter={diameter}
            fillColor={colorThemeTokens.backgroundChampTransparent}
            bubbleStyles={{ position: 'absolute', left: fw(left), top: fh(top) }}
          />
        ))}
      <MotionView style={[styles.text, movement.text]}>
        <CustomSafeArea style={styles.content}>
          <View style={styles.message} aria-live="polite">
            <SmallBubble color={colorThemeTokens.backgroundChamp400}>
              {channel ? (
                <View style={styles.mark}>
                  <channel.Mark color={colorThemeTokens.textIconPrimary} />
                </View>
              ) : (
                <Icon icon={CheckIcon} />
              )}
            </SmallBubble>
            <Text role="heading" variant="P16Bold" style={styles.channel}>
              {channel && t(channel.label)}
            </Text>
            <Text
              role="status"
              aria-label={spokenCode(shownCode)}
              variant="h1"
              style={styles.code}
              {...testID('pin-verification-code')}
            >
              {shownCode}
            </Text>
            <Text align="center" style={styles.instruction} {...testID('verification-pin-desc')}>
              {t(
                type === VerificationType.PIN1
                  ? 'verification.pin1.description'
                  : 'verification.pin2.description',
              )}
            </Text>
          </View>
          <TransparentButton title={t('button.cancel')} handleClick={leave} />
        </CustomSafeArea>
      </MotionView>
    </View>
  );
};

/**
 * `overflow` cuts off the lowered panel and the bubbles that reach past the edges. The code's size
 * is 72 down to a screen width of about 302; a width of 280 gives 280 / 4.2, about 66.7.
 */
const styles = StyleSheet.create({
  screen: { position: 'absolute', top: 0, left: 0, right: 0, overflow: 'hidden' },
  panel: { ...StyleSheet.absoluteFill },
  rounded: { borderRadius: 50 },
  text: { flex: 1 },
  content: { flex: 1, justifyContent: 'space-between', paddingBottom: Sizing.spacer.xxlarge },
  message: { alignItems: 'center', paddingTop: Sizing.spacer.xxlarge },
  mark: { width: 24, height: 24 },
  channel: { marginTop: Sizing.spacer.small },
  // The whole code has to be compared, also on a page enlarged to twice its size.
  code: { fontSize: Math.min(72, SCREEN_WIDTH / 4.2) },
  instruction: { marginHorizontal: Sizing.spacer.largeBase },
});
