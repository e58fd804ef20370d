// Biometric confirmation of a sign-in or a payment started on another device.
import type { StaticScreenProps } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Events, emit } from '@/core/events';
import { ALLOW_BIO_AUTH } from '@/core/store/authentication';
import { dispatch } from '@/core/store/store';
import { BiometricConfirmationView } from './BiometricConfirmationView';
import { BiometricVerificationView } from './BiometricVerificationView';
import { readRequest } from './pushedRequest';

type Props = StaticScreenProps<{
  /** The request as JSON text. */
  pendingBioServiceData: string;
}>;

export const PendingBiometricServiceView = ({ route }: Props) => {
  const [request] = useState(() => readRequest(route.params.pendingBioServiceData));

  useEffect(() => {
    if (request) return;
    emit(Events.END_BIOMETRIC_VERIFICATION);
    // Unblocks the returning user's automatic biometric sign-in.
    dispatch({ type: ALLOW_BIO_AUTH });
  }, [request]);

  if (!request) return null;
  return request.isPayment ? (
    <BiometricConfirmationView request={request} />
  ) : (
    <BiometricVerificationView request={request} />
  );
};
