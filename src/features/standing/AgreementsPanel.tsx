/*
 * Lays out a titled panel with an optional element beside the heading and optional content under
 * it. Without children it is just the header, which is how the pane shows its button when there
 * are no rows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

interface Props {
  title: string;
  rightSideElement?: ReactNode;
  children?: ReactNode;
}

export const AgreementsPanel = ({ title, rightSideElement, children }: Props) => (
  <Paper style={styles.panel}>
    <View style={styles.header}>
      <Text role="heading" variant="P16Bold" style={styles.title}>
        {title}
      </Text>
      {rightSideElement}
    </View>
    {children}
  </Paper>
);

/**
 * The title takes the free width and so pushes the side element to the edge. The minimum height
 * keeps the header from shrinking when there is no button.
 */
const styles = StyleSheet.create({
  panel: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
  header: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.small, minHeight: MIN_TOUCH_SIZE },
  title: { flex: 1, paddingVertical: Sizing.spacer.macro },
});
