/*
 * Puts pairs of label and value on a padded card, followed by any children.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Paper } from '@/ui/layout/Paper';
import { LabelValue } from '@/ui/lists/LabelValue';
import { Sizing } from '@/ui/theme/sizing';

/**
 * Null, undefined and false let a caller write a condition in place, and an empty string drops the
 * row too. Labels are also the React keys, so they must differ within a card.
 */
export type Fact = [label: string | null | undefined, value: string | false | null | undefined];

/** A card of labels and values. A row that lacks either is left out. */
export const Facts = ({ rows, children }: { rows: Fact[]; children?: ReactNode }) => (
  <Paper style={styles.card}>
    {rows.map(([label, value]) =>
      label && value ? <LabelValue key={label} label={label} value={value} /> : null,
    )}
    {children}
  </Paper>
);

const styles = StyleSheet.create({
  card: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
});
