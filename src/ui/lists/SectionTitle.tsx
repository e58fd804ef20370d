/*
 * Draws a plain string as a bold level-two heading, with a small space above it and at its sides.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

/** The heading above a group of rows. */
export const SectionTitle = ({ children }: { children: string }) => (
  <Text role="heading" aria-level={2} variant="P16Bold" style={styles.title}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  title: { marginTop: Sizing.spacer.small, paddingHorizontal: Sizing.spacer.small },
});
