// Gives a test a phone with a fingerprint sensor, in front of a demonstration bank of its own.
import { fireEvent, render, screen } from '@testing-library/react';
import type { ReactNode } from 'react';
import { vi } from 'vitest';
import { changeConfiguration, loadConfiguration } from '@/core/configuration/configurationRecord';
import { getDeviceId } from '@/core/device/device';
import { AuthenticatedApolloProvider } from '@/core/graphql/AuthenticatedApolloProvider';
import { setActiveClient } from '@/core/graphql/activeClient';
import { createClient } from '@/core/graphql/client';
import { loadProfiles, profileInitialState, selectProfile } from '@/core/store/profile';
import { dispatch } from '@/core/store/store';
import { AuthenticationProvider } from '@/features/auth/AuthenticationProvider';
import { setSkipBioKeyDeletion } from '@/features/auth/biometrics/keys/deviceBiometrics';
import {
  completeRegistration,
  offerKey,
  signOffer,
  startSigningOffer,
} from '@/features/auth/biometrics/registration/keyRegistration';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { SigningProvider } from '@/features/signing/SigningProvider';
import { createSignRequest } from '@/features/signing/signSession';
import { deleteKeys } from '@/platform/hardwareKey';
import { GlobalErrorViewProvider } from '@/ui/errors/GlobalErrorViewProvider';
import { ModalProvider } from '@/ui/modal/ModalProvider';
import { until } from './clock';
import { connectBank } from './connectBank';

/**
 * The one person these tests sign in. The bank looks the sign-in up by this code, and the store,
 * the configuration and the Smart-ID answers all repeat it, so they have to stay the same.
 */
export const KADRI = '48704152716';

/**
 * getByRole throws while no button, or more than one, has this name, and until tries again after a
 * throw. So a press may be asked for before the button has been drawn.
 */
export const press = async (name: string) =>
  fireEvent.click(await until(() => screen.getByRole('button', { name })));

/**
 * Brings bank, tokens, store and configuration to one signed-in state. The same tokens object goes
 * to keepTokens first and then into the store, so both hold the same session.
 */
const signIn = async (bank: ReturnType<typeof connectBank>) => {
  const tokens = bank.signIn(KADRI);
  await keepTokens(tokens, () => false);
  dispatch({ type: 'AUTH_SUCCESS' });
  dispatch({ type: 'REFRESH_TOKENS', payload: tokens });
  const person = bank.people.find(({ personalCode }) => personalCode === KADRI);
  // The number comes from the first role of the person found by code. Without such a person or
  // role it becomes an empty string, and no error is thrown.
  const profile = {
    ...profileInitialState.currentProfile,
    customerNumber: person?.roles[0]?.customer.number ?? '',
  };
  const agreement = {
    username: person?.username ?? '',
    authenticatedUserCode: KADRI,
    firstName: 'Kadri',
    lastName: 'Lepik',
    agreementId: '',
    customerNumber: profile.customerNumber,
    profiles: [profile],
  };
  // The agreements are loaded before one of their profiles is selected. Both calls get the same
  // profile object, so the selected profile is one of the loaded ones.
  dispatch(loadProfiles([agreement]));
  dispatch(selectProfile(profile));
  changeConfiguration(() => ({
    biometricsLoginOfferedCount: 0,
    lastPerson: {
      authenticationMethod: 'sid',
      personalCode: KADRI,
      personalCodeCountry: 'EE',
      phoneNumber: '',
      name: 'Kadri Lepik',
    },
  }));
};

/** A phone whose owner has just signed in with Smart-ID. */
export const startPhone = async () => {
  // Storage and keys are emptied before anything is read, so that no sign-in or key of an earlier
  // test is found by the steps below.
  localStorage.clear();
  await Promise.all(['biometricSignIn', 'keyStoreTrial'].map(deleteKeys));
  await setSkipBioKeyDeletion(false);
  await loadConfiguration();
  // Has to come before signIn, which takes its tokens from this bank.
  const bank = connectBank();
  await signIn(bank);
  const id = await getDeviceId();
  const client = createClient({ deviceId: id, language: 'en', profileCustomerNumber: '', debugId: '' });
  // Taken once, after the bank is connected. If a test replaces the global fetch later, postToBank
  // still uses this one.
  const { fetch } = globalThis;
  const postToBank = (path: string, body: object) =>
    fetch(`${location.origin}${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });

  return {
    ...bank,
    client,
    /** The requests whose address contains the text. */
    asked: (part: string) => bank.requests.filter(({ url }) => url.includes(part)),
    /** How Smart-ID on the owner's phone answers from now on. */
    ownerAnswers: (answer: string) => postToBank('/demo/phone', { personalCode: KADRI, answer }),
    postToBank,
    open: (screens: ReactNode) =>
      render(
        <GlobalErrorViewProvider>
          <AuthenticationProvider>
            <AuthenticatedApolloProvider id={id}>
              <ModalProvider>
                <SigningProvider>{screens}</SigningProvider>
              </ModalProvider>
            </AuthenticatedApolloProvider>
          </AuthenticationProvider>
        </GlobalErrorViewProvider>,
      ),
    /** Registers the phone's key, as its owner would. */
    registerKey: async () => {
      setActiveClient(client);
      // A promise can't be asked whether it has settled, so the flag gives until something to look
      // at. Once it is set, the await below returns at once.
      const offering = offerKey(client);
      let isOffered = false;
      offering.then(() => {
        isOffered = true;
      });
      await until(() => {
        if (!isOffered) throw new Error('Not offered yet');
      });
      const offer = await offering;
      // Not awaited yet: the signature waits for the press on the sensor below, so an await here
      // would hold up that very press.
      const signing = signOffer(offer);
      await press('Touch sensor');
      const started = await startSigningOffer(offer, await signing, createSignRequest('SMARTID'));
      // Moves the fake clock on by a second, and lets promise callbacks run between its timers,
      // before the registration is completed.
      await vi.advanceTimersByTimeAsync(1000);
      // Completion is asked for also when signing didn't start or gave no container, then with an
      // empty id.
      await completeRegistration(offer.registrationId, (started.ok && started.data.containerId) || '');
    },
  };
};
