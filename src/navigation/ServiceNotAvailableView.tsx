// Stands in for the screens of features that this version of the application doesn't have.
import { StyleSheet, Text, View } from 'react-native';
import { useTranslation } from '../i18n/useTranslation';
import { Bubble } from '../ui/Bubble';
import { Icon } from '../ui/icons/Icon';
import { Sizing } from '../ui/sizing';
import { useTheme } from '../ui/theme';
import { Typography } from '../ui/typography';

/**
 * Takes no props, so each place that shows it gets the same icon and texts. Only the theme and the
 * translation vary.
 */
export const ServiceNotAvailableView = () => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  // Colours are known only at render time, so they are laid over the static styles as the last
  // entry of each array, where they win.
  return (
    <View style={[styles.page, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}>
      <Bubble sizeConstant={0.4} color={colorThemeTokens.backgroundWhiteDefault}>
        <Icon name="hourglass" size={48} color={colorThemeTokens.textIconInteractive} />
      </Bubble>
      <Text role="heading" style={[styles.title, { color: colorThemeTokens.textIconPrimary }]}>
        {t('more.title')}
      </Text>
      <Text style={[styles.details, { color: colorThemeTokens.textIconSecondary }]}>{t('more.details')}</Text>
    </View>
  );
};

/**
 * `flex: 1` makes the page fill the room that its parent gives it, without which there would be no
 * height to centre in. The typography is spread first, so that the margins and alignment set here
 * win.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: Sizing.spacer.large },
  title: {
    ...Typography.paragraphText.P22Bold,
    marginTop: Sizing.spacer.largeBase,
    marginBottom: Sizing.spacer.small,
    textAlign: 'center',
  },
  details: { ...Typography.paragraphText.P16, textAlign: 'center' },
});
