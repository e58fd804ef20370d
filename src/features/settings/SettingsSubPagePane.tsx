// The settings of the application itself.
import { StyleSheet, Text, View } from 'react-native';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { BiometricsRow } from './BiometricsRow';
import { LogInSettingsRow } from './LogInSettingsRow';
import { useThemeChoice } from './ThemeSettingsPane';
import { themeData } from './themeData';

export const SettingsSubPagePane = ({ onButtonPress }: { onButtonPress: (step: SettingsSteps) => void }) => {
  const { t, language } = useTranslation();
  const { colorThemeTokens } = useTheme();
  const choice = useThemeChoice();

  const openThemes = () => {
    registerMatomoEvent('Settings', 'App theme button clicked');
    onButtonPress(SettingsSteps.THEME);
  };

  return (
    <View style={styles.rows}>
      <Text role="heading" style={[styles.heading, { color: colorThemeTokens.textIconPrimary }]}>
        {t('settings.appSettings')}
      </Text>
      <SettingsRow
        title="settings.theme.title"
        details={themeData[choice].title}
        icon={<Icon name={themeData[choice].icon} />}
        onPress={openThemes}
      />
      <BiometricsRow />
      <LogInSettingsRow onPress={() => onButtonPress(SettingsSteps.LOG_IN_SETTINGS)} />
      <SettingsRow
        title="settings.languageSettings"
        icon={
          <Text aria-hidden style={[Typography.label.L14Bold, { color: colorThemeTokens.textIconPrimary }]}>
            {language.toUpperCase()}
          </Text>
        }
        onPress={() => onButtonPress(SettingsSteps.LANGUAGE_SETTINGS)}
        automationId="language-settings"
      />
    </View>
  );
};

const styles = StyleSheet.create({
  rows: { gap: Sizing.spacer.small, paddingHorizontal: Sizing.spacer.base },
  heading: { ...Typography.paragraphText.P16Bold, marginVertical: Sizing.spacer.small },
});
