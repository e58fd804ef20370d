import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Paper } from '@/ui/layout/Paper';
import { Sizing } from '@/ui/theme/sizing';
import { LabelValue } from './LabelValue';

type Row = ComponentProps<typeof LabelValue>;

/** What else the row needs comes third. */
export type Fact = [
  label: string | null | undefined,
  value: Row['value'],
  row?: Omit<Row, 'label' | 'value'>,
];

interface Props {
  rows?: readonly Fact[];
  /** More rows. */
  children?: ReactNode;
}

/** What there is to know of something: labels and values in one card. A row that lacks either is left out. */
export const Facts = ({ rows = [], children }: Props) => (
  <Paper style={styles.card}>
    {rows.map(([label, value, row]) =>
      label && value ? <LabelValue key={label} label={label} value={value} {...row} /> : null,
    )}
    {children}
  </Paper>
);

const styles = StyleSheet.create({
  card: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.extraSmall },
});
