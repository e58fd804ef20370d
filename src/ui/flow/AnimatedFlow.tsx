import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewInstance, type ViewStyle } from 'react-native';
import { focusStep } from '@/platform/focus';
import { MotionView, once } from '@/ui/motion/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';

interface Props {
  /** The position of the child to show. Absent children count, so they don't shift the steps after them. */
  currentStep: number;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const FADE_DURATION = 250;

/** After a jump over several steps, the new one appears during the last of them. */
const fadeInAfter = (distance: number) =>
  once(
    {
      '0%': { opacity: 0 },
      [`${Math.round(100 - 100 / distance)}%`]: { opacity: 0 },
      '100%': { opacity: 1 },
    },
    FADE_DURATION,
  );

/** Shows one step of a flow at a time. A step is mounted when entered and loses its state when left. */
export const AnimatedFlow = ({ currentStep, children, style }: Props) => {
  const isMotionReduced = useReducedMotion();
  useDoubleTapGuard(currentStep);
  const [move, setMove] = useState({ from: 0, to: currentStep });
  if (move.to !== currentStep) setMove({ from: move.to, to: currentStep });

  const distance = Math.abs(move.to - move.from);
  const fade = distance > 0 && !isMotionReduced ? fadeInAfter(distance) : undefined;

  // Not at the first step: what opens around the flow has the focus.
  const flow = useRef<ViewInstance>(null);
  const focusedStep = useRef(currentStep);
  useEffect(() => {
    if (focusedStep.current !== currentStep) focusStep(flow.current);
    focusedStep.current = currentStep;
  }, [currentStep]);

  return (
    <View ref={flow} style={[styles.fill, style]}>
      {Children.map(children, (step, position) =>
        position === currentStep ? <MotionView style={[styles.fill, fade]}>{step}</MotionView> : null,
      )}
    </View>
  );
};

// Not `flex: 1`, which collapses in a parent that takes its height from its content.
const styles = StyleSheet.create({ fill: { flexGrow: 1, flexShrink: 1 } });
