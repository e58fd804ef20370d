// Lets any screen re-authenticate the user before it shows a secret.
import { createContext, type PropsWithChildren, use, useEffect, useEffectEvent, useRef } from 'react';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { AuthenticationMethods } from '@/core/enumerations';
import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { PIN_OR_PAN, type Purpose } from '@/features/auth/identification/purpose';
import type { Reauthentication } from '@/features/auth/signIn/lastKnown';
import type { Callback } from '@/features/auth/signIn/outcome';
import { VerificationCodeView } from '@/features/signing/VerificationCodeView';
import { Paper } from '@/ui/layout/Paper';
import { useModalProvider } from '@/ui/modal/ModalProvider';

type ViewProps = Pick<Reauthentication, 'method'> & { onCancel: () => void; onSuccess: () => void };

/** Shows the control code until the user has confirmed it. */
export const ReAuthenticateView = ({ method, onCancel, onSuccess }: ViewProps) => {
  const { cancel } = useAuthenticationApi();
  const { verificationCode, inProgress, reauthenticated } = useAuthenticationStateSelector();
  const isOver = useRef(false);

  const finishIfConfirmed = useEffectEvent(() => {
    if (inProgress || !reauthenticated) return;
    isOver.current = true;
    onSuccess();
  });
  useEffect(() => finishIfConfirmed(), [inProgress]);

  const cancelIfRunning = useEffectEvent(() => {
    if (!isOver.current) cancel();
  });
  useEffect(() => () => cancelIfRunning(), []);

  const onCodeCancelled = () => {
    isOver.current = true;
    cancel();
    onCancel();
  };

  return (
    <Paper fullHeight>
      <VerificationCodeView code={verificationCode} method={method} onCancel={onCodeCancelled} />
    </Paper>
  );
};

type ReAuthenticate = (
  purpose?: Purpose,
  callback?: Callback,
  method?: Reauthentication['method'],
) => Promise<void>;

export const ReAuthenticateContext = createContext<{ reauthenticate: ReAuthenticate }>({
  reauthenticate: () => {
    throw new Error('ReAuthenticateContext called without Provider being present');
  },
});

export const useReAuthenticate = () => use(ReAuthenticateContext);

export const ReAuthenticateProvider = ({ children }: PropsWithChildren) => {
  const { startReAuthentication } = useAuthenticationApi();
  const { showFullScreenOverlay } = useModalProvider();

  /**
   * Settled by the overlay with the control code. A biometric user sees the phone's own prompt instead, and the
   * outcome reaches the caller through the callback alone.
   */
  const reauthenticate: ReAuthenticate = (purpose = PIN_OR_PAN.NONE, callback, method) =>
    new Promise((resolve, reject) => {
      const { lastPerson } = getConfiguration();
      startReAuthentication(getState().tokens.accessToken ?? '', { purpose, callback, method });
      if (!lastPerson || (!method && lastPerson.authenticationMethod === AuthenticationMethods.bio)) return;

      showFullScreenOverlay(({ onClose }) => (
        <ReAuthenticateView
          method={method}
          onCancel={() => {
            onClose();
            reject();
          }}
          onSuccess={() => {
            resolve();
            onClose();
          }}
        />
      )).then(reject, reject);
    });

  return <ReAuthenticateContext value={{ reauthenticate }}>{children}</ReAuthenticateContext>;
};
