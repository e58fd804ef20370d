import { useState } from 'react';
import { View } from 'react-native';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { isValidMobileNumber, withoutPrefix, withPrefix } from '@/features/signing/mobileNumber';
import { PhoneNumberInputField } from '@/features/signing/PhoneNumberInputField';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FieldError } from '@/ui/form/FieldError';
import { isValidOrStoredUsername } from './credentials';
import { formStyles } from './formStyles';
import { UsernameInputField } from './UsernameInputField';
import { useSignInAttempt } from './useSignInAttempt';

interface Props {
  isActive: boolean;
  /** A sign-in is in progress. */
  inProgress: boolean;
}

export const MobileIdAuthenticationForm = ({ isActive, inProgress }: Props) => {
  const { t } = useTranslation();
  const { startMobileId } = useAuthenticationApi();
  const { lastPerson } = useConfiguration();
  const { start, clearError, codeError, otherError } = useSignInAttempt(isActive);
  const storedUsername = lastPerson?.personalCode ?? '';
  const storedNumber = withoutPrefix(lastPerson?.phoneNumber ?? '');
  const [username, setUsername] = useState(storedUsername);
  const [phoneNumber, setPhoneNumber] = useState(storedNumber);
  const buttonTitle = t('authentication.mobile_id.continue');

  const isComplete =
    isValidOrStoredUsername(username, storedUsername) && isValidMobileNumber(phoneNumber, storedNumber);
  const canLogIn = isComplete && !inProgress;

  const onLogIn = () => {
    if (!canLogIn) return;
    registerMatomoEvent('Authentication', 'Mobile-ID - Log in button click', buttonTitle);
    start(() => startMobileId(username.toUpperCase(), withPrefix(phoneNumber)));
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
      <PhoneNumberInputField
        phoneNumber={phoneNumber}
        isActive={isActive}
        handleChange={(changed) => {
          setPhoneNumber(changed);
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
