/*
 * Supplies the Mobile-ID part of the sign-in form: the phone number, its check and the call that
 * starts the sign-in. `SignInForm` holds the username and calls back with it, while the number
 * lives here and is joined to it on signing in.
 */
import { useState } from 'react';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { mobileNumberMistake, withoutPrefix, withPrefix } from '@/features/signing/mobileNumber';
import { PhoneNumberInputField } from '@/features/signing/PhoneNumberInputField';
import { useTranslation } from '@/i18n/useTranslation';
import { isValidOrStoredUsername } from './credentials';
import { SignInForm } from './SignInForm';

export const MobileIdAuthenticationForm = ({ isActive }: { isActive: boolean }) => {
  const { t } = useTranslation();
  const { startMobileId } = useAuthenticationApi();
  const lastPerson = useConfiguration('lastPerson');
  const storedUsername = lastPerson?.personalCode ?? '';
  // Kept without the prefix, in the form the field shows; `withPrefix` adds it back when signing
  // in.
  const storedNumber = withoutPrefix(lastPerson?.phoneNumber ?? '');
  // The stored number is just the starting value. A later change of `lastPerson` does not
  // overwrite what the user typed, until the form is mounted again.
  const [phoneNumber, setPhoneNumber] = useState(storedNumber);
  return (
    <SignInForm
      method="Mobile-ID"
      isActive={isActive}
      buttonTitle={t('authentication.mobile_id.continue')}
      isValid={(username) => isValidOrStoredUsername(username, storedUsername)}
      phoneNumberError={mobileNumberMistake(phoneNumber, storedNumber, t)}
      signIn={(username) => startMobileId(username, withPrefix(phoneNumber))}
    >
      {({ clearError, submit, at }) => (
        <PhoneNumberInputField
          {...at('phoneNumber')}
          phoneNumber={phoneNumber}
          isActive={isActive}
          handleChange={(changed) => {
            // A changed number makes the previous error outdated, so both are updated together.
            setPhoneNumber(changed);
            clearError();
          }}
          onSubmit={submit}
        />
      )}
    </SignInForm>
  );
};
