// The sheet in which a signed-in user finds their profiles and settings, one pane at a time.
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAuthenticationApi } from '../auth/AuthenticationProvider';
import { registerMatomoEvent } from '../core/analytics';
import { useTranslation } from '../i18n/useTranslation';
import { BlurBottomWrapper } from '../ui/BlurBottomWrapper';
import { HeaderIconButton, HeaderRow } from '../ui/HeaderRow';
import type { SettingsContentProps } from '../ui/headers/settingsSheet';
import { Icon } from '../ui/icons/Icon';
import { PrimaryButton } from '../ui/PrimaryButton';
import { globalStyles } from '../ui/palette';
import { ServiceNotAvailableView } from '../ui/ServiceNotAvailableView';
import { Sizing } from '../ui/sizing';
import { useSpokenText } from '../ui/spokenTexts';
import { LanguageSettingsPane } from './LanguageSettingsPane';
import { LogInSettingsPane } from './LogInSettingsPane';
import { SettingsMainPagePane } from './SettingsMainPagePane';
import { SettingsSubPagePane } from './SettingsSubPagePane';
import { getWayBack, SettingsSteps } from './settingsSteps';
import { ThemeSettingsPane } from './ThemeSettingsPane';

/** The sheet slides away first. */
const LOG_OUT_DELAY = 200;

/**
 * `firstStep` is left out because it only sets where the sheet starts; from then on `step`
 * decides.
 */
type PaneProps = Omit<SettingsContentProps, 'firstStep'> & {
  step: SettingsSteps;
  onStep: (step: SettingsSteps) => void;
};

/**
 * Each step has a component of its own, so a change of step unmounts the last pane and drops its
 * local state. Choosing a language leads to the first page of the sheet. Only the main page gets
 * all of the content; the others get just what they use.
 */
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
    // Reached by a step that has no case above. `isStep` accepts any value of `SettingsSteps`, so
    // a new one shows this view until it gets a pane here.
    default:
      return <ServiceNotAvailableView />;
  }
};

/**
 * The first step arrives as a plain number or not at all. Undefined and numbers outside
 * `SettingsSteps` fail the check, and the sheet then starts on its first page.
 */
const isStep = (step: number | undefined): step is SettingsSteps =>
  Object.values<number | undefined>(SettingsSteps).includes(step);

export const SettingsModalContent = ({ firstStep, ...content }: SettingsContentProps) => {
  const { onClose, overView } = content;
  // Read on the first render only: a `firstStep` that changes while the sheet is mounted doesn't
  // move the user.
  const [step, setStep] = useState<SettingsSteps>(isStep(firstStep) ? firstStep : SettingsSteps.SETTINGS);
  // Reported by the bar with the log-out button and used as the padding below the scrolled
  // content, so that the last lines can be scrolled clear of the bar. It's 0 until the bar has
  // been measured.
  const [barHeight, setBarHeight] = useState(0);
  const { logout } = useAuthenticationApi();
  const { t } = useTranslation();
  const spoken = useSpokenText();
  // Decides the header: with a way back there's an arrow to that step, and a title if it has one;
  // without, a cross that closes the sheet.
  const wayBack = getWayBack(step);

  // Also sent with the analytics event, which therefore carries the label in the user's language.
  const logOutTitle = t('settings.logOutButton');

  // Closes before logging out. The timer isn't cleared when the sheet unmounts, and mustn't be: a
  // clean-up would cancel the log-out that is still waiting.
  const logOut = () => {
    registerMatomoEvent('Settings', 'Log out button click', logOutTitle);
    onClose();
    setTimeout(logout, LOG_OUT_DELAY);
  };

  // Logging out is offered on the first page alone, and not in the overview.
  return (
    <View style={globalStyles.flex}>
      <HeaderRow
        style={styles.header}
        title={wayBack?.title && t(wayBack.title)}
        leftContent={
          wayBack ? (
            <HeaderIconButton label={spoken('back')} onPress={() => setStep(wayBack.step)}>
              <Icon name="arrowLeft" />
            </HeaderIconButton>
          ) : (
            <HeaderIconButton
              label={t('info.closeButton')}
              onPress={onClose}
              automationId="sub-screen-dismiss-btn"
            >
              <Icon name="close" />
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

/**
 * `flexGrow` stretches a short pane to the height of the scroll view, which gives the languages
 * room to be centred, while a longer pane still scrolls.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: Sizing.spacer.small, marginBottom: Sizing.spacer.base },
  content: { flexGrow: 1 },
});
