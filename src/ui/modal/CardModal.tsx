// The bottom card shared by regular and confirm-dismiss modals.

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Paper } from '@/ui/layout/Paper';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { useKeyboardScroll } from '@/ui/layout/useKeyboardScroll';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { AnimatedModal } from './AnimatedModal';
import { ModalScroll } from './ModalScroll';

/**
 * `title` and `header` are separate: the header draws whatever is visible, while the title serves
 * as the window's accessible name, and just when it is a string. A title given as an element
 * leaves the window without a name from here.
 */
interface Props {
  visible: boolean;
  onLeaving: () => void;
  onHidden: () => void;
  title: ReactNode;
  header: ReactNode;
  children: ReactNode;
  footer?: ReactNode;
  /** The children bring their own `ModalScroll`, to pin a button below it. */
  hasOwnScroll?: boolean;
}

/**
 * The body takes one of two routes. With `hasOwnScroll` the children sit in a plain shrinking
 * view; otherwise they go into a `ModalScroll`, which is left out when there are no children. A
 * bare string is wrapped in `Text`, because React Native cannot render a string directly inside a
 * view.
 */
export const CardModal = ({
  visible,
  onLeaving,
  onHidden,
  title,
  header,
  children,
  footer,
  hasOwnScroll,
}: Props) => {
  const keyboardScroll = useKeyboardScroll();
  const { bottom } = useCustomSafeAreaInsets();
  // A falsy header, such as the `false` that `ConfirmDismissModal` passes for `withoutHeader`,
  // drops the margin, so the body starts right at the card's padding.
  const bodyMargin = header ? styles.belowHeader : undefined;
  return (
    <AnimatedModal
      visible={visible}
      onLeaving={onLeaving}
      onHidden={onHidden}
      name={typeof title === 'string' ? title : undefined}
    >
      <View style={[styles.holder, { marginBottom: bottom }]} testID={AutomationIds.modal.window}>
        <Paper borderRadius={Sizing.borderRadius.largeBase} style={styles.card}>
          {header}
          {hasOwnScroll ? <View style={[styles.body, bodyMargin]}>{children}</View> : null}
          {children && !hasOwnScroll ? (
            <ModalScroll {...keyboardScroll} style={bodyMargin}>
              {typeof children === 'string' ? <Text>{children}</Text> : children}
            </ModalScroll>
          ) : null}
          {footer}
        </Paper>
      </View>
    </AnimatedModal>
  );
};

/**
 * `flex-end` puts the card at the bottom of the holder. Both `card` and `body` need `flexShrink`:
 * React Native views do not shrink by default, so tall content would push past the top margin
 * instead of scrolling.
 */
const styles = StyleSheet.create({
  holder: {
    flex: 1,
    justifyContent: 'flex-end',
    marginTop: Sizing.spacer.xxlarge,
    marginHorizontal: Sizing.spacer.base,
  },
  card: {
    flexShrink: 1,
    paddingHorizontal: Sizing.spacer.largeBase,
    paddingVertical: Sizing.spacer.large,
  },
  body: { flexShrink: 1 },
  belowHeader: { marginTop: Sizing.spacer.largeBase },
});
