// The user's settings and the application's settings.
import EyeOffIcon from 'lucide/dist/esm/icons/eye-off.mjs';
import LockIcon from 'lucide/dist/esm/icons/lock.mjs';
import SmartphoneIcon from 'lucide/dist/esm/icons/smartphone.mjs';
import UserStarIcon from 'lucide/dist/esm/icons/user-star.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { View } from 'react-native';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { useThemeChoice } from '@/core/device/systemTheme';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import {
  useAgreementSelector,
  useBiometricHardwareSelector,
  useProfileSelector,
} from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { SettingsToggle } from '@/features/settings/SettingsToggle';
import { useBiometricEnrolmentCheck } from '@/features/settings/useBiometricEnrolmentCheck';
import { useTranslation } from '@/i18n/useTranslation';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Icon } from '@/ui/icons/Icon';
import { SectionTitle } from '@/ui/lists/SectionTitle';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { BiometricsRow } from './BiometricsRow';
import { DefaultProfileModalContent } from './DefaultProfileModalContent';
import { themeData } from './themeData';
import { useIsRooted } from './useIsRooted';

/**
 * The first callback moves to another step within the sheet, the second closes the sheet.
 */
interface Props {
  onButtonPress: (step: SettingsSteps) => void;
  onClose: () => void;
}

const track = (action: string, name?: string) => registerMatomoEvent('Settings', action, name);

/**
 * The rows depend on the current profile. Without accounts the title, the accounts row and the
 * default-profile row are all left out, while the row for phone payments has its own conditions.
 */
const UserSettings = ({ onButtonPress, onClose }: Props) => {
  const { accounts, aliasAllowed, rights } = useProfileSelector();
  // A missing agreement counts as no profiles. The default-profile row needs at least two, since
  // with one there is nothing to choose.
  const profiles = useAgreementSelector()?.profiles ?? [];
  const { showDialog } = useModalProvider();
  const { t } = useTranslation();
  const hasAccounts = accounts.length > 0;

  const openAccounts = () => {
    track('Current accounts button clicked');
    onButtonPress(SettingsSteps.ACCOUNTS);
  };
  // Asks the sheet to close before requesting the dialog, so the choice of profile takes the
  // sheet's place. The handler does not wait for the dialog's result.
  const openDefaultProfile = () => {
    track('Default profile button clicked');
    onClose();
    void showDialog(() => <DefaultProfileModalContent />, { title: t('settings.defaultProfile') });
  };
  // This row leads to a screen outside the sheet, so the sheet has to close as well. The parameter
  // tells that screen where the user came from; going back from it reopens the sheet at these
  // settings.
  const openPhonePayments = () => {
    track('Payments to phone number button clicked');
    rootNavigation.navigate('NamePaymentSettings', { fromSettingsPane: true });
    onClose();
  };

  return (
    <>
      {hasAccounts ? (
        <>
          <SectionTitle>{t('settings.userSettings')}</SectionTitle>
          <SettingsRow
            title="settings.accounts"
            icon={<Icon icon={WalletIcon} />}
            onPress={openAccounts}
            automationId="accounts"
          />
        </>
      ) : null}
      {hasAccounts && profiles.length > 1 ? (
        <SettingsRow
          title="settings.defaultProfile"
          icon={<Icon icon={UserStarIcon} />}
          onPress={openDefaultProfile}
          automationId="default-profile-btn"
        />
      ) : null}
      {aliasAllowed && rights.canViewAccounts ? (
        <SettingsRow
          title="settings.namePaymentSettings"
          icon={<Icon icon={SmartphoneIcon} />}
          onPress={openPhonePayments}
          automationId="name-payment-settings"
        />
      ) : null}
    </>
  );
};

/**
 * Rows for the app and this phone. Apart from blurring, which needs an account to blur, they don't
 * depend on the profile's accounts.
 */
const AppSettings = ({ onButtonPress }: Pick<Props, 'onButtonPress'>) => {
  const { accounts } = useProfileSelector();
  const lastPerson = useConfiguration('lastPerson');
  // A setting that was never stored reads as not blurred.
  const blurredBalance = useConfiguration('blurredBalance') ?? false;
  const hasBiometricHardware = useBiometricHardwareSelector();
  // Compares with false on purpose: the check gives undefined while it runs and true when it
  // fails, and both must hide the sign-in rows. They appear only once the phone is known to be
  // intact.
  const isIntact = useIsRooted() === false;
  const theme = themeData[useThemeChoice()];
  const { t, language } = useTranslation();
  // Repeats the hardware condition of BiometricsRow, so that the long-session row is offered only
  // where biometrics are not. With no hardware and bioEnabled unset, an intact phone gets the
  // long-session row; with bioEnabled still true it gets the biometrics row. Keep the two
  // conditions in step.
  const offersBiometrics = hasBiometricHardware || lastPerson?.bioEnabled;

  const openThemes = () => {
    track('App theme button clicked');
    onButtonPress(SettingsSteps.THEME);
  };
  // The toggle holds no position of its own: the value is written to the configuration and comes
  // back through useConfiguration.
  const setBlurring = (isOn: boolean) => {
    track(`Blur account balance turning ${isOn ? 'on' : 'off'}`);
    changeConfiguration({ blurredBalance: isOn });
  };
  const openLogInSettings = () => {
    track('Long session button click', t('settings.signInSettings'));
    onButtonPress(SettingsSteps.LOG_IN_SETTINGS);
  };

  // The language row has no drawn icon. It shows the language code in capitals, so et becomes ET,
  // and hides it from screen readers because the row's title already names the setting.
  return (
    <>
      <SectionTitle>{t('settings.appSettings')}</SectionTitle>
      <SettingsRow
        title="settings.theme.title"
        details={theme.title}
        icon={<Icon icon={theme.icon} />}
        onPress={openThemes}
      />
      {isIntact ? <BiometricsRow /> : null}
      {accounts.length > 0 ? (
        <View {...testID('privacy-settings')}>
          <SettingsToggle
            icon={EyeOffIcon}
            title="settings.privacy.toggleTitle"
            details={t('settings.privacy.toggleDetails')}
            value={blurredBalance}
            onUpdate={setBlurring}
          />
        </View>
      ) : null}
      {isIntact && !offersBiometrics ? (
        <SettingsRow
          title="settings.signInSettings"
          icon={<Icon icon={LockIcon} />}
          onPress={openLogInSettings}
          automationId="log-in-settings"
        />
      ) : null}
      <SettingsRow
        title="settings.languageSettings"
        icon={
          <Text aria-hidden variant="L14Bold">
            {language.toUpperCase()}
          </Text>
        }
        onPress={() => onButtonPress(SettingsSteps.LANGUAGE_SETTINGS)}
        automationId="language-settings"
      />
    </>
  );
};

/**
 * The enrolment check runs here rather than in a row, so it doesn't depend on which rows are
 * shown. AppSettings receives no onClose because its rows all stay within the sheet.
 */
export const SettingsSubPagePane = (props: Props) => {
  useBiometricEnrolmentCheck();
  return (
    <StepLayout>
      <UserSettings {...props} />
      <AppSettings onButtonPress={props.onButtonPress} />
    </StepLayout>
  );
};
