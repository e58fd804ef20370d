/*
 * Small, centred text in the secondary tone, for conditions under a form; it accepts a single
 * string, so callers translate first.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

export const FinePrint = ({ children }: { children: string }) => (
  <Text variant="P12" tone="secondary" align="center" style={styles.text}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  text: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
});
