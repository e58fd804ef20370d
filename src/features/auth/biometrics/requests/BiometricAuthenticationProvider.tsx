// Routes pushed sign-in and payment requests to their confirmation screen, including one that arrived while the
// application was closed.

import { createContext, type PropsWithChildren, use, useEffect, useEffectEvent } from 'react';
import { StatusBar } from 'react-native';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { Theme } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { BIOMETRIC_PUSH_NOTIFICATION, getItemData } from '@/core/storage';
import { ALLOW_BIO_AUTH } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { useBiometricType } from '@/features/auth/biometrics/keys/useBiometricType';
import { useTheme } from '@/ui/theme/theme';
import { clearStoredRequest, readStoredRequest } from './pushedRequest';

/**
 * The context's default, so that a request passed on outside the provider fails loudly instead of
 * being lost.
 */
const outsideProvider = () => {
  throw new Error('BiometricAuthentication called without Provider being present');
};

export const BiometricAuthenticationContext = createContext<{ onBioSign: (request: string) => void }>({
  onBioSign: outsideProvider,
});

export const useBiometricAuthentication = () => use(BiometricAuthenticationContext);

/**
 * Wraps the application and offers `onBioSign` to those who receive a request while it runs. On
 * mounting it also looks once for a request stored earlier.
 */
export const BiometricAuthenticationProvider = ({ children }: PropsWithChildren) => {
  const { theme } = useTheme();
  // Called for its effect alone; the result is not used here.
  useBiometricType();

  // Does nothing for null or empty text, so a missing stored request starts no verification.
  const open = (request: string | null) => {
    if (request) emit(Events.START_BIOMETRIC_VERIFICATION, request);
  };

  /** Takes the request as JSON; an empty string means the stored one. */
  const onBioSign = (request: string) => {
    // The stored request is read asynchronously, so the event follows later. A request passed
    // directly is announced at once, but only if the last person has biometrics on.
    if (!request) void getItemData(BIOMETRIC_PUSH_NOTIFICATION).then(open);
    else if (getConfiguration().lastPerson?.bioEnabled) emit(Events.START_BIOMETRIC_VERIFICATION, request);
  };

  // Either opens the stored request or unblocks the automatic sign-in, not both: with a request
  // waiting, the unblocking is left to what handles it, so the two do not compete.
  const resume = async () => {
    const request = await readStoredRequest();
    if (request) {
      open(request);
      return;
    }
    // Runs even though no request was read, so that nothing unusable stays in storage for the next
    // start.
    await clearStoredRequest();
    // Unblocks the returning user's automatic biometric sign-in.
    dispatch({ type: ALLOW_BIO_AUTH });
  };

  // Lets the effect below have no dependencies, and so run on mounting only, while still calling
  // the current `resume`.
  const onResumeDue = useEffectEvent(resume);
  useEffect(() => {
    void onResumeDue();
  }, []);

  return (
    <BiometricAuthenticationContext value={{ onBioSign }}>
      <StatusBar barStyle={theme === Theme.LIGHT ? 'dark-content' : 'light-content'} />
      {children}
    </BiometricAuthenticationContext>
  );
};
