// Biometric sign-in for the returning user. Starts automatically when allowed.

import { useNavigation } from '@react-navigation/native';
import FingerprintPatternIcon from 'lucide/dist/esm/icons/fingerprint-pattern.mjs';
import ScanFaceIcon from 'lucide/dist/esm/icons/scan-face.mjs';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { AuthenticationMethods, BiometricsType, PersonalCodeCountry } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { dispatch, useSelector } from '@/core/store/store';
import { noop } from '@/core/values';
import { PIN_OR_PAN, useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { getBiometricsType } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { readStoredRequest } from '@/features/auth/biometrics/requests/pushedRequest';
import { useIsCovered } from '@/features/auth/screens/useIsCovered';
import { OAUTH_CLIENT_ID } from '@/features/auth/tokens/oauthClient';
import { useTranslation } from '@/i18n/useTranslation';
import { useNetworkState } from '@/platform/network';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { Icon } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { useTheme } from '@/ui/theme/theme';
import { ChangeMethodButton } from './ChangeMethodButton';
import { KnownUserFrame } from './KnownUserFrame';
import { useChangeMethod } from './useChangeMethod';

/**
 * Needs an entry for each type, because the button looks its title up directly. The entry for none
 * also serves while the type is still unknown.
 */
const logInTitles = {
  [BiometricsType.faceId]: 'authenticationKnownUser.loginWithFaceID',
  [BiometricsType.touchId]: 'authenticationKnownUser.loginWithTouchID',
  [BiometricsType.android]: 'authenticationKnownUser.loginWithBiometrics',
  [BiometricsType.none]: 'authenticationKnownUser.loginWithBiometrics',
} as const;

/**
 * Shows the fingerprint for every type but Face ID, and so also before the type is known. It is
 * decoration and is hidden from screen readers.
 */
const Picture = ({ type }: { type?: BiometricsType }) => {
  const { colorThemeTokens } = useTheme();
  return (
    <View aria-hidden>
      <Bubble sizeConstant={0.4} opacity={1} color={colorThemeTokens.backgroundWhiteDefault}>
        <Icon
          icon={type === BiometricsType.faceId ? ScanFaceIcon : FingerprintPatternIcon}
          size={64}
          tone="interactive"
        />
      </Bubble>
      <View style={styles.smallBubble}>
        <Bubble sizeConstant={0.12} opacity={1} color={colorThemeTokens.backgroundPrimaryBlue} />
      </View>
    </View>
  );
};

export const AuthenticateWithBiometricsView = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const lastPerson = useConfiguration('lastPerson');
  const { startBiometric, leaveBiometric } = useAuthenticationApi();
  const { showErrorMessage } = useErrorMessages();
  const { isConnected } = useNetworkState();
  const { userLoggedOut, allowBioAuth, bioInProgress, inProgress, biometricCancelled } =
    useAuthenticationStateSelector();
  const { appWarning, appDownTime } = useSelector(({ misc }) => misc);
  // Undefined until the device has answered, which holds back the automatic start.
  const [type, setType] = useState<BiometricsType>();
  const changeMethod = useChangeMethod();
  const isCovered = useIsCovered();
  const method = lastPerson?.authenticationMethod;
  // Both parts are needed: a session that ended without the user's own logout leaves manualLogout
  // unset, and biometrics may then start without a press.
  const hasLeft = userLoggedOut && Boolean(lastPerson?.manualLogout);

  // Shared by the automatic start and the button. Offline, it shows the error and reports the
  // attempt as cancelled instead of calling startBiometric; an unknown connection state counts as
  // online.
  const start = () => {
    if (isConnected === false) {
      showErrorMessage('errors.noConnection');
      dispatch({ type: 'AUTH_BIO_CANCELLED' });
      return;
    }
    // Without a stored person, this goes out with an empty code and Estonia as the country.
    startBiometric(
      OAUTH_CLIENT_ID,
      lastPerson?.personalCode ?? '',
      lastPerson?.personalCodeCountry ?? PersonalCodeCountry.EE,
      PIN_OR_PAN.NONE,
    );
  };

  useEffect(() => {
    // A failed query is swallowed: the type stays undefined, so nothing starts by itself, but the
    // button remains with its general title.
    getBiometricsType().then(setType, noop);
  }, []);

  // Reads the latest values without making them triggers. The focus check keeps this screen from
  // navigating while another one lies on top. A manual logout is tested first, so it leads to the
  // full sign-in screen even if the stored method is biometrics.
  const followMethod = useEffectEvent(() => {
    if (!navigation.isFocused()) return;
    if (hasLeft) navigation.navigate('Authentication');
    else if (method !== AuthenticationMethods.bio) changeMethod();
  });
  // Runs at mount and whenever the stored method changes, for instance when another method
  // replaces biometrics.
  useEffect(() => followMethod(), [method]);

  const isClosed = appWarning || appDownTime;
  // Whether biometrics may start without a press. It is asked twice, before the stored request is
  // read and again after, since any of these values can change during the wait.
  const mayStart = useEffectEvent(() => {
    const hasSensor = type && type !== BiometricsType.none;
    const isBusyOrRefused = bioInProgress || inProgress || biometricCancelled;
    return hasSensor && !hasLeft && !isBusyOrRefused && !isClosed && allowBioAuth && navigation.isFocused();
  });
  const startUnless = useEffectEvent((request?: string) => {
    if (!mayStart()) return;
    // Whoever has come to approve something from elsewhere signs in here only if they want to.
    if (request) return dispatch({ type: 'AUTH_BIO_CANCELLED' });
    registerMatomoEvent('Authentication', `Automatic biometrics - ${type}`);
    start();
  });
  // Only these four values trigger a new try. The progress and cancellation flags are read but not
  // listed, so the end of an attempt doesn't by itself start the next one. Typically the first run
  // stops because the type is undefined, and the run after setType goes through.
  useEffect(() => {
    if (!mayStart()) return;
    // Belongs to this run alone. When a trigger changes or the screen unmounts during the read,
    // the cleanup sets it to false and the late answer is ignored, so an outdated run can't start
    // biometrics.
    let isCurrent = true;
    void readStoredRequest().then((request) => isCurrent && startUnless(request));
    return () => {
      isCurrent = false;
    };
  }, [type, userLoggedOut, allowBioAuth, isClosed]);

  const onChangeMethod = () => {
    leaveBiometric();
    changeMethod();
  };

  // A press doesn't go through mayStart, so it works after a cancelled attempt, after a manual
  // logout and while a warning shows. Only the downtime disables the button.
  const onLogIn = () => {
    registerMatomoEvent('Authentication', `Biometrics choosen - ${type ?? ''}`);
    start();
  };

  return (
    <KnownUserFrame
      isCovered={isCovered}
      onChooseLanguage={() => navigation.navigate('Languages')}
      picture={<Picture type={type} />}
      description={t('authenticationKnownUser.biometric.description')}
      buttons={
        <>
          <PrimaryButton
            title={t(logInTitles[type ?? BiometricsType.none])}
            handleClick={onLogIn}
            disabled={appDownTime}
            loading={bioInProgress}
          />
          <ChangeMethodButton onPress={onChangeMethod} />
        </>
      }
    />
  );
};

/**
 * The negative offsets let the small bubble stick out of the large one's upper left corner.
 */
const styles = StyleSheet.create({ smallBubble: { position: 'absolute', top: -20, left: -5 } });
