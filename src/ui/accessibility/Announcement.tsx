import { type ComponentProps, useDeferredValue } from 'react';
import { MotionView } from '@/ui/motion/motion';

/**
 * An error or a notice that a screen reader says as soon as it appears, whatever it is reading. In a browser it says
 * anything else only where the region was there before: use `announce`.
 */
export const Announcement = ({ children, ...view }: ComponentProps<typeof MotionView>) => {
  // Android says what changes in a region, not what a new region holds.
  const isInPlace = useDeferredValue(true, false);
  return (
    <MotionView
      role="alert"
      // Android's view has no such role.
      aria-live="assertive"
      {...view}
    >
      {isInPlace ? children : null}
    </MotionView>
  );
};
