// Light, dark, or the phone's own theme.
import { StyleSheet, View } from 'react-native';
import { chooseTheme, useThemeChoice } from '@/core/device/systemTheme';
import { Theme } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { Pressable } from '@/ui/buttons/Pressable';
import { Checkbox } from '@/ui/form/Checkbox';
import { Icon } from '@/ui/icons/Icon';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { Sizing } from '@/ui/theme/sizing';
import { themeData } from './themeData';

const choose = (choice: Theme) => {
  registerMatomoEvent('Theme', `${choice === Theme.DARK ? 'Dark' : 'Light'} mode turning on`);
  chooseTheme(choice);
};

/**
 * The choice is kept outside the component: a press goes through choose to chooseTheme, and
 * useThemeChoice brings the new value back. That one value drives both the radio state and the
 * checkbox, so they can't disagree. The array fixes the order of the rows, with the automatic
 * theme first, and only that one gets an explanation. The Pressable is the radio for assistive
 * technology; the checkbox inside it has no handler of its own.
 */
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
