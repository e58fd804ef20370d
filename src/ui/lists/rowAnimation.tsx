// The entry animation of a list: its first rows slide up.
import { type ReactNode, useEffect, useState } from 'react';
import { MotionView, once } from '@/ui/motion/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';

/** How many rows move. */
export const ITEMS_TO_MOVE_IN = 10;

const DURATION = 900;
const SPACE = 5;

/** Staggered: each row travels further and ends later than the one above it. */
const movements = Array.from({ length: ITEMS_TO_MOVE_IN }, (_, index) =>
  once(
    {
      '0%': { transform: `translateY(${SPACE * index * (index + 1)}px)` },
      '100%': { transform: 'translateY(0px)' },
    },
    (DURATION / ITEMS_TO_MOVE_IN) * (index + 1),
  ),
);

/** Whether the list's entry animation is running. Rows added later are not animated. */
export const useListAppearance = () => {
  const isStill = useReducedMotion();
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), DURATION);
    return () => clearTimeout(timer);
  }, []);
  return !isOver && !isStill;
};

interface Props {
  index: number;
  isAppearing: boolean;
  children: ReactNode;
}

export const AnimatedAppearanceComponentAnimation = ({ index, isAppearing, children }: Props) => (
  <MotionView style={isAppearing && movements[index]}>{children}</MotionView>
);
