// The header of a `Screen`: a back control, a centred title, and an action on the right.

import ArrowLeftIcon from 'lucide/dist/esm/icons/arrow-left.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { HeaderIconButton } from '@/ui/headers/HeaderRow';
import { HeaderTitle } from '@/ui/headers/HeaderTitle';
import { Icon } from '@/ui/icons/Icon';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';
import { HEADER_HEIGHT, IS_TINY, Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

/**
 * The arrow and the cross share `onBack` and the automation id and differ in icon and label. With
 * `none` the left side stays in place, empty.
 */
export type BackControl = 'arrow' | 'close' | 'none';

interface Props {
  /**
   * A string makes the title's view one accessible element, while a node leaves its own parts
   * reachable. Without a title the view still takes the middle, so `right` keeps to its edge.
   */
  title?: ReactNode;
  /**
   * Shown with a title, and dropped without one.
   */
  details?: string;
  titleRef?: Ref<ViewInstance>;
  back: BackControl;
  backDisabled?: boolean;
  onBack: () => void;
  right?: ReactNode;
  hidden?: boolean;
}

export const ScreenHeader = ({
  title,
  details,
  titleRef,
  back,
  backDisabled,
  onBack,
  right,
  hidden,
}: Props) => {
  const spoken = useSpokenText();
  const { t } = useTranslation();
  const sliding = useTransition(['minHeight'], 400);

  // The hooks above must run before this return, since React needs the same hooks in each render.
  // The bar stays mounted as the same `MotionView`, so its `minHeight` can slide between
  // `HEADER_HEIGHT` and 0. `styles.hidden` comes last to override the height in `styles.bar`.
  if (hidden) return <MotionView style={[styles.bar, sliding, styles.hidden]} />;
  return (
    <MotionView style={[styles.bar, sliding]}>
      <View style={styles.side}>
        {back === 'none' ? null : (
          <HeaderIconButton
            label={back === 'close' ? t('info.closeButton') : spoken('back')}
            disabled={backDisabled}
            onPress={onBack}
            automationId={AutomationIds.backArrow}
          >
            <Icon icon={back === 'close' ? XIcon : ArrowLeftIcon} />
          </HeaderIconButton>
        )}
      </View>
      <View ref={titleRef} accessible={typeof title === 'string'} style={styles.title}>
        {title ? <HeaderTitle title={title} details={details} /> : null}
      </View>
      {/* A tiny screen needs the empty side for whole words. */}
      {right || !IS_TINY ? <View style={styles.side}>{right}</View> : null}
    </MotionView>
  );
};

/**
 * Both sides have the same minimum width and the title takes the rest, which centres it until one
 * side grows wider than that.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.macro,
    paddingHorizontal: Sizing.spacer.small,
  },
  hidden: { minHeight: 0 },
  side: { minWidth: MIN_TOUCH_SIZE, alignItems: 'center' },
  title: { flex: 1 },
});
