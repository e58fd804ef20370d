import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { useReplaceLinksInMessage } from '@/ui/web/useReplaceLinksInMessage';
import { Text } from './Text';

/** A paragraph whose markup (links, bold, lists) is rendered. Anything but a string is shown as it is. */
export const TextContent = ({ text }: { text?: ReactNode }) => {
  const { colorThemeTokens } = useTheme();
  const { replaceLinksInMessage } = useReplaceLinksInMessage();
  if (typeof text !== 'string') return text;
  return (
    <Text variant="L14" style={styles.paragraph}>
      {replaceLinksInMessage(text, undefined, { color: colorThemeTokens.textIconInteractive })}
    </Text>
  );
};

const styles = StyleSheet.create({ paragraph: { flexGrow: 1, flexShrink: 1 } });
