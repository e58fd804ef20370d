// The sheet in which a signed-in user finds their profiles and settings, one pane at a time.
import ArrowLeftIcon from 'lucide-react-native/icons/arrow-left';
import XIcon from 'lucide-react-native/icons/x';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { SettingsContentProps } from '@/banking/settings/settingsSheet';
import { getWayBack, SettingsSteps } from '@/banking/settings/settingsSteps';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { useTranslation } from '@/i18n/useTranslation';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ServiceNotAvailableView } from '@/ui/feedback/ServiceNotAvailableView';
import { HeaderIconButton, HeaderRow } from '@/ui/headers/HeaderRow';
import { Icon } from '@/ui/icons/Icon';
import { BlurBottomWrapper } from '@/ui/layout/BlurBottomWrapper';
import { globalStyles } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';
import { LanguageSettingsPane } from './LanguageSettingsPane';
import { LogInSettingsPane } from './LogInSettingsPane';
import { SettingsMainPagePane } from './SettingsMainPagePane';
import { SettingsSubPagePane } from './SettingsSubPagePane';
import { ThemeSettingsPane } from './ThemeSettingsPane';

/** The sheet slides away first. */
const LOG_OUT_DELAY = 200;

type PaneProps = Omit<SettingsContentProps, 'firstStep'> & {
  step: SettingsSteps;
  onStep: (step: SettingsSteps) => void;
};

const Pane = ({ step, onStep, ...content }: PaneProps) => {
  switch (step) {
    case SettingsSteps.SETTINGS:
      return <SettingsMainPagePane {...content} onButtonPress={onStep} />;
    case SettingsSteps.LANGUAGE_SETTINGS:
      return <LanguageSettingsPane onLanguageSelect={() => onStep(SettingsSteps.SETTINGS)} />;
    case SettingsSteps.LOG_IN_SETTINGS:
      return <LogInSettingsPane navigation={content.navigation} />;
    case SettingsSteps.SUB_SETTINGS:
      return <SettingsSubPagePane onButtonPress={onStep} />;
    case SettingsSteps.THEME:
      return <ThemeSettingsPane />;
    default:
      return <ServiceNotAvailableView />;
  }
};

const isStep = (step: number | undefined): step is SettingsSteps =>
  Object.values<number | undefined>(SettingsSteps).includes(step);

export const SettingsModalContent = ({ firstStep, ...content }: SettingsContentProps) => {
  const { onClose, overView } = content;
  const [step, setStep] = useState<SettingsSteps>(isStep(firstStep) ? firstStep : SettingsSteps.SETTINGS);
  const [barHeight, setBarHeight] = useState(0);
  const { logout } = useAuthenticationApi();
  const { t } = useTranslation();
  const spoken = useSpokenText();
  const wayBack = getWayBack(step);

  const logOutTitle = t('settings.logOutButton');

  const logOut = () => {
    registerMatomoEvent('Settings', 'Log out button click', logOutTitle);
    onClose();
    setTimeout(logout, LOG_OUT_DELAY);
  };

  return (
    <View style={globalStyles.flex}>
      <HeaderRow
        style={styles.header}
        title={wayBack?.title && t(wayBack.title)}
        leftContent={
          wayBack ? (
            <HeaderIconButton label={spoken('back')} onPress={() => setStep(wayBack.step)}>
              <Icon icon={ArrowLeftIcon} />
            </HeaderIconButton>
          ) : (
            <HeaderIconButton
              label={t('info.closeButton')}
              onPress={onClose}
              automationId="sub-screen-dismiss-btn"
            >
              <Icon icon={XIcon} />
            </HeaderIconButton>
          )
        }
      />
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: barHeight }]}>
        <Pane {...content} step={step} onStep={setStep} />
      </ScrollView>
      {step === SettingsSteps.SETTINGS && !overView ? (
        <BlurBottomWrapper onHeight={setBarHeight}>
          <PrimaryButton title={logOutTitle} handleClick={logOut} automationId="log-out-btn" />
        </BlurBottomWrapper>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { paddingHorizontal: Sizing.spacer.small, marginBottom: Sizing.spacer.base },
  content: { flexGrow: 1 },
});
