// Has the user sign something: starts the signature, shows its control code and waits for the outcome.
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useState } from 'react';
import type { SignChannel } from '@/core/signChannel';
import { useSigningMethodSelector } from '@/core/store/selectors';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import {
  createSignRequest,
  SigningError,
  type SignObject,
  type SignRequest,
  SignStatus,
  waitForSignature,
} from './signSession';
import { VerificationCodeView, VerificationType } from './VerificationCodeView';

/** Stands in the code's place until the bank has answered. */
export const initialPin = '....';

const MESSAGE_DELAY = 500;

interface Props {
  /** Hands the bank what is to be signed. */
  startSigning: (signRequest: SignRequest) => Promise<SignObject>;
  /** Replaces the method with which the user signs by default. */
  forcedSignMethod?: SignChannel;
  onSuccess: (containerId: string) => void;
  onError: (error: SigningError) => void;
  onCancel: () => void;
  /** The view has to go without an outcome; the user has been told why. */
  onHide: () => void;
}

export const SignVerificationCodeView = ({
  startSigning,
  forcedSignMethod,
  onSuccess,
  onError,
  onCancel,
  onHide,
}: Props) => {
  const client = useApolloClient();
  const { showErrorMessage } = useErrorMessages();
  const signingMethod = useSigningMethodSelector();
  const [channel] = useState(forcedSignMethod ?? signingMethod);
  const [code, setCode] = useState(initialPin);

  const sign = async (isOver: () => boolean) => {
    const started = await startSigning(createSignRequest(channel));
    if (isOver()) return;
    if (started.status === SignStatus.COULD_NOT_FIND_CUSTOMER) {
      onHide();
      setTimeout(() => showErrorMessage('paymentsView.bulkConfirmation.couldNotFindCustomer'), MESSAGE_DELAY);
      return;
    }
    if (started.status !== SignStatus.SIGNING_STARTED) throw new SigningError('');
    setCode(started.verificationCode ?? '');
    await waitForSignature(client, channel, started.sessionCode ?? '', isOver);
    if (!isOver()) onSuccess(started.containerId ?? '');
  };

  useEffect(() => {
    let isGone = false;
    sign(() => isGone).catch((error: Error) => {
      if (!isGone) onError(error instanceof SigningError ? error : new SigningError(error.message));
    });
    return () => {
      isGone = true;
    };
  }, []);

  return (
    <VerificationCodeView code={code} onCancel={onCancel} type={VerificationType.PIN2} method={channel} />
  );
};
