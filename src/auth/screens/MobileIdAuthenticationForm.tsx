/*
 * Collects a username and a phone number and starts a Mobile-ID sign-in with them. Both fields
 * start from the last person kept in the configuration. The button stays disabled until both
 * entries pass their checks, and again while a sign-in runs. A press is recorded first and then
 * handed to whenConnected as a callback, in which the backend is activated before the sign-in
 * starts.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { registerMatomoEvent } from '../../core/analytics';
import { useConfiguration } from '../../core/ConfigurationProvider';
import { useTranslation } from '../../i18n/useTranslation';
import { isValidMobileNumber, withoutPrefix, withPrefix } from '../../signing/mobileNumber';
import { PhoneNumberInputField } from '../../signing/PhoneNumberInputField';
import { AutomationIds } from '../../ui/automationIds';
import { PrimaryButton } from '../../ui/PrimaryButton';
import { useAuthenticationApi } from '../AuthenticationProvider';
import { activateBackend, Backend } from '../tokenExchange';
import { isValidOrStoredUsername } from './credentials';
import { formStyles } from './formStyles';
import { UsernameInputField } from './UsernameInputField';
import { useWhenConnected } from './useWhenConnected';

interface Props {
  isActive: boolean;
  /** A sign-in runs. */
  inProgress: boolean;
}

export const MobileIdAuthenticationForm = ({ isActive, inProgress }: Props) => {
  const { t } = useTranslation();
  const { startMobileId } = useAuthenticationApi();
  const { lastPerson } = useConfiguration().state;
  const whenConnected = useWhenConnected();
  // The stored values prefill the fields and also go into the checks below. useState reads them on
  // the first render only, so a later change of lastPerson doesn't overwrite what has been typed.
  const storedUsername = lastPerson?.personalCode ?? '';
  const storedNumber = withoutPrefix(lastPerson?.phoneNumber ?? '');
  const [username, setUsername] = useState(storedUsername);
  const [phoneNumber, setPhoneNumber] = useState(storedNumber);
  const buttonTitle = t('authentication.mobile_id.continue');

  const isComplete =
    isValidOrStoredUsername(username, storedUsername) && isValidMobileNumber(phoneNumber, storedNumber);

  const onLogIn = () => {
    registerMatomoEvent('Authentication', 'Mobile-ID - Log in button click', buttonTitle);
    whenConnected(() => {
      activateBackend(Backend.OAUTH2);
      // The state keeps the entries as the fields gave them. Upper case and the prefix are added
      // just for this call.
      startMobileId(username.toUpperCase(), withPrefix(phoneNumber));
    });
  };

  return (
    <View style={formStyles.form}>
      <UsernameInputField username={username} isActive={isActive} handleChange={setUsername} />
      <PhoneNumberInputField phoneNumber={phoneNumber} isActive={isActive} handleChange={setPhoneNumber} />
      <PrimaryButton
        title={buttonTitle}
        handleClick={onLogIn}
        disabled={!isComplete || inProgress}
        automationId={AutomationIds.logInBtn}
      />
    </View>
  );
};
