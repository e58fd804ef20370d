// Every UI component in all its states. Development builds only.

import { NavigationContainer, NavigationIndependentTree } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { showTheme } from '@/core/device/systemTheme';
import { Theme } from '@/core/enumerations';
import { Tab, TabRow } from '@/ui/buttons/Tab';
import { Toggle } from '@/ui/form/Toggle';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Buttons } from './Buttons';
import { Fields } from './Fields';
import { Frames } from './Frames';
import { Notices } from './Notices';
import { Rows } from './Rows';
import { Shapes } from './Shapes';
import { Windows } from './Windows';

/**
 * The order here is the order of the tabs, and a tab is known by its index in this list: Buttons
 * is 0, Windows is 6. A new section needs only an entry here. The names double as React keys, so
 * they must differ.
 */
const sections = [
  { name: 'Buttons', Section: Buttons },
  { name: 'Rows', Section: Rows },
  { name: 'Fields', Section: Fields },
  { name: 'Notices', Section: Notices },
  { name: 'Shapes', Section: Shapes },
  { name: 'Frames', Section: Frames },
  { name: 'Windows', Section: Windows },
] as const;

/**
 * Keeps no state of its own. The toggle reads the theme in force and hands the wish to showTheme,
 * so it moves once useTheme reports the change.
 */
const ThemeSwitch = () => {
  const { theme } = useTheme();
  return (
    <Toggle
      label="Dark theme"
      value={theme === Theme.DARK}
      onChange={(isDark) => showTheme(isDark ? Theme.DARK : Theme.LIGHT)}
    />
  );
};

const Specimens = () => {
  const [shown, setShown] = useState(0);
  // The fallback covers an index outside the list, which the type of an indexed read may allow
  // for. The capital letter matters: JSX would take a lowercase name for a built-in element.
  const Section = (sections[shown] ?? sections[0]).Section;
  return (
    <Screen title="Gallery" back="none" right={<ThemeSwitch />} scroll={false}>
      <TabRow contentContainerStyle={styles.tabs}>
        {sections.map(({ name }, index) => (
          <Tab key={name} title={name} tab={index} activeTab={shown} onPress={setShown} />
        ))}
      </TabRow>
      <ScrollView key={shown} contentContainerStyle={styles.section}>
        <Section />
      </ScrollView>
    </Screen>
  );
};

/**
 * A stack with a single screen, so that hooks such as useNavigation find a navigator when
 * Specimens or a component inside it calls them.
 */
const Stack = createNativeStackNavigator();

/**
 * The independent tree lets this container be mounted inside the app's own one, which React
 * Navigation otherwise refuses. The stack's bar is hidden because Specimens draws its title
 * through Screen.
 */
export const Gallery = () => (
  <NavigationIndependentTree>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Gallery" component={Specimens} options={{ headerShown: false }} />
      </Stack.Navigator>
    </NavigationContainer>
  </NavigationIndependentTree>
);

const styles = StyleSheet.create({
  tabs: { paddingHorizontal: Sizing.spacer.base },
  section: { padding: Sizing.spacer.base },
});
