/*
 * Mounts `Screen` in a real native stack and checks how it is left and where the focus lands. Each
 * test pushes a form over a first screen, so there is somewhere to go back to.
 */
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { TextInput } from 'react-native';
import { expect, test, vi } from 'vitest';
import { useBackPress } from '@/ui/navigation/useBackPress';
import { Screen } from './Screen';

const Stack = createNativeStackNavigator();

/** Opens a form over a first screen, whose own `onBack` must not be called. */
const openForm = (props: ComponentProps<typeof Screen>) => {
  const navigation = createNavigationContainerRef();
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Home">
          {() => <Screen back="none" onBack={() => expect.unreachable()} />}
        </Stack.Screen>
        <Stack.Screen name="Form">{() => <Screen title="Form" {...props} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  // Pushed after the first render, when the container is ready. `act` completes the effects before
  // a test looks at the result.
  act(() => navigation.dispatch(StackActions.push('Form')));
};

const isFormOpen = () => screen.queryByText('Form') !== null;
const pressBackKey = () => fireEvent.keyDown(window, { key: 'Escape' });
const pressBackControl = () => {
  // With `back: 'none'` there is no control, and pressing does nothing. The query throws on
  // several matches, so the form may show only one button.
  const control = screen.queryByRole('button');
  if (control) fireEvent.click(control);
};

// `handled` tells whether `onBack` is passed. If it is, it replaces leaving: the form stays and
// one call is counted. While `backDisabled` is set, neither happens.
test.each([
  { props: {}, handled: false, stays: false, calls: 0 },
  { props: { back: 'close' }, handled: false, stays: false, calls: 0 },
  { props: { back: 'none' }, handled: false, stays: true, calls: 0 },
  { props: { backDisabled: true }, handled: false, stays: true, calls: 0 },
  { props: {}, handled: true, stays: true, calls: 1 },
  { props: { backDisabled: true }, handled: true, stays: true, calls: 0 },
] as const)(
  'the back arrow and the back key behave the same: $props, onBack $handled',
  ({ props, handled, stays, calls }) => {
    for (const goBack of [pressBackControl, pressBackKey]) {
      const onBack = vi.fn();
      openForm({ ...props, onBack: handled ? onBack : undefined });
      goBack();
      expect([isFormOpen(), onBack.mock.calls.length]).toEqual([stays, calls]);
      // Both ways of going back run in one test. Without this the first form would still be in the
      // document, and looking up its title would find two.
      cleanup();
    }
  },
);

/**
 * Returning true reports the press as handled, so the screen's own handler must not run.
 */
const Search = () => {
  useBackPress(() => true);
  return null;
};

test("a back handler in the content takes priority over the screen's", () => {
  openForm({ children: <Search /> });
  pressBackKey();
  expect(isFormOpen()).toBe(true);
});

test('the title receives focus', () => {
  openForm({});
  expect(document.activeElement).toBe(screen.getByText('Form'));
});

// `focusScreen` runs in an effect of the screen and must leave a focus that the content has
// already taken.
test('an auto-focused field keeps the focus', () => {
  openForm({ children: <TextInput aria-label="Amount" autoFocus /> });
  expect(document.activeElement).toBe(screen.getByLabelText('Amount'));
});
