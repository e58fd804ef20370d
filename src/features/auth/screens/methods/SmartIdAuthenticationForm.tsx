import { useState } from 'react';
import { View } from 'react-native';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { useWhenConnected } from '@/features/auth/screens/useWhenConnected';
import { activateBackend, Backend } from '@/features/auth/tokens/tokenExchange';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { isValidUsername } from './credentials';
import { formStyles } from './formStyles';
import { UsernameInputField } from './UsernameInputField';

interface Props {
  isActive: boolean;
  /** A sign-in is in progress. */
  inProgress: boolean;
}

export const SmartIdAuthenticationForm = ({ isActive, inProgress }: Props) => {
  const { t } = useTranslation();
  const { startSmartId } = useAuthenticationApi();
  const { lastPerson } = useConfiguration().state;
  const whenConnected = useWhenConnected();
  const [username, setUsername] = useState(lastPerson?.personalCode ?? '');
  const buttonTitle = t('authentication.smart_id.continue');
  const canLogIn = isValidUsername(username) && !inProgress;

  const onLogIn = () => {
    if (!canLogIn) return;
    registerMatomoEvent('Authentication', 'Smart-ID - Log in button click', buttonTitle);
    whenConnected(() => {
      activateBackend(Backend.OAUTH2);
      startSmartId(username.toUpperCase());
    });
  };

  return (
    <View style={formStyles.form}>
      <UsernameInputField
        username={username}
        isActive={isActive}
        handleChange={setUsername}
        onSubmit={onLogIn}
      />
      <PrimaryButton
        title={buttonTitle}
        handleClick={onLogIn}
        disabled={!canLogIn}
        automationId={AutomationIds.logInBtn}
      />
    </View>
  );
};
