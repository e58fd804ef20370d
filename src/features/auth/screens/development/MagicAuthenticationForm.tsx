/*
 * Signs a developer in with an identity typed or picked as JSON, and remembers the identities that
 * worked. The text field and the saved list both feed one piece of state, which the log-in button
 * hands to the sign-in once there is a connection. A success adds the identity to the
 * configuration, from which the list is read again; a failure marks the authentication as failed
 * and shows a message.
 */
import { useEffect, useRef, useState } from 'react';
import { type TextInputInstance, View } from 'react-native';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { dispatch } from '@/core/store/store';
import { failureText } from '@/features/auth/failureMessage';
import { formStyles } from '@/features/auth/screens/methods/formStyles';
import { useWhenConnected } from '@/features/auth/screens/useWhenConnected';
import { ANIMATION_DURATION } from '@/features/signing/authForm';
import { UnderlinedInput } from '@/features/signing/UnderlinedInput';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { MagicJsonsList } from './MagicJsonsList';
import { magicLogin, withIdentity } from './magicLogin';

export const MagicAuthenticationForm = ({ isActive }: { isActive: boolean }) => {
  const { t } = useTranslation();
  const saved = useConfiguration('loginJsons') ?? [];
  const { showErrorMessage } = useErrorMessages();
  const { showDialog } = useModalProvider();
  const whenConnected = useWhenConnected();
  const input = useRef<TextInputInstance>(null);
  const [json, setJson] = useState('');

  // Focus waits until the form has had time to slide in. The cleanup cancels it if the form
  // becomes inactive or unmounts before that.
  useEffect(() => {
    if (!isActive) return;
    const arrival = setTimeout(() => input.current?.focus(), ANIMATION_DURATION);
    return () => clearTimeout(arrival);
  }, [isActive]);

  const logIn = async () => {
    try {
      await magicLogin(json);
      // Reached after a successful sign-in, so a text that isn't JSON or that the bank refuses
      // isn't saved. An identity whose code is already saved leaves the list as it was.
      changeConfiguration({ loginJsons: withIdentity(saved, json) });
    } catch (failure) {
      // Text that isn't JSON ends here too, because the sign-in parses it inside the same try.
      dispatch({ type: 'AUTH_FAILED' });
      showErrorMessage(failureText(failure));
    }
  };

  // The click is reported before the connection is checked, so it counts attempts and not
  // sign-ins.
  const onLogIn = () => {
    registerMatomoEvent('Authentication', 'MAGIC log in button click');
    whenConnected(logIn);
  };

  const onListOpened = () =>
    showDialog(({ onClose }) => (
      <MagicJsonsList
        jsons={saved}
        onSelect={(selected) => {
          // Picking an identity fills the field without signing in, so it can still be edited
          // first.
          onClose();
          setJson(selected);
        }}
        setNewList={(jsons) => {
          // The open dialog keeps the list of the render that opened it and would go on showing a
          // deleted identity, so it closes; opening it again shows the new list.
          onClose();
          changeConfiguration({ loginJsons: jsons });
        }}
      />
    ));

  return (
    <View style={formStyles.form}>
      <UnderlinedInput
        ref={input}
        label="Magic JSON"
        value={json}
        onChange={setJson}
        autoCapitalize="none"
        automationId="magic-json-field"
      />
      {saved.length > 0 && <SecondaryButton title="List" handleClick={onListOpened} />}
      <PrimaryButton
        title={t('authentication.mobile_id.continue')}
        handleClick={onLogIn}
        disabled={json === ''}
        automationId="magic-log-in-btn"
      />
    </View>
  );
};
