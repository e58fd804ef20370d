import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAuthenticationStateSelector } from '@/core/store/selectors';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FieldError } from '@/ui/form/FieldError';
import { formStyles } from './formStyles';
import { UsernameInputField } from './UsernameInputField';
import { useSignInAttempt } from './useSignInAttempt';

interface Props {
  method: 'Smart-ID' | 'Mobile-ID';
  isActive: boolean;
  buttonTitle: string;
  isComplete: (username: string) => boolean;
  signIn: (username: string) => void;
  /** What the method asks for beside the username. */
  children?: (form: { clearError: () => void; submit: () => void }) => ReactNode;
}

/** Starts a sign-in that the user confirms on their phone. */
export const SignInForm = ({ method, isActive, buttonTitle, isComplete, signIn, children }: Props) => {
  const { inProgress } = useAuthenticationStateSelector();
  const { lastPerson } = useConfiguration();
  const { start, clearError, codeError, otherError } = useSignInAttempt(isActive);
  const [username, setUsername] = useState(lastPerson?.personalCode ?? '');
  const canLogIn = isComplete(username) && !inProgress;

  const submit = () => {
    if (!canLogIn) return;
    registerMatomoEvent('Authentication', `${method} - Log in button click`, buttonTitle);
    start(() => signIn(username.toUpperCase()));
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
        onSubmit={submit}
      />
      {children?.({ clearError, submit })}
      <FieldError error={otherError} style={formStyles.error} />
      <PrimaryButton
        title={buttonTitle}
        handleClick={submit}
        disabled={!canLogIn}
        automationId={AutomationIds.logInBtn}
      />
    </View>
  );
};
