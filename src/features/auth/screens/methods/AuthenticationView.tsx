// The sign-in screen.
import { Suspense, useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { checkIfTimeHasPassed } from '@/core/clock';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { AuthenticationMethods, BiometricsType, PersonalCodeCountry } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { testID } from '@/core/testID';
import { PIN_OR_PAN, useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { getBiometricsType } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { BottomText } from '@/features/auth/screens/BottomText';
import { LoginDisabledView } from '@/features/auth/screens/LoginDisabledView';
import { GreyBubbles } from '@/features/auth/screens/returning/GreyBubbles';
import { useWhenConnected } from '@/features/auth/screens/useWhenConnected';
import { OAUTH_CLIENT_ID } from '@/features/auth/tokens/oauthClient';
import { activateBackend, Backend } from '@/features/auth/tokens/tokenExchange';
import { type AuthFormType, MAGIC, MOBILE_ID, SMART_ID } from '@/features/signing/authForm';
import { useTranslation } from '@/i18n/useTranslation';
import { focusScreen } from '@/platform/focus';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { clipped } from '@/ui/theme/clipped';
import { WINDOW_HEIGHT } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { AuthenticationFormContainer } from './AuthenticationFormContainer';
import { AuthenticationHeader } from './AuthenticationHeader';
import { MagicBubble } from './developmentSignIn';
import { BioBubble, MobileIdBubble, SmartIdBubble } from './MethodBubbles';

/**
 * Biometrics has no entry, because `startBioAuth` reports its own event. A type without an entry
 * is reported under its own value.
 */
const choices: Partial<Record<AuthFormType, string>> = {
  [MOBILE_ID]: 'Mobile-ID button click',
  [SMART_ID]: 'Smart-ID button click',
  [MAGIC]: 'Magic login button click',
};

export const AuthenticationView = () => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  const { bottom } = useCustomSafeAreaInsets();
  const { startBiometric, leaveBiometric } = useAuthenticationApi();
  const lastPerson = useConfiguration('lastPerson');
  const disabledAuthMethod = useConfiguration('disabledAuthMethod');
  const { inProgress, bioInProgress } = useAuthenticationStateSelector();
  const isDown = useSelector(({ misc }) => misc.appDownTime);
  const whenConnected = useWhenConnected();
  const { showToast } = useModalProvider();
  const [biometricsType, setBiometricsType] = useState<BiometricsType>();
  // Kept apart from `isFormOpen`: closing changes only the flag, so the type still tells which
  // bubble must shrink back and which form is sliding away.
  const [formType, setFormType] = useState<AuthFormType>();
  const [isFormOpen, setIsFormOpen] = useState(false);

  // A failed query counts as no biometrics. Without the second handler a rejection would leave the
  // type undefined and the loader on screen for good.
  useEffect(() => {
    getBiometricsType().then(setBiometricsType, () => setBiometricsType(BiometricsType.none));
  }, []);

  const screen = useRef<ViewInstance>(null);
  // Runs again once the type is known, because the loader is shown until then and the ref has no
  // view to focus on the first run.
  useEffect(() => focusScreen(screen.current, null), [biometricsType]);

  // This return has to stay below the hooks above, which React needs to run in the same order on
  // each render.
  if (!biometricsType) return <FullScreenLoader />;

  // Needs both sides: the phone supports biometrics, and the last person has enabled it.
  const hasBiometrics = biometricsType !== BiometricsType.none && Boolean(lastPerson?.bioEnabled);
  // True when both main methods are off and biometrics offers no way in either. With no last
  // person stored and both methods off, the comparison with `bio` and `!hasBiometrics` both hold,
  // so `LoginDisabledView` is shown. `isDown` plays no part here; it disables bubbles but leaves
  // them visible.
  const isNobodyLetIn =
    disabledAuthMethod.MOBILE_ID &&
    disabledAuthMethod.SMART_ID &&
    lastPerson?.authenticationMethod !== AuthenticationMethods.bio &&
    !hasBiometrics;

  // Biometric sign-in is left before the form opens, so that the two do not run side by side.
  // React batches the two state changes, so the chosen bubble starts to move in the same render in
  // which the form opens.
  const handleAuthBubbleClick = (type: AuthFormType) => {
    registerMatomoEvent('Authentication', choices[type] ?? type);
    leaveBiometric();
    setFormType(type);
    setIsFormOpen(true);
  };

  const startBioAuth = () => {
    registerMatomoEvent('Authentication', `Biometrics choosen - ${biometricsType}`);
    // An expired period ends here with a message, before the connection is checked or the backend
    // is chosen. The form methods remain usable.
    if (checkIfTimeHasPassed(lastPerson?.bioEnabledTimer))
      return void showToast(t('authentication.biometrics.periodOver'), ToastStyle.INFO);
    whenConnected(() => {
      // A second press while biometric sign-in is running does nothing. The check is needed
      // because a loading bubble is not disabled and still accepts presses.
      if (bioInProgress) return;
      // The backend is selected before the sign-in that is started with its client id. The
      // fallbacks below serve the types: the bubble is rendered only if `lastPerson` exists with
      // biometrics enabled.
      activateBackend(Backend.OAUTH2);
      startBiometric(
        OAUTH_CLIENT_ID,
        lastPerson?.personalCode ?? '',
        lastPerson?.personalCodeCountry ?? PersonalCodeCountry.EE,
        PIN_OR_PAN.NONE,
      );
    });
  };

  // The props shared by the form methods. `shouldAnimate` stays true for the last chosen type
  // after closing, but `AuthBubble` combines it with `isFormOpen`, so that bubble then returns to
  // its place.
  const bubble = (type: AuthFormType) => ({
    shouldAnimate: formType === type,
    isFormOpen,
    isBiometricSignInAllowed: hasBiometrics,
    handleClick: handleAuthBubbleClick,
  });

  // The header is removed during a sign-in, and its back arrow and Back key handler go with it;
  // cancelling is then up to the control code view. The bubbles stay mounted under an open form,
  // where the chosen one serves as the backdrop, and are hidden from screen readers so that only
  // the form is read. The form container comes last so that it is drawn over them.
  return (
    <View
      ref={screen}
      style={[styles.screen, { backgroundColor: colorThemeTokens.backgroundChamp300 }]}
      {...testID('login-selection-screen')}
    >
      {!inProgress && (
        <AuthenticationHeader isFormOpen={isFormOpen} onFormClosed={() => setIsFormOpen(false)} />
      )}
      {isNobodyLetIn ? (
        <LoginDisabledView />
      ) : (
        <>
          <View style={StyleSheet.absoluteFill} aria-hidden={isFormOpen}>
            {MagicBubble && (
              <Suspense fallback={null}>
                <MagicBubble {...bubble(MAGIC)} />
              </Suspense>
            )}
            <MobileIdBubble {...bubble(MOBILE_ID)} disabled={disabledAuthMethod.MOBILE_ID || isDown} />
            <SmartIdBubble {...bubble(SMART_ID)} disabled={disabledAuthMethod.SMART_ID || isDown} />
            {hasBiometrics && (
              <BioBubble
                biometricsType={biometricsType}
                isFormOpen={isFormOpen}
                loading={bioInProgress}
                disabled={isDown}
                handleClick={startBioAuth}
              />
            )}
            <GreyBubbles isFormOpen={isFormOpen && !inProgress} />
            <View style={[styles.foot, { bottom }]}>
              <BottomText
                text={t('authentication.loginText')}
                linkText={t('authentication.becomeClient')}
                link={t('authentication.onboardingLink')}
                shouldBeVisible={!isFormOpen}
              />
              <BottomText
                linkText={t('authentication.privacyPolicy')}
                link={t('authentication.privacyPolicyLink')}
                shouldBeVisible={!isFormOpen}
              />
            </View>
          </View>
          <AuthenticationFormContainer formType={formType} isActive={isFormOpen} />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, minHeight: WINDOW_HEIGHT, ...clipped },
  foot: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
});
