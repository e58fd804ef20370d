import { wait } from '@/core/wait';
import { checkIfBiometricKeysExistOnDatabase } from './deviceBiometrics';

/** In milliseconds. */
const PAUSES = [2000, 4000];

/** The bank may list a new key only after some seconds, so one that is missing is looked for again. Rejects without an answer. */
export const isKeyRegistered = async (accessToken: string) => {
  for (const pause of PAUSES) {
    if ((await checkIfBiometricKeysExistOnDatabase(accessToken)).isTurnedOnServer) return true;
    await wait(pause);
  }
  return (await checkIfBiometricKeysExistOnDatabase(accessToken)).isTurnedOnServer;
};
