// Offers biometric sign-in to a user who has just signed in.

import { useNavigation } from '@react-navigation/native';
import CheckIcon from 'lucide/dist/esm/icons/check.mjs';
import FingerprintPatternIcon from 'lucide/dist/esm/icons/fingerprint-pattern.mjs';
import ScanFaceIcon from 'lucide/dist/esm/icons/scan-face.mjs';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { BiometricsType } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { setAskedEnableBio, setUserStartedBioRegistration } from '@/core/store/misc';
import { useBiometricToggleLoading, useBioTypeSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Icon } from '@/ui/icons/Icon';
import { Screen } from '@/ui/layout/Screen';
import { useUnaskedScreen } from '@/ui/navigation/unasked';
import { Bubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { fw, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { useToggleBiometrics } from './useToggleBiometrics';

/**
 * Stored as the count once biometrics are on. Each decline adds 1, so three declines from 0 reach
 * the same number.
 */
const NO_MORE_OFFERS = 3;

/**
 * Only face recognition has its own picture. Every other type, none included, gets the
 * fingerprint, so there is something to show even before the sensor is detected.
 */
const Drawing = ({ type }: { type: BiometricsType }) => {
  const { colorThemeTokens } = useTheme();
  return (
    <View aria-hidden>
      <Bubble sizeConstant={0.6} opacity={1} color={colorThemeTokens.backgroundWhiteDefault}>
        <Icon
          icon={type === BiometricsType.faceId ? ScanFaceIcon : FingerprintPatternIcon}
          size={fw(104)}
          tone="interactive"
        />
      </Bubble>
      <View style={styles.smallBubble}>
        <Bubble sizeConstant={0.18} opacity={1} color={colorThemeTokens.backgroundInteractiveBlue}>
          <Icon icon={CheckIcon} size={fw(28)} tone="inverse" />
        </Bubble>
      </View>
    </View>
  );
};

export const AskEnableBiometricsView = () => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  const lastPerson = useConfiguration('lastPerson');
  // A configuration without a count is read as 0, so the first decline writes 1.
  const biometricsLoginOfferedCount = useConfiguration('biometricsLoginOfferedCount') ?? 0;
  const { bioType } = useBioTypeSelector();
  const isBusy = useBiometricToggleLoading();
  const { toggleBiometrics } = useToggleBiometrics();
  const isEnabled = lastPerson?.bioEnabled;
  useUnaskedScreen();

  // Runs after the first render and whenever isEnabled changes, which covers both a user who
  // already has biometrics and one whose registration has just succeeded. As an effect event it
  // uses the current navigation without making it a dependency of the effect.
  const leaveIfEnabled = useEffectEvent(() => {
    if (!isEnabled) return;
    changeConfiguration({ biometricsLoginOfferedCount: NO_MORE_OFFERS });
    navigation.navigate('Overview');
  });
  useEffect(() => leaveIfEnabled(), [isEnabled]);

  // Serves both the "not now" button and leaving the screen, so each of them counts as an answer
  // to the offer.
  const onDeclined = () => {
    dispatch(setUserStartedBioRegistration(false));
    registerMatomoEvent(
      'Biometrics',
      'Enable notification decline button click',
      t('askEnableBiometrics.notNow'),
    );
    // The flag in the store marks this offer as answered, while the count in the configuration
    // adds up the declines over several offers.
    dispatch(setAskedEnableBio());
    changeConfiguration({ biometricsLoginOfferedCount: biometricsLoginOfferedCount + 1 });
    navigation.navigate('Overview');
  };

  // Doesn't navigate by itself. When registration sets bioEnabled, the effect above leaves for
  // Overview; when it ends without a key, the loader goes away and the offer is shown again.
  const onAccepted = () => {
    dispatch(setUserStartedBioRegistration(true));
    registerMatomoEvent(
      'Biometrics',
      'Enable notification confirm button click',
      t('askEnableBiometrics.yes'),
    );
    void toggleBiometrics();
  };

  // This return must stay below the hooks, which have to run in the same order on each render; the
  // effect also has to notice success while the loader is shown. Leaving at this stage is not a
  // decline: the user has accepted, so neither the count nor the flag changes.
  if (isBusy)
    return (
      <Screen onLeave={() => navigation.navigate('Overview')} scroll={false}>
        <CustomLoader />
      </Screen>
    );

  const buttons = (
    <View style={styles.buttons}>
      <View style={styles.half}>
        <SecondaryButton
          title={t('askEnableBiometrics.notNow')}
          handleClick={onDeclined}
          automationId={AutomationIds.declineBtn}
        />
      </View>
      <View style={styles.half}>
        <PrimaryButton
          title={t('askEnableBiometrics.yes')}
          handleClick={onAccepted}
          automationId={AutomationIds.acceptBtn}
        />
      </View>
    </View>
  );

  return (
    <Screen
      back="none"
      onLeave={onDeclined}
      centered
      footer={buttons}
      contentStyle={styles.content}
      automationId="enable-biometrics-screen"
    >
      <Drawing type={bioType} />
      <Text variant="P20" align="center" style={styles.text}>
        {t('askEnableBiometrics.details')}
      </Text>
    </Screen>
  );
};

/**
 * The negative offsets push the check mark's bubble out past the top left corner of the large one.
 * With flex: 1 on both halves, the buttons share the row equally, however long their titles are.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center' },
  smallBubble: { position: 'absolute', top: -fw(6), left: -fw(14) },
  text: { marginTop: Sizing.spacer.large },
  buttons: { flexDirection: 'row', gap: Sizing.spacer.small },
  half: { flex: 1 },
});
