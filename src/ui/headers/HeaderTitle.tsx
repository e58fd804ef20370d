// The titles in the bars of stack screens.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { testID } from '@/core/testID';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

interface HeaderProps {
  title: string;
  style?: StyleProp<TextStyle>;
}

export const Header = ({ title, style }: HeaderProps) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Text
      role="heading"
      numberOfLines={1}
      style={[styles.header, { color: colorThemeTokens.textIconPrimary }, style]}
    >
      {title}
    </Text>
  );
};

interface HeaderTitleProps {
  /** A text, or an element drawn as it is. */
  title: ReactNode;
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
  const { colorThemeTokens } = useTheme();
  const color = { color: colorThemeTokens.textIconPrimary };
  return (
    <View style={styles.column}>
      {typeof title === 'string' ? (
        <Text
          role="heading"
          numberOfLines={4}
          style={[styles.title, color, titleStyle]}
          {...testID(titleAutomationId)}
        >
          {title}
        </Text>
      ) : (
        title
      )}
      {details ? (
        <Text style={[styles.details, color, detailsStyle]} {...testID(detailsAutomationId)}>
          {details}
        </Text>
      ) : null}
      {extraDetails ? (
        <Text style={[styles.details, color, detailsStyle]} {...testID(extraDetailsAutomationId)}>
          {extraDetails}
        </Text>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { ...Typography.heading.navigationHeader, width: '100%', textAlign: 'center' },
  column: { alignItems: 'center' },
  title: { ...Typography.paragraphText.P16Bold, textAlign: 'center' },
  details: { ...Typography.label.L13, textAlign: 'center' },
});
