// The skeleton of a statement's rows.
import { StyleSheet } from 'react-native';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { Paper } from '@/ui/layout/Paper';
import { fh, Sizing } from '@/ui/theme/sizing';

export const StatementLoader = () => (
  <Paper style={styles.card}>
    <BulletListLoader />
    <BulletListLoader />
    <BulletListLoader />
  </Paper>
);

/** Padding that lets the last rows scroll out from under the keyboard. */
export const listSpace = { paddingHorizontal: Sizing.spacer.base, paddingBottom: fh(250) };

const styles = StyleSheet.create({
  card: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
});
