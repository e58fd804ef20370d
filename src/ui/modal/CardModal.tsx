// The bottom card shared by regular and confirm-dismiss modals.
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Paper } from '@/ui/layout/Paper';
import { useKeyboardScroll } from '@/ui/layout/useKeyboardScroll';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { AnimatedModal } from './AnimatedModal';

interface Props {
  visible: boolean;
  onLeaving: () => void;
  onHidden: () => void;
  title: ReactNode;
  borderRadius: number;
  header: ReactNode;
  children: ReactNode;
  footer?: ReactNode;
  /** Rendered inside the modal, so that it stays visible. */
  snackBar: ReactNode;
}

export const CardModal = ({
  visible,
  onLeaving,
  onHidden,
  title,
  borderRadius,
  header,
  children,
  footer,
  snackBar,
}: Props) => {
  const keyboardScroll = useKeyboardScroll();
  return (
    <AnimatedModal
      visible={visible}
      onLeaving={onLeaving}
      onHidden={onHidden}
      name={typeof title === 'string' ? title : undefined}
    >
      {snackBar}
      <View style={styles.holder} testID={AutomationIds.modal.window}>
        <Paper borderRadius={borderRadius} style={styles.card}>
          {header}
          {children ? (
            <ScrollView
              {...keyboardScroll}
              style={[styles.content, header ? styles.belowHeader : undefined]}
              keyboardShouldPersistTaps="handled"
              showsVerticalScrollIndicator={false}
            >
              {typeof children === 'string' ? <Text>{children}</Text> : children}
            </ScrollView>
          ) : null}
          {footer}
        </Paper>
      </View>
    </AnimatedModal>
  );
};

const styles = StyleSheet.create({
  holder: {
    flex: 1,
    justifyContent: 'flex-end',
    marginTop: Sizing.spacer.xxlarge,
    marginBottom: Sizing.spacer.xlargeBase,
    marginHorizontal: Sizing.spacer.base,
  },
  card: {
    flexShrink: 1,
    paddingHorizontal: Sizing.spacer.largeBase,
    paddingVertical: Sizing.spacer.large,
  },
  content: { flexGrow: 0, flexShrink: 1 },
  belowHeader: { marginTop: Sizing.spacer.largeBase },
});
