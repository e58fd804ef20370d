// The pale bubbles behind the sign-in methods. They move aside when a form opens.
import { StyleSheet } from 'react-native';
import { ANIMATION_DURATION, getBubbleScaleTransform, getMoveTransform } from '@/features/signing/authForm';
import { BubbleBase } from '@/features/signing/BubbleBase';
import { getAnimationPoints } from '@/ui/layout/screenHelpers';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { fh, fw } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/** Resting positions in design points; travel in percent of the screen. */
const bubbles = [
  { name: 'extra large', diameter: 214, left: -120, top: 200, way: { x: 2, y: -33 }, scale: 1 },
  { name: 'large', diameter: 109, left: 32, top: 650, way: { x: 0, y: -62 }, scale: 0.38 },
  { name: 'medium', diameter: 94, left: 338, top: 122, way: { x: -4, y: -2 }, scale: 0.85 },
  { name: 'small', diameter: 94, left: 255, top: 309, way: { x: 0, y: -5 }, scale: 1 },
];

/**
 * Moves each bubble between its resting place and its place beside an open form. The "large" one,
 * for example, rests at 32 by 650 design points, then travels 62 percent upwards and takes the
 * scale 0.38.
 */
export const GreyBubbles = ({ isFormOpen }: { isFormOpen: boolean }) => {
  const { colorThemeTokens } = useTheme();
  // Only the transform is animated; zIndex switches at once.
  const movement = useTransition(['transform'], ANIMATION_DURATION);
  // Just the two end states: the transition supplies the values in between, so nothing is rendered
  // for each step.
  const progress = isFormOpen ? 1 : 0;
  return bubbles.map(({ name, diameter, left, top, way, scale }) => {
    const { x, y } = getAnimationPoints(way.x, way.y);
    return (
      <MotionView
        key={name}
        style={[
          styles.bubble,
          movement,
          {
            left: fw(left),
            top: fh(top),
            zIndex: isFormOpen ? 0 : -1,
            transform: [...getMoveTransform(progress, x, y), ...getBubbleScaleTransform(progress, scale)],
          },
        ]}
      >
        <BubbleBase fillColor={colorThemeTokens.backgroundChampTransparent} diameter={diameter} />
      </MotionView>
    );
  });
};

/**
 * The bubbles are decoration and must let touches through to the controls they overlap, above all
 * with a form open, when their zIndex rises from -1 to 0.
 */
const styles = StyleSheet.create({ bubble: { position: 'absolute', pointerEvents: 'none' } });
