// The pale bubbles behind the sign-in methods. They move aside when a form opens.
import { StyleSheet } from 'react-native';
import { ANIMATION_DURATION, getBubbleScaleTransform, getMoveTransform } from '@/features/signing/authForm';
import { BubbleBase } from '@/features/signing/BubbleBase';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { display } from '@/ui/theme/display';
import { fh, fw } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/** Resting positions in design points; travel in parts of the screen. */
const bubbles = [
  { name: 'extra large', diameter: 214, left: -120, top: 200, way: { x: 0.02, y: -0.33 }, scale: 1 },
  { name: 'large', diameter: 109, left: 32, top: 650, way: { x: 0, y: -0.62 }, scale: 0.38 },
  { name: 'medium', diameter: 94, left: 338, top: 122, way: { x: -0.04, y: -0.02 }, scale: 0.85 },
  { name: 'small', diameter: 94, left: 255, top: 309, way: { x: 0, y: -0.05 }, scale: 1 },
];

export const GreyBubbles = ({ isFormOpen }: { isFormOpen: boolean }) => {
  const { colorThemeTokens } = useTheme();
  const movement = useTransition(['transform'], ANIMATION_DURATION);
  const progress = isFormOpen ? 1 : 0;
  return bubbles.map(({ name, diameter, left, top, way, scale }) => (
    <MotionView
      key={name}
      style={[
        styles.bubble,
        movement,
        {
          left: fw(left),
          top: fh(top),
          zIndex: isFormOpen ? 0 : -1,
          transform: [
            ...getMoveTransform(progress, display.width * way.x, display.height * way.y),
            ...getBubbleScaleTransform(progress, scale),
          ],
        },
      ]}
    >
      <BubbleBase fillColor={colorThemeTokens.backgroundChampTransparent} diameter={diameter} />
    </MotionView>
  ));
};

const styles = StyleSheet.create({ bubble: { position: 'absolute', pointerEvents: 'none' } });
