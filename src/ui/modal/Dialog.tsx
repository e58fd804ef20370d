import { type ReactNode, useId } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Paper } from '@/ui/layout/Paper';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { useKeyboardScroll } from '@/ui/layout/useKeyboardScroll';
import { Text } from '@/ui/text/Text';
import { IS_TINY, Sizing } from '@/ui/theme/sizing';
import { useIsLow } from '@/ui/theme/useIsLow';
import { AnimatedModal } from './AnimatedModal';
import { Description, DescriptionId } from './Description';
import { type HeaderOptions, ModalHeader } from './ModalHeader';
import { ModalScroll } from './ModalScroll';

export interface DialogOptions extends HeaderOptions {
  withoutHeader?: boolean;
  /** Stays in view while the content scrolls, but for a low window. */
  footer?: ReactNode;
  /** The content brings its own `ModalScroll`, to keep the rest of it in view. */
  hasOwnScroll?: boolean;
}

interface Props extends DialogOptions {
  /** The accessible name, for a dialog without a title. */
  name?: string;
  visible: boolean;
  /** The user has dismissed the dialog. The parent then sets `visible` to false. */
  onClose: () => void;
  /** The dialog has slid out. */
  onHidden?: () => void;
  children: ReactNode;
}

/** A card at the bottom of the screen, over an open sheet too. Its parent renders it for as long as a state lasts. */
export const Dialog = ({
  visible,
  name,
  onClose,
  onHidden,
  withoutHeader = false,
  footer,
  hasOwnScroll = false,
  children,
  ...header
}: Props) => {
  const keyboardScroll = useKeyboardScroll();
  const descriptionId = useId();
  const { bottom } = useCustomSafeAreaInsets();
  const bodyMargin = withoutHeader ? undefined : styles.belowHeader;
  const scrollsWhole = useIsLow() && !hasOwnScroll;
  const top = withoutHeader ? null : <ModalHeader {...header} onClose={onClose} />;
  return (
    <AnimatedModal
      visible={visible}
      onLeaving={() => visible && onClose()}
      onHidden={onHidden}
      name={header.title ?? name}
      describedBy={descriptionId}
    >
      <DescriptionId value={descriptionId}>
        <KeyboardAvoidingView
          behavior="padding"
          style={[styles.holder, { marginBottom: bottom }]}
          testID={AutomationIds.modal.window}
        >
          <Paper borderRadius={Sizing.borderRadius.largeBase} style={styles.card}>
            {scrollsWhole ? null : top}
            {hasOwnScroll ? <View style={[styles.body, bodyMargin]}>{children}</View> : null}
            {(children || scrollsWhole) && !hasOwnScroll ? (
              <ModalScroll {...keyboardScroll} style={!scrollsWhole && bodyMargin}>
                {scrollsWhole ? top : null}
                <View style={scrollsWhole && children ? bodyMargin : undefined}>
                  {typeof children === 'string' ? (
                    <Description>
                      <Text>{children}</Text>
                    </Description>
                  ) : (
                    children
                  )}
                </View>
                {scrollsWhole ? footer : null}
              </ModalScroll>
            ) : null}
            {scrollsWhole ? null : footer}
          </Paper>
        </KeyboardAvoidingView>
      </DescriptionId>
    </AnimatedModal>
  );
};

const styles = StyleSheet.create({
  holder: {
    flex: 1,
    justifyContent: 'flex-end',
    marginTop: Sizing.spacer.xxlarge,
    marginHorizontal: Sizing.spacer.base,
  },
  card: {
    flexShrink: 1,
    paddingHorizontal: IS_TINY ? Sizing.spacer.medium : Sizing.spacer.largeBase,
    paddingVertical: Sizing.spacer.large,
  },
  body: { flexShrink: 1 },
  belowHeader: { marginTop: Sizing.spacer.largeBase },
});
