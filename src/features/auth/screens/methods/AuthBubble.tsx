// One sign-in method: a bubble that grows into the backdrop of its form when chosen.

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { useDelayed } from '@/core/useDelayed';
import {
  ANIMATION_DURATION,
  type AuthFormType,
  getBubbleScaleTransform,
  getMoveTransform,
} from '@/features/signing/authForm';
import { Pressable } from '@/ui/buttons/Pressable';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { Bubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Colors } from '@/ui/theme/palette';
import { SCREEN_WIDTH } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { placeBubble } from './bubbleLayout';

export interface AuthBubbleProps {
  /**
   * Decides the place of the bubble through `placeBubble` and is handed back to `handleClick`, so
   * one handler can serve several bubbles.
   */
  type: AuthFormType;
  Logo: (props: { color: string }) => ReactNode;
  /** Shown while no form is open. */
  shortLabel: string;
  /** Shown while a form is open; also the accessible name. */
  longLabel: string;
  handleClick: (type: AuthFormType) => void;
  /**
   * Part of the layout: `placeBubble` takes it along with the type when it places the bubble.
   */
  isBiometricSignInAllowed: boolean;
  isFormOpen?: boolean;
  /** The form that opens is this bubble's own. */
  shouldAnimate?: boolean;
  /**
   * Changes the colours, removes the shadow and blocks presses. `loading` by itself does not block
   * presses; it replaces the logo and labels with a loader and dims the bubble.
   */
  disabled?: boolean;
  loading?: boolean;
  automationId: string;
}

/** The labels cross-fade in the last quarter of the opening animation and the first quarter of the closing one. */
const LABEL_CHANGE = ANIMATION_DURATION / 4;

export const AuthBubble = ({
  type,
  Logo,
  shortLabel,
  longLabel,
  handleClick,
  isBiometricSignInAllowed,
  isFormOpen = false,
  shouldAnimate = false,
  disabled = false,
  loading = false,
  automationId,
}: AuthBubbleProps) => {
  const { textIconSecondary, backgroundChamp400 } = useTheme().colorThemeTokens;
  const movement = useTransition(['transform'], ANIMATION_DURATION);
  const fading = useTransition(['opacity'], LABEL_CHANGE);
  // Opening waits for three quarters of the movement, closing does not wait. With a duration of
  // 400, for example, the labels would fade from 300 to 400 on opening and from 0 to 100 on
  // closing.
  const showsLongLabel = useDelayed(isFormOpen, isFormOpen ? ANIMATION_DURATION - LABEL_CHANGE : 0);

  const { side, left, top, touchArea, logo, labelTop, open } = placeBubble(type, isBiometricSignInAllowed);
  // The target of the animation, not its current position: it jumps between 0 and 1, and
  // `movement` makes the change of transform gradual. A bubble that was not chosen stays at 0,
  // although its label still changes with `isFormOpen`.
  const progress = isFormOpen && shouldAnimate ? 1 : 0;
  const contentColour = disabled ? textIconSecondary : Colors.primary.white;
  // Both labels stay mounted at the same spot and differ in opacity alone, which is what lets one
  // fade out while the other fades in.
  const label = (text: string, isShown: boolean) => (
    <MotionView style={[styles.label, fading, { opacity: isShown ? 1 : 0 }]}>
      <Text variant="P16Bold" align="center" style={[styles.labelText, { color: contentColour }]}>
        {text}
      </Text>
    </MotionView>
  );

  // The outer view moves everything, while the scale applies to an inner view with just the shadow
  // and the shape, so the logo and the text travel along without growing. The label strip is as
  // wide as the screen and centred on the bubble: with a side of 120 and a screen of 400 its left
  // is (120 - 400) / 2 = -140, which puts its middle at 60. The drawing is hidden from screen
  // readers, and the `Pressable` beside it is the one element that they announce.
  return (
    <MotionView
      style={[
        styles.place,
        movement,
        { left, top, width: side, height: side, transform: getMoveTransform(progress, open.dx, open.dy) },
      ]}
      {...testID(automationId)}
    >
      <View aria-hidden>
        <MotionView style={[movement, { transform: getBubbleScaleTransform(progress, open.scale) }]}>
          {!disabled && <View style={[styles.shadow, { borderRadius: side / 2 }]} />}
          <Bubble
            color={disabled ? backgroundChamp400 : Colors.primary.brand}
            opacity={loading ? 0.7 : 1}
            sizeConstant={side / SCREEN_WIDTH}
          />
        </MotionView>
        {loading ? (
          <CustomLoader style={StyleSheet.absoluteFill} light />
        ) : (
          <View style={StyleSheet.absoluteFill}>
            <View style={[styles.logo, logo, { left: (side - logo.width) / 2 }]}>
              <Logo color={contentColour} />
            </View>
            <MotionView
              style={[
                styles.labels,
                { top: labelTop, left: (side - SCREEN_WIDTH) / 2 },
                movement,
                { transform: getMoveTransform(progress, 0, open.labelShift) },
              ]}
            >
              {label(shortLabel, !showsLongLabel)}
              {label(longLabel, showsLongLabel)}
            </MotionView>
          </View>
        )}
      </View>
      <Pressable
        role="button"
        aria-label={longLabel}
        aria-busy={loading}
        disabled={disabled || isFormOpen}
        onPress={() => handleClick(type)}
        style={[styles.touchArea, touchArea]}
      />
    </MotionView>
  );
};

/**
 * `touchArea` fixes just the top and bottom edges; the rest comes from `placeBubble`. The labels
 * are positioned absolutely so that they overlap instead of stacking.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute' },
  touchArea: { position: 'absolute', top: 0, bottom: 0 },
  /** Its round box stays inside the outline of the bubble. */
  shadow: { position: 'absolute', inset: 4, boxShadow: '-20px 30px 16px rgba(14, 15, 12, 0.15)' },
  logo: { position: 'absolute' },
  labels: { position: 'absolute', width: SCREEN_WIDTH },
  label: { position: 'absolute', width: '100%' },
  labelText: { letterSpacing: 0.6 },
});
