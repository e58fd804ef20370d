import { useState } from 'react';
import { View } from 'react-native';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FieldError } from '@/ui/form/FieldError';
import { isValidUsername } from './credentials';
import { formStyles } from './formStyles';
import { UsernameInputField } from './UsernameInputField';
import { useSignInAttempt } from './useSignInAttempt';

interface Props {
  isActive: boolean;
  /** A sign-in is in progress. */
  inProgress: boolean;
}

export const SmartIdAuthenticationForm = ({ isActive, inProgress }: Props) => {
  const { t } = useTranslation();
  const { startSmartId } = useAuthenticationApi();
  const { lastPerson } = useConfiguration();
  const { start, clearError, codeError, otherError } = useSignInAttempt(isActive);
  const [username, setUsername] = useState(lastPerson?.personalCode ?? '');
  const buttonTitle = t('authentication.smart_id.continue');
  const canLogIn = isValidUsername(username) && !inProgress;

  const onLogIn = () => {
    if (!canLogIn) return;
    registerMatomoEvent('Authentication', 'Smart-ID - Log in button click', buttonTitle);
    start(() => startSmartId(username.toUpperCase()));
  };

  return (
    <View style={formStyles.form}>
      <UsernameInputField
        username={username}
        error={codeError}
        isActive={isActive}
        handleChange={(changed) => {
          setUsername(changed);
          clearError();
        }}
        onSubmit={onLogIn}
      />
      <FieldError error={otherError} style={formStyles.error} />
      <PrimaryButton
        title={buttonTitle}
        handleClick={onLogIn}
        disabled={!canLogIn}
        automationId={AutomationIds.logInBtn}
      />
    </View>
  );
};
