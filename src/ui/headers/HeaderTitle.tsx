// The centered titles of screen and modal headers.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { testID } from '@/core/testID';
import { Text } from '@/ui/text/Text';

interface HeaderTitleProps {
  /** A text, or an element rendered as it is. */
  title?: ReactNode;
  details?: string;
  extraDetails?: string;
  titleStyle?: StyleProp<TextStyle>;
  detailsStyle?: StyleProp<TextStyle>;
  titleAutomationId?: string;
  detailsAutomationId?: string;
  extraDetailsAutomationId?: string;
}

export const HeaderTitle = ({
  title,
  details,
  extraDetails,
  titleStyle,
  detailsStyle,
  titleAutomationId,
  detailsAutomationId,
  extraDetailsAutomationId,
}: HeaderTitleProps) => {
  return (
    <View style={styles.column}>
      {typeof title === 'string' ? (
        <Text
          role="heading"
          numberOfLines={4}
          variant="P16Bold"
          align="center"
          style={titleStyle}
          {...testID(titleAutomationId)}
        >
          {title}
        </Text>
      ) : (
        title
      )}
      {details ? (
        <Text variant="L13" align="center" style={detailsStyle} {...testID(detailsAutomationId)}>
          {details}
        </Text>
      ) : null}
      {extraDetails ? (
        <Text variant="L13" align="center" {...testID(extraDetailsAutomationId)}>
          {extraDetails}
        </Text>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { width: '100%', justifyContent: 'center' },
  column: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
});
