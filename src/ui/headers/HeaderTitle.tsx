// The centered titles of screen and modal headers.
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { titleRef } from '@/platform/focus';
import { Text } from '@/ui/text/Text';

interface HeaderTitleProps {
  /** A text, or an element rendered as it is. */
  title?: ReactNode;
  /**
   * Left out when empty, as extraDetails is, so no blank line remains under the title.
   */
  details?: string;
  extraDetails?: string;
  titleAutomationId?: string;
  detailsAutomationId?: string;
}

/**
 * Only a text title gets titleRef, the heading role, the limit of four lines and
 * titleAutomationId. With an element as title, that id is not used.
 */
export const HeaderTitle = ({
  title,
  details,
  extraDetails,
  titleAutomationId,
  detailsAutomationId,
}: HeaderTitleProps) => {
  return (
    <View style={styles.column}>
      {typeof title === 'string' ? (
        <Text
          ref={titleRef}
          role="heading"
          numberOfLines={4}
          variant="P16Bold"
          align="center"
          {...testID(titleAutomationId)}
        >
          {title}
        </Text>
      ) : (
        title
      )}
      {details ? (
        <Text variant="L13" align="center" {...testID(detailsAutomationId)}>
          {details}
        </Text>
      ) : null}
      {extraDetails ? (
        <Text variant="L13" align="center">
          {extraDetails}
        </Text>
      ) : null}
    </View>
  );
};

/**
 * Growing takes up the room that the neighbours in a row leave, and shrinking makes a long title
 * wrap instead of pushing them out.
 */
const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
});
