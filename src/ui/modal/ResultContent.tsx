// The body of a modal that tells how something ended.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { uniqueKeys } from '@/core/values';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';
import { Description } from './Description';

export interface ResultBody {
  picture?: ReactNode;
  /** Shown as it is, so it may hold what somebody typed. */
  details?: string;
  /** One for each of several things that have ended. */
  rows?: readonly { text: string; hasFailed: boolean }[];
  /** A text of the application or the bank, whose links and emphasis are rendered. */
  markup?: string;
}

/** The children are the next steps that the result offers. */
export const ResultContent = ({
  picture,
  details,
  rows = [],
  markup,
  children,
}: ResultBody & { children?: ReactNode }) => {
  const keys = uniqueKeys(rows.map(({ text }) => text));
  return (
    <View style={styles.content}>
      {picture ? <View style={styles.picture}>{picture}</View> : null}
      {details || rows.length > 0 || markup ? (
        <Description>
          {details ? (
            <Text variant="L14" testID={AutomationIds.modal.desc}>
              {details}
            </Text>
          ) : null}
          {rows.map(({ text, hasFailed }, index) => (
            <Text key={keys[index]} variant="L14" tone={hasFailed ? 'error' : undefined}>
              {text}
            </Text>
          ))}
          {markup ? <TextContent text={markup} /> : null}
        </Description>
      ) : null}
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.medium },
  picture: { alignItems: 'center', gap: Sizing.spacer.medium },
});
