import { directBank } from '@/core/graphql/bank';
import {
  completeRegistration,
  offerKey,
  signOffer,
  startSigningOffer,
} from '@/features/auth/biometrics/registration/keyRegistration';
import { createSignRequest } from '@/features/signing/signSession';
import { settled, wait } from './clock';
import { press } from './user';

/** Has the person sign for a new key. Returns the last step of its registration. */
export const signBiometricKey = async () => {
  const offer = await settled(offerKey(directBank));
  const signature = signOffer(offer);
  await press('Touch sensor');
  const started = await settled(
    startSigningOffer(directBank, offer, {
      biometricSignature: await settled(signature),
      signRequest: createSignRequest('SMARTID'),
    }),
  );
  if (!started.ok) throw new Error('The bank did not start signing the key');
  await wait(2000);
  const { containerId } = started.data;
  return () => completeRegistration(offer.registrationId, containerId ?? '');
};

/** Registers a biometric key for the person who is signed in with Smart-ID, by the application's own steps. */
export const registerBiometricKey = async () => {
  const complete = await signBiometricKey();
  await settled(complete());
  // The bank lists it a little later.
  await wait(1000);
};
