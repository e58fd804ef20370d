/*
 * Draws each given text as a row of a list, behind a tick.
 */
import CheckIcon from 'lucide/dist/esm/icons/check.mjs';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

/**
 * The text is also the React key, so the texts of one list must differ. The text takes the width
 * left by the icon and wraps there.
 */
export const Benefits = ({ texts }: { texts: string[] }) => (
  <View style={styles.list}>
    {texts.map((text) => (
      <View key={text} style={styles.benefit}>
        <Icon icon={CheckIcon} size={20} tone="interactive" />
        <Text variant="P14" style={styles.text}>
          {text}
        </Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: Sizing.spacer.medium },
  benefit: { flexDirection: 'row', gap: Sizing.spacer.medium },
  text: { flex: 1 },
});
