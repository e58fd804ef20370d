// The empty state of a search.
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Path, Svg } from '@/platform/svg';
import { Text } from '@/ui/text/Text';
import { SCREEN_HEIGHT, SCREEN_WIDTH } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  /** The search term. */
  result: string;
  /** The default title when absent, none when empty. */
  title?: string;
  /** A text or a translation key, which may contain {{searchTerm}}. */
  details?: string;
  iconWidth?: number;
  style?: StyleProp<ViewStyle>;
}

const emptyGlass =
  'M21.5 21.5 30 30M24 14a10.5 10.5 0 1 1-21 0 10.5 10.5 0 0 1 21 0zM10.5 11v.01M16.5 11v.01M9.75 18.25c2-2.2 5.5-2.2 7.5 0';

export const ResultNotFound = ({
  result,
  title,
  details = 'paymentsSearch.searchDetails',
  iconWidth = 34,
  style,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  const { t, translateMessage } = useTranslation();
  const { textIconPrimary } = colorThemeTokens;
  return (
    <View role="status" style={[styles.column, style]}>
      <Svg width={iconWidth} height={iconWidth} viewBox="0 0 33 33" fill="none" aria-hidden>
        <Path
          d={emptyGlass}
          stroke={textIconPrimary}
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
      {title === '' ? null : (
        <Text variant="P14" align="center" style={styles.title}>
          {title ?? t('paymentsSearch.title')}
        </Text>
      )}
      <Text variant="L12" tone="secondary" align="center" style={styles.details}>
        {translateMessage(details).replace('{{searchTerm}}', () => result)}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  column: {
    alignSelf: 'center',
    alignItems: 'center',
    width: SCREEN_WIDTH * 0.6,
    marginVertical: SCREEN_HEIGHT * 0.05,
  },
  title: { marginTop: 17 },
  details: { marginTop: 5 },
});
