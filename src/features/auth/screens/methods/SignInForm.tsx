/*
 * Collects a personal code or username, checks it, and hands it in upper case to the sign-in
 * function that the caller supplies. Local checks go through useMissing, which also takes the
 * error of an extra field drawn by the children function, so one guard covers the whole form. A
 * valid submission passes through useSignInAttempt, which starts the sign-in or refuses it and
 * splits a failure in two: one part shows at the username field, the other above the button.
 * Editing the username clears that failure.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FieldError } from '@/ui/form/FieldError';
import { type Missing, type Reason, useMissing } from '@/ui/form/useMissing';
import { formStyles } from './formStyles';
import { UsernameInputField } from './UsernameInputField';
import { useSignInAttempt } from './useSignInAttempt';

interface Props {
  /**
   * Only labels the analytics event here; the sign-in itself is chosen by the signIn prop.
   */
  method: 'Smart-ID' | 'Mobile-ID';
  isActive: boolean;
  buttonTitle: string;
  /**
   * Gets the text as typed, neither trimmed nor in upper case.
   */
  isValid: (username: string) => boolean;
  signIn: (username: string) => void;
  /** What the method asks for beside the username. */
  children?: (
    form: { clearError: () => void; submit: () => void } & Pick<Missing<'phoneNumber'>, 'at'>,
  ) => ReactNode;
  /** What is wrong with that. */
  phoneNumberError?: Reason;
}

/** Starts a sign-in that the user confirms on their phone. */
export const SignInForm = ({
  method,
  isActive,
  buttonTitle,
  isValid,
  signIn,
  children,
  phoneNumberError,
}: Props) => {
  const { t } = useTranslation();
  const { inProgress } = useAuthenticationStateSelector();
  const lastPerson = useConfiguration('lastPerson');
  const { start, clearError, codeError, otherError } = useSignInAttempt(isActive);
  // The stored code only seeds the field at mount; a later change of lastPerson doesn't overwrite
  // what the user has typed.
  const [username, setUsername] = useState(lastPerson?.personalCode ?? '');
  // The username entry has three outcomes: true when the text is blank, a translated reason when
  // it is filled but invalid, and false when it is fine. With isValidUsername, "12345" gives the
  // reason, because it has 5 characters and 6 are needed.
  const missing = useMissing({
    username:
      username.trim() === '' || (!isValid(username) && t('authentication.smart_id.invalid_personal_code')),
    phoneNumber: phoneNumberError,
  });
  // Spread into the input before the explicit error prop, so that prop wins: a failure of the last
  // attempt comes first, and an empty codeError falls back to this field's own error.
  const usernameField = missing.at('username');

  const submit = missing.guard(() => {
    // The button is disabled during a sign-in, but the keyboard's submit key and the extra field
    // call this function too.
    if (inProgress) return;
    // Recorded before the connection is checked, so a press made offline is counted as well.
    registerMatomoEvent('Authentication', `${method} - Log in button click`, buttonTitle);
    // The keyboard's capitalisation is only a hint, so "abc123" can still arrive here and is sent
    // as "ABC123".
    start(() => signIn(username.toUpperCase()));
  });

  return (
    <View style={formStyles.form}>
      <UsernameInputField
        {...usernameField}
        username={username}
        error={codeError || usernameField.error}
        isActive={isActive}
        handleChange={(changed) => {
          setUsername(changed);
          // Without this, the old failure would go on hiding the local error, over which it takes
          // precedence.
          clearError();
        }}
        onSubmit={submit}
      />
      {children?.({ clearError, submit, at: missing.at })}
      <FieldError error={otherError} style={formStyles.error} />
      <PrimaryButton
        title={buttonTitle}
        handleClick={submit}
        disabled={inProgress}
        incomplete={missing.isIncomplete}
        automationId="log-in-btn"
      />
    </View>
  );
};
