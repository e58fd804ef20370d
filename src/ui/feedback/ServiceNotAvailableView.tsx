// Stands in for the screens of features that this version of the application doesn't have.
import HourglassIcon from 'lucide-react-native/icons/hourglass';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Notice } from './Notice';

/**
 * Paints its own background, the colour against which the default white bubble of `Notice` is
 * meant to show, so `onWhite` stays off.
 */
export const ServiceNotAvailableView = () => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  return (
    <View style={[styles.page, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}>
      <Notice icon={HourglassIcon} title={t('more.title')} details={t('more.details')} />
    </View>
  );
};

/**
 * `flex: 1` centres the notice in the space the parent has to give, so the parent needs a height
 * of its own.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: Sizing.spacer.large },
});
