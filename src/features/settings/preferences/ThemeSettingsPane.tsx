// Light, dark, or the phone's own theme.
import { StyleSheet, View } from 'react-native';
import { getSystemTheme } from '@/core/device/systemTheme';
import { Theme } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { AUTOMATIC_THEME_SELECTED, setItemData, THEME } from '@/core/storage';
import { setAutomaticThemeSelected, setTheme } from '@/core/store/misc';
import { dispatch, useSelector } from '@/core/store/store';
import { Pressable } from '@/ui/buttons/Pressable';
import { Checkbox } from '@/ui/form/Checkbox';
import { Icon } from '@/ui/icons/Icon';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { Sizing } from '@/ui/theme/sizing';
import { themeData } from './themeData';

const choose = (choice: Theme) => {
  registerMatomoEvent('Theme', `${choice === Theme.DARK ? 'Dark' : 'Light'} mode turning on`);
  const isAutomatic = choice === Theme.AUTOMATIC;
  const theme = isAutomatic ? getSystemTheme() : choice;
  dispatch(setTheme(theme));
  dispatch(setAutomaticThemeSelected(isAutomatic));
  void setItemData(THEME, theme);
  void setItemData(AUTOMATIC_THEME_SELECTED, isAutomatic);
};

export const useThemeChoice = () =>
  useSelector(({ misc }) => (misc.automaticThemeSelected ? Theme.AUTOMATIC : misc.theme));

export const ThemeSettingsPane = () => {
  const choice = useThemeChoice();
  return (
    <View role="radiogroup" style={styles.rows}>
      {[Theme.AUTOMATIC, Theme.LIGHT, Theme.DARK].map((theme) => (
        <Pressable key={theme} role="radio" aria-checked={theme === choice} onPress={() => choose(theme)}>
          <StateWithIcon
            title={themeData[theme].title}
            details={theme === Theme.AUTOMATIC ? 'settings.theme.automaticInfo' : undefined}
            icon={<Icon icon={themeData[theme].icon} />}
            hideRightIcon
            rightSideElement={<Checkbox isPartOfRow seablue checked={theme === choice} />}
          />
        </Pressable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  rows: { gap: Sizing.spacer.small, padding: Sizing.spacer.base },
});
