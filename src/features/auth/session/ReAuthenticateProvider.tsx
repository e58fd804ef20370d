// Lets any screen re-authenticate the user before it shows a secret.
import { createContext, type PropsWithChildren, use, useEffect } from 'react';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { AuthenticationMethods } from '@/core/enumerations';
import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { getState } from '@/core/store/store';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { PIN_OR_PAN, type Purpose } from '@/features/auth/identification/purpose';
import type { Reauthentication } from '@/features/auth/signIn/lastKnown';
import type { Identity } from '@/features/auth/signIn/outcome';
import { VerificationCodeView } from '@/features/signing/VerificationCodeView';
import { Paper } from '@/ui/layout/Paper';
import { useModalProvider } from '@/ui/modal/ModalProvider';

type Method = Reauthentication['method'];

interface CodeProps {
  method: Method;
  identity: Promise<Identity>;
  onCancel: () => void;
  onClose: () => void;
}

/** Shows the control code until the identification has ended. */
const ControlCode = ({ method, identity, onCancel, onClose }: CodeProps) => {
  // Read from the store rather than passed in, because the overlay opens before the bank has
  // necessarily sent a code.
  const { verificationCode } = useAuthenticationStateSelector();

  useEffect(() => {
    void identity.then(onClose);
  }, [identity, onClose]);

  return (
    <Paper fullHeight>
      <VerificationCodeView code={verificationCode} method={method} onCancel={onCancel} />
    </Paper>
  );
};

type ReAuthenticate = (purpose?: Purpose, method?: Method) => Promise<Identity>;

export const ReAuthenticateContext = createContext<{ reauthenticate: ReAuthenticate }>({
  // A screen outside the provider still renders, and fails only when it asks for a
  // re-authentication.
  reauthenticate: () => {
    throw new Error('ReAuthenticateContext called without Provider being present');
  },
});

export const useReAuthenticate = () => use(ReAuthenticateContext);

export const ReAuthenticateProvider = ({ children }: PropsWithChildren) => {
  const { startReAuthentication, cancel } = useAuthenticationApi();
  const { showFullScreenOverlay } = useModalProvider();

  /** Settles exactly once, and never rejects. */
  const reauthenticate: ReAuthenticate = (purpose = PIN_OR_PAN.NONE, method) =>
    new Promise((resolve) => {
      // Closing the overlay runs onCancel after a success too. This flag tells the two apart, so
      // that a finished identification is not cancelled afterwards.
      let isOver = false;
      // The executor runs at once, so the identification has started before it is decided whether
      // to show a code. Its callback settles this promise.
      const identity = new Promise<Identity>((callback) =>
        startReAuthentication(getState().tokens.accessToken ?? '', { purpose, callback, method }),
      );
      const end = (outcome: Identity) => {
        isOver = true;
        resolve(outcome);
      };
      // Registered before ControlCode adds its own handler to the same promise, so isOver is
      // already true when the overlay closes.
      void identity.then(end);
      // Biometrics have the phone's own prompt, and no control code.
      const usesPrompt = getConfiguration().lastPerson?.authenticationMethod === AuthenticationMethods.bio;
      // A method that the caller names gets the overlay even if the last person uses biometrics.
      if (usesPrompt && !method) return;

      const onCancel = () => {
        if (isOver) return;
        // Comes before cancel, so that the caller gets 'cancelled' whatever outcome the stopped
        // identification may still report.
        end('cancelled');
        cancel();
      };
      // Its promise covers a closing from elsewhere, such as CLOSE_MODAL. After a press on Cancel,
      // onCancel runs a second time and returns at once.
      showFullScreenOverlay(({ onClose }) => (
        <ControlCode
          method={method}
          identity={identity}
          onCancel={() => {
            onCancel();
            onClose();
          }}
          onClose={onClose}
        />
      )).then(onCancel);
    });

  return <ReAuthenticateContext value={{ reauthenticate }}>{children}</ReAuthenticateContext>;
};
