// A text of the bank with its links, or any other content as it is.
import type { ReactNode } from 'react';
import { useTheme } from '@/ui/theme/theme';
import { useReplaceLinksInMessage } from '@/ui/web/useReplaceLinksInMessage';
import { Text } from './Text';

export const TextContent = ({ text }: { text: ReactNode }) => {
  const { colorThemeTokens } = useTheme();
  const { replaceLinksInMessage } = useReplaceLinksInMessage();
  if (typeof text !== 'string') return text;
  return (
    <Text variant="L14">
      {replaceLinksInMessage(text, undefined, { color: colorThemeTokens.textIconInteractive })}
    </Text>
  );
};
