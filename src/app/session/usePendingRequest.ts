// The pending request that the user must confirm with biometrics.
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { addEventListener, Events } from '@/core/events';
import { useBiometricKeyRegistration } from '@/features/auth/biometrics/registration/BiometricKeyRegistrationProvider';
import { useBiometricAuthentication } from '@/features/auth/biometrics/requests/BiometricAuthenticationProvider';
import {
  hasExpired,
  isFirstArrival,
  letReturn,
  readRequest,
  takeUndecided,
} from '@/features/auth/biometrics/requests/pushedRequest';
import type { PlainTextKey } from '@/i18n/keys';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { openWhenFree } from '@/ui/navigation/unasked';

const SIGN_IN_ENDED = 'settings.biometrics.verification.failure.noLongerWaits';

/** Somebody else has signed in on the phone since. Their session knows nothing of the request, and would cancel it. */
const isForAnother = (personalCode = '') => {
  // With either code missing nothing shows that the person has changed, so the request counts as
  // the present user's.
  const last = getConfiguration().lastPerson?.personalCode;
  return Boolean(personalCode && last && personalCode !== last);
};

/** The request as JSON text. Each stays until it is resolved; the next waits its turn. */
export const usePendingRequest = () => {
  const [pendingBioServiceData, setPendingBioServiceData] = useState<string>();
  const { onBioSign } = useBiometricAuthentication();
  const { onRegisterBiometricKey } = useBiometricKeyRegistration();
  const { showErrorMessage } = useErrorMessages();
  /** Each gives up a request that waits its turn. */
  const turns = useRef<(() => void)[]>([]);

  // Takes a request in and queues it. What is shown changes later, when openWhenFree calls open,
  // whose result tells whether the request was opened or handed back.
  const receive = (request: string) => {
    const read = readRequest(request);
    const { sessionId = '', personalCode, isPayment } = read ?? {};
    // The same request can come both as an event and from the undecided ones. A repeat stops here,
    // before it takes a second turn.
    if (!isFirstArrival(sessionId, request)) return;
    // Belongs to this one request: tellToWait sets it and open reads it later. The end of an
    // expired sign-in is thus told only to a user who was asked to wait for it.
    let isAnnounced = false;
    const say = (text: PlainTextKey) => showErrorMessage(text, { style: ToastStyle.INFO, autoClose: true });
    const open = () => {
      // Checked when the turn comes and not on arrival, because somebody else may sign in while
      // the request waits.
      if (isForAnother(personalCode)) {
        letReturn(sessionId);
        return false;
      }
      // A payment tells of its end itself.
      if (isAnnounced && !isPayment && read && hasExpired(read)) say(SIGN_IN_ENDED);
      setPendingBioServiceData(request);
      return true;
    };
    const tellToWait = () => {
      isAnnounced = true;
      say('requestWaits');
    };
    turns.current.push(openWhenFree(open, { outlivesSession: true, tellToWait }));
  };

  // The listeners below are added once, on mount. As effect events these functions still use the
  // callbacks of the latest render.
  const sign = useEffectEvent((request = '') => onBioSign(request));
  const onReceived = useEffectEvent(receive);
  // Takes up the requests left without a decision. Those that are unreadable or have expired
  // meanwhile are passed over in silence.
  const resume = useEffectEvent(() => {
    for (const request of takeUndecided()) {
      const read = readRequest(request);
      if (read && !hasExpired(read)) receive(request);
    }
  });
  const register = useEffectEvent(() => onRegisterBiometricKey());

  useEffect(() => {
    const subscriptions = [
      addEventListener(Events.START_BIO_AUTHENTICATION, (request) => sign(request)),
      addEventListener(Events.START_BIOMETRIC_VERIFICATION, (request) => onReceived(request)),
      addEventListener(Events.END_BIOMETRIC_VERIFICATION, () => setPendingBioServiceData(undefined)),
      addEventListener(Events.START_BIOMETRIC_KEY_REGISTRATION, () => register()),
    ];
    // Runs after the listeners are in place, so a request that arrives from now on is heard as
    // well.
    resume();
    // On unmount the waiting turns are given up too, or they would later open a request in a
    // component that is gone.
    return () => {
      for (const end of subscriptions) end();
      for (const giveUp of turns.current) giveUp();
    };
  }, []);

  return pendingBioServiceData;
};
