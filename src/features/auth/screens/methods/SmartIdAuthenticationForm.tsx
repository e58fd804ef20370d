/*
 * Binds the shared sign-in form to Smart-ID: usernames of 6 to 16 characters pass, and a
 * submission calls startSmartId. It adds no extra field, so the username is all it asks for.
 */
import { useAuthenticationApi } from '@/features/auth/AuthenticationProvider';
import { useTranslation } from '@/i18n/useTranslation';
import { isValidUsername } from './credentials';
import { SignInForm } from './SignInForm';

export const SmartIdAuthenticationForm = ({ isActive }: { isActive: boolean }) => {
  const { t } = useTranslation();
  const { startSmartId } = useAuthenticationApi();
  return (
    <SignInForm
      method="Smart-ID"
      isActive={isActive}
      buttonTitle={t('authentication.smart_id.continue')}
      isValid={isValidUsername}
      signIn={startSmartId}
    />
  );
};
