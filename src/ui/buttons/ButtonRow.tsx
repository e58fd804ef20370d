import { Children, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';

/** A footer's lesser buttons side by side, so that they cover less of the screen. Those that don't fit wrap. */
export const ButtonRow = ({ children }: { children: ReactNode }) =>
  Children.toArray(children).length > 0 ? (
    <View style={styles.row}>
      {Children.map(children, (button) => (button ? <View style={styles.place}>{button}</View> : null))}
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Sizing.spacer.small },
  place: { flexGrow: 1, minWidth: 88, maxWidth: '100%' },
});
