// The start-up sequence, up to the first screen.

import { useEffect, useEffectEvent, useState } from 'react';
import { changeConfiguration, loadConfiguration } from '@/core/configuration/configurationRecord';
import { dumpStorageAfterNativeInstall } from '@/core/device/deviceState';
import { log, noop } from '@/core/values';
import { wait } from '@/core/wait';
import { endSession } from '@/features/auth/session/endSession';
import { setLanguageFromStorage } from '@/i18n/languages';
import { getNetworkState } from '@/platform/network';
import { hideSplashScreen } from '@/platform/splash';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { tryLongSessionLogin } from './longSessionLogin';

/** After this timeout the user signs in manually. */
const LONGEST_WAIT = 10_000;

const signInSilently = async () => {
  // A new installation must not reuse the previous one's long session.
  await dumpStorageAfterNativeInstall().catch(noop);
  await tryLongSessionLogin().catch(endSession);
};

/** True until it is known whether a user is signed in. */
export const useStartUp = () => {
  const { showErrorMessage } = useErrorMessages();
  const [isStarting, setIsStarting] = useState(true);

  const startUp = useEffectEvent(() => {
    const start = async () => {
      const signIn = Promise.race([signInSilently(), wait(LONGEST_WAIT)]);
      await setLanguageFromStorage().catch(log);
      await loadConfiguration();
      await signIn;
      changeConfiguration({ initializing: false });
      setIsStarting(false);
      await hideSplashScreen();
      const { isConnected } = await getNetworkState();
      if (isConnected === false) showErrorMessage('errors.noConnection');
    };
    start().catch(log);
  });
  useEffect(() => startUp(), []);

  return isStarting;
};
