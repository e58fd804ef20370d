/*
 * Lays out a titled group: a heading, an optional line of details and then the children. The title
 * is also the group's accessible name, so it has to make sense without the content.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  title: string;
  /**
   * Left out or empty, it renders no text element at all.
   */
  details?: string;
  /** Draws a line above. */
  isDivided?: boolean;
  children: ReactNode;
}

/** A titled part of a card. */
export const Section = ({ title, details, isDivided = false, children }: Props) => {
  // The colour depends on the current theme, so it is added while rendering; the static styles
  // hold only the line's width and padding.
  const { borderChampToChamp } = useTheme().colorThemeTokens;
  return (
    <View
      role="group"
      aria-label={title}
      style={[styles.section, isDivided && [styles.divided, { borderColor: borderChampToChamp }]]}
    >
      <View>
        <Text role="heading" aria-level={2} variant="P16Bold">
          {title}
        </Text>
        {details ? (
          <Text variant="P12" tone="secondary">
            {details}
          </Text>
        ) : null}
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { gap: Sizing.spacer.small },
  divided: { borderTopWidth: 1, paddingTop: Sizing.spacer.base },
});
