import { type ComponentProps, useDeferredValue } from 'react';
import { MotionView } from '@/ui/motion/motion';

interface Props extends ComponentProps<typeof MotionView> {
  /** Interrupts what is being read, for an error. */
  urgent?: boolean;
}

/** What a screen reader says as soon as it appears or changes. */
export const Announcement = ({ urgent = false, children, ...view }: Props) => {
  // Android says what changes in a region, not what a new region holds.
  const isInPlace = useDeferredValue(true, false);
  return (
    <MotionView
      role={urgent ? 'alert' : 'status'}
      // Android's view has no such role.
      aria-live={urgent ? 'assertive' : 'polite'}
      {...view}
    >
      {isInPlace ? children : null}
    </MotionView>
  );
};
