// Opens a sign-in screen as a phone's first one, in front of a demonstration bank.
import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { ConfigurationProvider } from '@/core/configuration/ConfigurationProvider';
import type { LastPerson } from '@/core/configuration/configuration';
import { AuthenticationProvider } from '@/features/auth/AuthenticationProvider';
import { GlobalErrorViewProvider } from '@/ui/errors/GlobalErrorViewProvider';
import { ModalProvider } from '@/ui/modal/ModalProvider';
import { until } from './clock';

export const KADRI: LastPerson = {
  authenticationMethod: 'sid',
  personalCode: '48704152716',
  personalCodeCountry: 'EE',
  phoneNumber: '+37255501001',
  name: 'Kadri Lepik',
};

/**
 * Makes a component, not an element, because the navigator mounts it itself. Once the application
 * goes to Overview, `see('The page Overview')` finds it.
 */
const page = (name: string) => () => <Text>{`The page ${name}`}</Text>;

/**
 * Draws the screen inside the providers and returns what `render` gives, without waiting for
 * anything. `restoreLanguage` yields undefined, so no stored language comes from there.
 */
export const openScreen = (Start: ComponentType) => {
  // Start has to stay the first key: with no `initialRouteName`, the stack opens on the first
  // screen listed.
  const Stack = createNativeStackNavigator({
    screenOptions: { headerShown: false },
    screens: {
      Start,
      Authentication: page('Authentication'),
      Languages: page('Languages'),
      Overview: page('Overview'),
    },
  });
  const Screens = createStaticNavigation(Stack);
  return render(
    <ConfigurationProvider restoreLanguage={async () => undefined}>
      <GlobalErrorViewProvider>
        <AuthenticationProvider>
          <ModalProvider>
            <Screens />
          </ModalProvider>
        </AuthenticationProvider>
      </GlobalErrorViewProvider>
    </ConfigurationProvider>,
  );
};

/**
 * `getByRole` throws until exactly one button has this name, so `until` tries again, and the click
 * goes out only in the try that finds it.
 */
export const press = async (name: string) => {
  await until(() => fireEvent.click(screen.getByRole('button', { name })));
};

/**
 * A string has to be the whole text of one element, a pattern any part of it. Several matches
 * throw just as none does.
 */
export const see = (text: string | RegExp) => until(() => screen.getByText(text));

/**
 * Sets the whole value in one change event, replacing what was there. React ignores the event if
 * the field already has that value.
 */
export const type = async (label: string, value: string) => {
  await until(() => fireEvent.change(screen.getByLabelText(label), { target: { value } }));
};
