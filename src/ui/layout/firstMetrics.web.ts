import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@/ui/theme/sizing';

/** A browser reports them only after the first render, which needn't wait. */
export const firstMetrics = {
  frame: { x: 0, y: 0, width: SCREEN_WIDTH, height: SCREEN_HEIGHT },
  insets: { top: 0, left: 0, bottom: 0, right: 0 },
};
