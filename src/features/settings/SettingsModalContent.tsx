// The sheet in which a signed-in user finds their profiles and settings, one pane at a time.
import ArrowLeftIcon from 'lucide-react-native/icons/arrow-left';
import XIcon from 'lucide-react-native/icons/x';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { SettingsContentProps } from '@/banking/settings/settingsSheet';
import { getWayBack, SettingsSteps } from '@/banking/settings/settingsSteps';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { useTranslation } from '@/i18n/useTranslation';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ServiceNotAvailableView } from '@/ui/feedback/ServiceNotAvailableView';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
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

  const panes: Partial<Record<SettingsSteps, ReactNode>> = {
    [SettingsSteps.SETTINGS]: <SettingsMainPagePane {...content} onButtonPress={setStep} />,
    [SettingsSteps.LOG_IN_SETTINGS]: <LogInSettingsPane navigation={content.navigation} />,
    [SettingsSteps.LANGUAGE_SETTINGS]: (
      <LanguageSettingsPane onLanguageSelect={() => setStep(SettingsSteps.SETTINGS)} />
    ),
    [SettingsSteps.SUB_SETTINGS]: <SettingsSubPagePane onButtonPress={setStep} />,
    [SettingsSteps.THEME]: <ThemeSettingsPane />,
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
      <AnimatedFlow currentStep={step} style={globalStyles.flex}>
        {Object.values(SettingsSteps).map((pane) => (
          <ScrollView key={pane} contentContainerStyle={[styles.content, { paddingBottom: barHeight }]}>
            {panes[pane] ?? <ServiceNotAvailableView />}
          </ScrollView>
        ))}
      </AnimatedFlow>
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
