import { useState } from 'react';
import { View } from 'react-native';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { useWhenConnected } from '@/features/auth/screens/useWhenConnected';
import { activateBackend, Backend } from '@/features/auth/tokens/tokenExchange';
import { isValidMobileNumber, withoutPrefix, withPrefix } from '@/features/signing/mobileNumber';
import { PhoneNumberInputField } from '@/features/signing/PhoneNumberInputField';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { isValidOrStoredUsername } from './credentials';
import { formStyles } from './formStyles';
import { UsernameInputField } from './UsernameInputField';

interface Props {
  isActive: boolean;
  /** A sign-in is in progress. */
  inProgress: boolean;
}

export const MobileIdAuthenticationForm = ({ isActive, inProgress }: Props) => {
  const { t } = useTranslation();
  const { startMobileId } = useAuthenticationApi();
  const { lastPerson } = useConfiguration().state;
  const whenConnected = useWhenConnected();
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
    whenConnected(() => {
      activateBackend(Backend.OAUTH2);
      startMobileId(username.toUpperCase(), withPrefix(phoneNumber));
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
      <PhoneNumberInputField
        phoneNumber={phoneNumber}
        isActive={isActive}
        handleChange={setPhoneNumber}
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
