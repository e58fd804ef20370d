/*
 * Checks when the notice about restricted services appears, using the real store and modal
 * provider with a fake clock. A small component asks for the banner after its renders, while the
 * tests change the disabled sign-in methods, the profile and the sign-in through the store.
 * Passing time without a notice proves its absence.
 */
import { render, screen } from '@testing-library/react';
import { fakeClock, until } from '@tests/clock';
import { useEffect } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { logout } from '@/core/store/authentication';
import { setDisabledAuthMethodsState } from '@/core/store/misc';
import { profileInitialState, selectProfile, setAgreementsLoading } from '@/core/store/profile';
import { dispatch } from '@/core/store/store';
import { ModalProvider } from '@/ui/modal/ModalProvider';
import { useEmergencyBanner } from './EmergencyBanner';

const notice =
  'At present you can only make payments in the mobile bank. Other services are temporarily restricted.';

const Navigator = () => {
  const { showEmergencyBannerIfNeeded } = useEmergencyBanner();
  // Has no dependency list, so it asks again after every render; showing the notice just once is
  // up to the hook.
  useEffect(showEmergencyBannerIfNeeded);
  return null;
};

const draw = () =>
  render(
    <ModalProvider>
      <Navigator />
    </ModalProvider>,
  );

const loadProfile = () => {
  dispatch(selectProfile(profileInitialState.currentProfile));
  dispatch(setAgreementsLoading(false));
};

fakeClock();
// The store outlives a single test, so signing out keeps one test's sign-in from affecting the
// next.
afterEach(() => {
  dispatch(logout());
});

test('the notice shows once per sign-in, after the profile has loaded', async () => {
  dispatch(setDisabledAuthMethodsState({ SMART_ID: true, MOBILE_ID: true }));
  draw();
  await vi.advanceTimersByTimeAsync(2000);
  expect(screen.queryByText(notice)).toBeNull();

  loadProfile();
  await until(() => screen.getByText(notice));
  screen.getByText('OK, understood').click();
  await until(() => expect(screen.queryByText(notice)).toBeNull());
  // A second load within the same sign-in must not bring the notice back.
  loadProfile();
  await vi.advanceTimersByTimeAsync(2000);
  expect(screen.queryByText(notice)).toBeNull();

  // Signing out makes the notice due again, though the component stays mounted.
  dispatch(logout());
  await vi.advanceTimersByTimeAsync(1000);
  loadProfile();
  await until(() => screen.getByText(notice));
});

test('no notice shows while one sign-in method still works', async () => {
  dispatch(setDisabledAuthMethodsState({ SMART_ID: true, MOBILE_ID: false }));
  draw();
  loadProfile();
  await vi.advanceTimersByTimeAsync(2000);
  expect(screen.queryByText(notice)).toBeNull();
});
