// Lets a signed-in user register this phone's biometric key with the bank.

import { createContext, type PropsWithChildren, use, useEffect } from 'react';
import { useBankAction } from '@/banking/requests/useBankAction';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { configurationOperations } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { setBiometricsToggleLoading } from '@/core/store/misc';
import { currentSession } from '@/core/store/session';
import { dispatch } from '@/core/store/store';
import { wait } from '@/core/wait';
import { setSkipBioKeyDeletion } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { useSigning } from '@/features/signing/useSigning';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { completeRegistration, offerKey, signOffer, startSigningOffer } from './keyRegistration';
import { record, useRegistrationMessages } from './registrationMessages';

/** Lets the system's biometric prompt close first. */
const SIGNING_DELAY = 2000;
/** Neither a registered key nor a failed registration is followed by another offer. */
const NO_MORE_OFFERS = 3;

const outsideProvider = () => {
  throw new Error('Biometric key registration called without Provider being present');
};

export const BiometricKeyRegistrationContext = createContext<{ onRegisterBiometricKey: () => void }>({
  onRegisterBiometricKey: outsideProvider,
});

export const useBiometricKeyRegistration = () => use(BiometricKeyRegistrationContext);

export const BiometricKeyRegistrationProvider = ({ children }: PropsWithChildren) => {
  const { closeAllOpenModals } = useModalProvider();
  const { sign } = useSigning();
  const { onOfferFailed, onPhoneSignatureFailed, onSigningFailed, onCompletionFailed } =
    useRegistrationMessages();

  // The application may have been stopped in the middle of a registration.
  useEffect(() => {
    void setSkipBioKeyDeletion(false);
  }, []);

  const registration = useBankAction(async () => {
    const session = currentSession();
    const isOver = () => session.aborted;
    const unlessOver = (explain: (error: unknown) => Promise<void>) => async (error: unknown) => {
      if (!isOver()) await explain(error);
    };

    const offer = await offerKey().catch(unlessOver(onOfferFailed));
    if (!offer || isOver()) return;
    closeAllOpenModals();
    const phoneSignature = await signOffer(offer).catch(unlessOver(onPhoneSignatureFailed));
    if (!phoneSignature || isOver()) return;

    closeAllOpenModals();
    await wait(SIGNING_DELAY);
    if (isOver()) return;
    const signing = await sign({
      start: (signRequest) => startSigningOffer(offer, phoneSignature, signRequest),
    });
    if (isOver()) return;
    if (signing.status === 'cancelled') record('Biometric registration cancelled');
    if (signing.status === 'failed') onSigningFailed(signing);
    if (signing.status !== 'signed') return;

    record('Biometric registration succeeded');
    const isCompleted = await completeRegistration(offer.registrationId, signing.containerId).then(
      () => true,
      unlessOver(onCompletionFailed),
    );
    configurationOperations.setBiometricsLoginOfferedCount(NO_MORE_OFFERS);
    if (!isCompleted) return;
    emit(Events.OPEN_PROFILE_SETTINGS_SHEET, SettingsSteps.SUB_SETTINGS);
  });

  const onRegisterBiometricKey = async () => {
    await setSkipBioKeyDeletion(true);
    await registration.run();
    dispatch(setBiometricsToggleLoading(false));
    void setSkipBioKeyDeletion(false);
  };

  return (
    <BiometricKeyRegistrationContext value={{ onRegisterBiometricKey }}>
      {children}
    </BiometricKeyRegistrationContext>
  );
};
