// A text of the bank with its links, or any other content as it is.
import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { useReplaceLinksInMessage } from '@/ui/web/useReplaceLinksInMessage';

export const TextContent = ({ text }: { text: ReactNode }) => {
  const { colorThemeTokens } = useTheme();
  const { replaceLinksInMessage } = useReplaceLinksInMessage();
  if (typeof text !== 'string') return text;
  return (
    <Text style={[Typography.label.L14, { color: colorThemeTokens.textIconPrimary }]}>
      {replaceLinksInMessage(text, undefined, { color: colorThemeTokens.textIconInteractive })}
    </Text>
  );
};
