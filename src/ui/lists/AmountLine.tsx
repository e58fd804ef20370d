import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  /** Texts at the left. */
  children: ReactNode;
  amount: ReactNode;
  /** In points. An amount that leaves the texts less goes under them. */
  narrowestTexts: number;
  /** Between the texts. */
  gap?: number;
}

/** Texts with an amount beside them, or under them where it needs the room. */
export const AmountLine = ({ children, amount, narrowestTexts, gap }: Props) => (
  <View style={styles.line}>
    <View style={[styles.texts, { flexBasis: narrowestTexts, gap }]}>{children}</View>
    {amount}
  </View>
);

const styles = StyleSheet.create({
  line: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: Sizing.spacer.medium,
  },
  texts: { flexGrow: 1, flexShrink: 1 },
});
