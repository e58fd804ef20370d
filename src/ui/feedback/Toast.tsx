// The notice that slides in below the header.

import CircleCheckIcon from 'lucide/dist/esm/icons/circle-check.mjs';
import CircleAlertIcon from 'lucide/dist/esm/icons/circle-exclamation-point.mjs';
import InfoIcon from 'lucide/dist/esm/icons/info.mjs';
import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { type Ref, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Announcement } from '@/ui/accessibility/Announcement';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { AboveWindows } from '@/ui/layout/AboveWindows';
import { useSlidePhase } from '@/ui/modal/useSlidePhase';
import { fadeIn, fadeOut } from '@/ui/motion/fading';
import { MotionView, once } from '@/ui/motion/motion';
import { useReducedMotion } from '@/ui/motion/useReducedMotion';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';
import { useNoticePlace } from './useNoticePlace';
import { useReadingTime } from './useReadingTime';

/**
 * The numbers differ from those of `NotificationType`: 0 is success here and info there. Both
 * types are the union 0 | 1 | 2 | 3, so the compiler accepts one in place of the other.
 */
export const ToastStyle = { SUCCESS: 0, INFO: 1, WARNING: 2, ERROR: 3 } as const;
export type ToastStyle = (typeof ToastStyle)[keyof typeof ToastStyle];

type Look = { icon: IconSource; background: keyof ColorTokens; accent: keyof ColorTokens };

/**
 * Has a name of its own because it is also the fallback for a type that isn't in the table.
 */
const success: Look = { icon: CircleCheckIcon, background: 'successBackground', accent: 'successContent' };
const looks: Record<number, Look> = {
  [ToastStyle.SUCCESS]: success,
  [ToastStyle.INFO]: { icon: InfoIcon, background: 'infoBackground', accent: 'infoContent' },
  [ToastStyle.WARNING]: {
    icon: TriangleAlertIcon,
    background: 'warningBackground',
    accent: 'warningContent',
  },
  [ToastStyle.ERROR]: { icon: CircleAlertIcon, background: 'errorBackground', accent: 'errorContent' },
};

/**
 * Shared by the animations and `useSlidePhase`, which must agree: a phase shorter than the
 * animation would remove the toast in the middle of its slide.
 */
const SLIDE_DURATION = 300;
const inPlace = { transform: 'translateX(0%)' };
/**
 * Comes in from the right and goes out to the left, so it crosses the screen in one direction.
 */
const slideIn = once({ '0%': { transform: 'translateX(100%)' }, '100%': inPlace }, SLIDE_DURATION);
const slideOut = once({ '0%': inPlace, '100%': { transform: 'translateX(-100%)' } }, SLIDE_DURATION);

export interface ToastHandle {
  /** Slides the toast out, as its close button does. */
  hide: () => void;
}

interface Props {
  visible: boolean;
  onHidden?: () => void;
  onLeaving?: () => void;
  message: string;
  type?: ToastStyle;
  closeable?: boolean;
  /**
   * When false, the toast stays until it is closed by its button, its handle or its owner.
   */
  autoClose?: boolean;
  /** In seconds. */
  autoCloseTimeout?: number;
  ref?: Ref<ToastHandle>;
}

export const Toast = ({
  visible,
  onHidden,
  onLeaving,
  message,
  type = ToastStyle.SUCCESS,
  closeable = true,
  autoClose = true,
  autoCloseTimeout = 5,
  ref,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  const isStill = useReducedMotion();
  // The timer, the close button and the handle all go through `close`, so each of them plays the
  // same leaving animation before the toast is gone.
  const { phase, close } = useSlidePhase({ visible, duration: SLIDE_DURATION, onLeaving, onHidden });
  // Passes false while the toast is hidden, when there is no element to place.
  const { top, onLayout } = useNoticePlace(phase !== 'hidden');

  // Has no dependency list, so the handle is renewed after each render and `hide` calls the
  // current `close`.
  useImperativeHandle(ref, () => ({ hide: close }));

  // Gets undefined unless the toast is fully open, so the time spent sliding in doesn't count as
  // reading time. The default of 5 seconds becomes 5000.
  useReadingTime(phase === 'open' && autoClose ? autoCloseTimeout * 1000 : undefined, close);

  // Has to stay below the hooks, which React needs to run in the same order on each render, hidden
  // or not.
  if (phase === 'hidden') return null;
  const { icon, background, accent } = looks[type] ?? success;
  // With reduced motion the toast fades in place. `enter` is used for every phase but `leaving`,
  // so going from sliding in to open leaves the style unchanged and doesn't start the animation
  // again.
  const enter = isStill ? fadeIn : slideIn;
  const leave = isStill ? fadeOut : slideOut;
  return (
    <AboveWindows>
      <MotionView onLayout={onLayout} style={[styles.toast, { top }, phase === 'leaving' ? leave : enter]}>
        <View style={[styles.accent, { backgroundColor: colorThemeTokens[accent] }]} />
        <Announcement style={[styles.box, { backgroundColor: colorThemeTokens[background] }]}>
          <Icon icon={icon} color={colorThemeTokens[accent]} />
          <Text variant="P14" style={styles.message} testID={AutomationIds.modal.desc}>
            {message}
          </Text>
          {closeable && (
            <IconButton
              icon={XIcon}
              size={20}
              label={t('info.closeButton')}
              onPress={close}
              automationId={AutomationIds.modal.dismiss}
            />
          )}
        </Announcement>
      </MotionView>
    </AboveWindows>
  );
};

/**
 * The accent is drawn before the box and so lies behind it. With a height of 64 and `bottom: -2`
 * it sticks out 2 below, and a box of at least 64 hides the rest. If the box's minimum height were
 * lower, the accent would show above it as well. Its `left` and `right` repeat the toast's
 * padding, because absolute positioning ignores that padding.
 */
const styles = StyleSheet.create({
  toast: { position: 'absolute', left: 0, right: 0, zIndex: 10, paddingHorizontal: Sizing.spacer.base },
  /** Only its bottom edge shows under the box. */
  accent: {
    position: 'absolute',
    left: Sizing.spacer.base,
    right: Sizing.spacer.base,
    bottom: -2,
    height: 64,
    borderRadius: Sizing.borderRadius.largeBase,
  },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    padding: Sizing.spacer.base,
    borderRadius: Sizing.borderRadius.largeBase,
  },
  message: { flex: 1, marginHorizontal: Sizing.spacer.medium },
});
