// What Android's screen reader is told by the shared components. It knows only React Native's own properties, and its
// user presses without touching what is pressed.
import { expect, test } from 'vitest';
import type { Fiber, View } from './native/viewTree';
import { startAndroid } from './simulator';

const KADRI = '48704152716';

const propsOf = (fiber: Fiber): Record<string, unknown> =>
  // A component's own properties may not reach the phone.
  'type' in fiber && typeof fiber.type === 'string' ? { ...fiber.memoizedProps } : {};

/** The view, or else the nearest around it, that has the property. */
const withProperty = ({ fiber }: View, name: string) => {
  let at: Fiber | null = fiber;
  while (at && propsOf(at)[name] === undefined) at = at.return;
  return at;
};

const told = (view: View, name: string) => {
  const fiber = withProperty(view, name);
  return fiber && propsOf(fiber)[name];
};

const startAtHome = async () => {
  const android = await startAndroid();
  const { see, send, wait, fill, closeModals } = android;
  const activateAtOnce = async (label: string | RegExp) => {
    const view = await see(label);
    send({ ...view, fiber: withProperty(view, 'onClick') ?? view.fiber }, 'topClick');
    await wait(1000);
  };
  const activate = async (label: string | RegExp) => {
    await see(label);
    await wait(1000);
    await activateAtOnce(label);
  };
  await activate('Skip intro');
  await activate('Log in with Smart-ID');
  await fill('Personal code or username', KADRI);
  await activate('Log in');
  await activate('No thanks');
  await wait(5000);
  await closeModals();
  await see('Profile and settings');
  return { ...android, activate, activateAtOnce };
};

test('errors are said and tied to their fields, and only the account in view can be reached', async () => {
  const { see, activate, said } = await startAtHome();
  const position = await see('Position in the list');
  expect(told(position, 'accessibilityValue')).toMatchObject({ text: 'Igapäevane, EUR, 1 / 3' });
  expect(told(await see('Igapäevane'), 'accessibilityState')).toMatchObject({ selected: true });
  expect(told(await see('Reisiraha'), 'accessibilityState')).toMatchObject({ selected: false });
  expect(told(await see('426,80'), 'importantForAccessibility')).toBe('no-hide-descendants');

  await activate('Payment');
  await activate(/New recipient/);
  await activate('Pay');
  expect(told(await see('Amount must be added.'), 'accessibilityLiveRegion')).toBe('assertive');
  expect(said()).toContain('Amount must be added.');
  const { props } = await see('Beneficiary');
  expect(props).toMatchObject({ accessibilityHint: 'This field is required.' });
  expect(props.accessibilityLabelledBy).toBeTruthy();
});

test('a screen reader presses at once what has opened where its user touched the screen before', async () => {
  const { see, press, activateAtOnce } = await startAtHome();
  await press('Payment');
  await press(/New recipient/);
  await activateAtOnce('Pay');
  await see('Amount must be added.');
});

test('whoever presses and types without a touch stays signed in', async () => {
  const { see, activate, fill, wait, texts } = await startAtHome();
  const almostIdle = 13 * 60_000;
  await wait(almostIdle);
  await activate('Payment');
  await activate(/New recipient/);
  await wait(almostIdle);
  await fill('Beneficiary', 'Oskar');
  await wait(almostIdle);
  expect(texts().join()).not.toMatch(/session will end/);
  // The question stands there for the last 70 seconds of the 15 minutes.
  await wait(75_000);
  await see(/Do you wish to continue/);
});
