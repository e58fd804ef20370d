/*
 * Lays out a title with optional details below it, and an optional value beside them. An empty
 * string counts as absent and renders nothing, while the text "0" is shown.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  title: string;
  details?: string;
  value?: string;
}

/** A read-only limit. Rows share one `Paper`. */
export const LimitRow = ({ title, details, value }: Props) => (
  <View style={styles.row}>
    <View style={styles.texts}>
      <Text>{title}</Text>
      {details ? (
        <Text variant="P12" tone="secondary">
          {details}
        </Text>
      ) : null}
    </View>
    {value ? <Text variant="P16Bold">{value}</Text> : null}
  </View>
);

/**
 * `texts` takes the width that is left, which keeps the value at the row's end.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    paddingHorizontal: Sizing.spacer.base,
    paddingVertical: Sizing.spacer.medium,
  },
  texts: { flex: 1 },
});
