// Signs the last user in again, with Smart-ID or Mobile-ID, by one press.
import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { resetBiometricLastPerson } from '@/core/configuration/configurationRecord';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { AuthenticationMethods } from '@/core/enumerations';
import { Events, emit, useEventListener } from '@/core/events';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { SHOULD_DELETE_BIO, setItemData } from '@/core/storage';
import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { dispatch, useSelector } from '@/core/store/store';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { useIsCovered } from '@/features/auth/screens/useIsCovered';
import { useWhenConnected } from '@/features/auth/screens/useWhenConnected';
import { VerificationCodeView } from '@/features/signing/VerificationCodeView';
import { t as translate } from '@/i18n/i18n';
import { useNetworkState } from '@/platform/network';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { type KnownUserPress, receiveEarlyPresses } from './earlyPresses';
import { KnownUserScreen } from './KnownUserScreen';
import { useChangeMethod } from './useChangeMethod';

/**
 * Taken out of the enumeration to serve as computed keys below.
 */
const { sID, mID, bio } = AuthenticationMethods;

const logInActions = {
  [sID]: 'Known user - Smart-ID login',
  [mID]: 'Known user - Mobile-ID login',
  [bio]: 'Known user - Biometric login ',
};

/** Announces a pending card payment: the sign-in that follows also authenticates the user for it. */
const useCardPaymentNotice = () => {
  const { showToast } = useModalProvider();
  useEventListener(Events.MASTERCARD_PENDING_PAYMENTS, () => {
    // Open modals are closed first, then the toast announces what the next sign-in is for.
    emit(Events.CLOSE_MODAL);
    void showToast(translate('paymentConfirmForm.mastercardPayment.identify'), ToastStyle.INFO);
    dispatch({ type: 'AUTH_MASTERCARD_FLOW', payload: { masterCardAuth: true } });
  });
};

/**
 * Presses reach the same actions by two ways: from the screen drawn here, and from WelcomeBack,
 * which passes on those made while the application was loading.
 */
export const AuthenticationKnownUserView = () => {
  const navigation = useNavigation();
  const lastPerson = useConfiguration('lastPerson');
  const { startLastKnownAuthentication, cancel } = useAuthenticationApi();
  const { inProgress, cancellationFinished, verificationCode } = useAuthenticationStateSelector();
  const isDown = useSelector(({ misc }) => misc.appDownTime);
  // Null means that the connection hasn't been determined yet; both true and false count as known.
  const isNetworkKnown = useNetworkState().isConnected !== null;
  const whenConnected = useWhenConnected();
  const changeMethod = useChangeMethod();
  const isCovered = useIsCovered();
  const method = lastPerson?.authenticationMethod;

  useCardPaymentNotice();

  // Does nothing unless the stored method is biometrics. The deletion flag is written to storage
  // without being awaited, and the person's record is reset right after.
  const forgetBiometricKey = useEffectEvent(() => {
    if (method !== bio) return;
    // The phone's user is forgotten, so their biometric key has to be deleted too.
    void setItemData(SHOULD_DELETE_BIO, 'true');
    resetBiometricLastPerson();
  });
  // Runs once, at mount: a method that becomes biometric later doesn't delete the key.
  useEffect(() => forgetBiometricKey(), []);

  const logIn = () =>
    whenConnected(() => {
      // A missing method is logged under the biometric entry, so the lookup always finds a text.
      registerMatomoEvent('Authentication', logInActions[method ?? bio]);
      startLastKnownAuthentication();
    });
  // The keys are the names that KnownUserPress carries, so a new kind of press needs an entry
  // here.
  const actions = { logIn, changeMethod, chooseLanguage: () => navigation.navigate('Languages') };
  const onPress = (press: KnownUserPress) => actions[press]();

  // Keeps the receiver below registered across renders while each press still runs with the
  // current actions; a plain closure would hold those of the render that registered it.
  const onEarlyPress = useEffectEvent(onPress);
  // Early presses wait until the connection state is known, because logIn depends on it. The
  // function returned by receiveEarlyPresses serves as the cleanup.
  useEffect(
    () => (isNetworkKnown ? receiveEarlyPresses((press) => onEarlyPress(press)) : undefined),
    [isNetworkKnown],
  );

  // The known-user screen stays mounted during a sign-in, and the verification code is added after
  // it only while one is in progress.
  return (
    <>
      <KnownUserScreen
        onPress={onPress}
        canLogIn={!isDown}
        isCancelling={!cancellationFinished}
        isLoggingIn={inProgress}
        isCovered={isCovered}
      />
      {inProgress && (
        <VerificationCodeView code={verificationCode} method={method} onCancel={() => cancel()} />
      )}
    </>
  );
};
