// Lets a signed-in user register this phone's biometric key with the bank.

import { createContext, type PropsWithChildren, use, useEffect } from 'react';
import { isElsewhere, rootNavigation } from '@/banking/navigation/rootNavigation';
import { useAction } from '@/banking/requests/useAction';
import { useAftermath } from '@/banking/requests/useAftermath';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { Events, emit } from '@/core/events';
import { setBiometricsToggleLoading } from '@/core/store/misc';
import { currentSession } from '@/core/store/session';
import { dispatch } from '@/core/store/store';
import { whenActive } from '@/core/whenActive';
import { setSkipBioKeyDeletion } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { useSigning } from '@/features/signing/useSigning';
import { t } from '@/i18n/i18n';
import { announce } from '@/platform/announce';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { watchNewDecisions } from '@/ui/navigation/decisions';
import { completeRegistration, offerKey, signOffer, startSigningOffer } from './keyRegistration';
import { track, useRegistrationMessages } from './registrationMessages';

/** Neither a registered key nor a failed registration is followed by another offer. */
const NO_MORE_OFFERS = 3;

const NAME = 'settings.biometrics.toggleTitle.android';

/** Returns a check for whether the user has gone on to something else since. The offer after the sign-in closes by itself. */
const watchPlace = () => {
  const route = rootNavigation.isReady() ? rootNavigation.getCurrentRoute() : undefined;
  const hasOpenedMore = watchNewDecisions();
  return () =>
    hasOpenedMore() || (route !== undefined && route.name !== 'BiometricLogin' && isElsewhere(route.key));
};

const outsideProvider = () => {
  throw new Error('Biometric key registration called without Provider being present');
};

export const BiometricKeyRegistrationContext = createContext<{ onRegisterBiometricKey: () => void }>({
  onRegisterBiometricKey: outsideProvider,
});

export const useBiometricKeyRegistration = () => use(BiometricKeyRegistrationContext);

/**
 * Resolves with undefined when the step has failed, once the user has been told, and when they have signed out
 * meanwhile.
 */
const runStep = async <Result,>(step: Promise<Result>, explain: (error: unknown) => Promise<void>) => {
  const session = currentSession();
  try {
    const result = await step;
    return session.aborted ? undefined : result;
  } catch (error) {
    if (!session.aborted) await explain(error);
    return undefined;
  }
};

export const BiometricKeyRegistrationProvider = ({ children }: PropsWithChildren) => {
  const { closeAllOpenModals } = useModalProvider();
  const { sign } = useSigning();
  const { tell } = useAftermath();
  const { onOfferFailed, onPhoneSignatureFailed, onNotSigned, onCompletionFailed } =
    useRegistrationMessages();

  // The application may have been stopped in the middle of a registration.
  useEffect(() => {
    void setSkipBioKeyDeletion(false);
  }, []);

  const registration = useAction(async (bank) => {
    const session = currentSession();
    const hasLeftOffer = watchPlace();
    const offer = await runStep(offerKey(bank), async (error) =>
      hasLeftOffer() ? tell({ name: t(NAME) }, { kind: 'refused' }) : onOfferFailed(error),
    );
    if (!offer) return;
    if (hasLeftOffer()) return tell({ name: t(NAME) }, { kind: 'prepared' });
    closeAllOpenModals();
    const biometricSignature = await runStep(signOffer(offer), onPhoneSignatureFailed);
    if (!biometricSignature) return;

    closeAllOpenModals();
    // The system's biometric prompt may still be in front.
    await whenActive();
    if (session.aborted) return;
    const signing = await sign({
      start: (signRequest) => startSigningOffer(bank, offer, { biometricSignature, signRequest }),
    });
    if (session.aborted) return;
    if (signing.status !== 'signed') return onNotSigned(signing);

    track('Biometric registration succeeded');
    const hasLeft = watchPlace();
    const completion = bank.waitFor(() => completeRegistration(offer.registrationId, signing.containerId));
    const isCompleted = await runStep(completion, onCompletionFailed);
    if (session.aborted) return;
    changeConfiguration({ biometricsLoginOfferedCount: NO_MORE_OFFERS });
    if (!isCompleted) return;
    if (hasLeft()) return tell({ name: t(NAME) }, { kind: 'made' });
    emit(Events.OPEN_PROFILE_SETTINGS_SHEET, SettingsSteps.SUB_SETTINGS);
    // Others see it in the settings.
    announce(`${t(NAME)}: ${t('settings.biometrics.toggleDetails.androidOn')}`);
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
