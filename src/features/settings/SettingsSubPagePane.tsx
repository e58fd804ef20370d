// The settings of the application itself.
import { StyleSheet, View } from 'react-native';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { BiometricsRow } from './BiometricsRow';
import { LogInSettingsRow } from './LogInSettingsRow';
import { useThemeChoice } from './ThemeSettingsPane';
import { themeData } from './themeData';

/**
 * A menu that opens nothing itself: the rows for theme, logging in and language ask the parent for
 * the next step. LogInSettingsRow decides on its own whether it appears, so it is placed here
 * without a condition.
 */
export const SettingsSubPagePane = ({ onButtonPress }: { onButtonPress: (step: SettingsSteps) => void }) => {
  // The language doubles as its row's icon, in capitals: "en" would show as "EN". That text is
  // hidden from screen readers.
  const { t, language } = useTranslation();
  // Picks the entry of themeData that gives the theme row both its details and its icon, so each
  // possible choice needs an entry there.
  const choice = useThemeChoice();

  // Reports the tap and then moves on. LogInSettingsRow does its own reporting, so its callback
  // below only changes the step.
  const openThemes = () => {
    registerMatomoEvent('Settings', 'App theme button clicked');
    onButtonPress(SettingsSteps.THEME);
  };

  return (
    <View style={styles.rows}>
      <Text role="heading" variant="P16Bold" style={styles.heading}>
        {t('settings.appSettings')}
      </Text>
      <SettingsRow
        title="settings.theme.title"
        details={themeData[choice].title}
        icon={<Icon icon={themeData[choice].icon} />}
        onPress={openThemes}
      />
      <BiometricsRow />
      <LogInSettingsRow onPress={() => onButtonPress(SettingsSteps.LOG_IN_SETTINGS)} />
      <SettingsRow
        title="settings.languageSettings"
        icon={
          <Text aria-hidden variant="L14Bold">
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
  heading: { marginVertical: Sizing.spacer.small },
});
