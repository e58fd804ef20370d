// The outline of a statement's rows while they are on their way.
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

/** Around a statement's rows: the last ones can be scrolled out from under the keyboard. */
export const listSpace = { paddingHorizontal: Sizing.spacer.base, paddingBottom: fh(250) };

const styles = StyleSheet.create({
  card: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
});
