import { useState } from 'react';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { isValidMobileNumber, withoutPrefix, withPrefix } from '@/features/signing/mobileNumber';
import { PhoneNumberInputField } from '@/features/signing/PhoneNumberInputField';
import { useTranslation } from '@/i18n/useTranslation';
import { isValidOrStoredUsername } from './credentials';
import { SignInForm } from './SignInForm';

export const MobileIdAuthenticationForm = ({ isActive }: { isActive: boolean }) => {
  const { t } = useTranslation();
  const { startMobileId } = useAuthenticationApi();
  const { lastPerson } = useConfiguration();
  const storedUsername = lastPerson?.personalCode ?? '';
  const storedNumber = withoutPrefix(lastPerson?.phoneNumber ?? '');
  const [phoneNumber, setPhoneNumber] = useState(storedNumber);
  const isNumberValid = isValidMobileNumber(phoneNumber, storedNumber);
  return (
    <SignInForm
      method="Mobile-ID"
      isActive={isActive}
      buttonTitle={t('authentication.mobile_id.continue')}
      isComplete={(username) => isNumberValid && isValidOrStoredUsername(username, storedUsername)}
      signIn={(username) => startMobileId(username, withPrefix(phoneNumber))}
    >
      {({ clearError, submit }) => (
        <PhoneNumberInputField
          phoneNumber={phoneNumber}
          isActive={isActive}
          handleChange={(changed) => {
            setPhoneNumber(changed);
            clearError();
          }}
          onSubmit={submit}
        />
      )}
    </SignInForm>
  );
};
