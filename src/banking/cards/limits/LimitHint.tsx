/*
 * Shows its text as a field error or as a quiet secondary line, depending only on `isError`; the
 * caller has to pass the text that fits.
 */
import { StyleSheet } from 'react-native';
import { FieldError } from '@/ui/form/FieldError';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

/** The line under a limit field: its range, or its error. */
export const LimitHint = ({ isError, children }: { isError: boolean; children: string }) =>
  isError ? (
    <FieldError message={children} />
  ) : (
    <Text variant="L12Tight" tone="secondary" style={styles.hint}>
      {children}
    </Text>
  );

const styles = StyleSheet.create({
  hint: { marginVertical: Sizing.spacer.small, paddingHorizontal: Sizing.spacer.base },
});
