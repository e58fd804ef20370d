// The field for a personal code or a username issued by the bank.
import { useEffect, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { ANIMATION_DURATION } from '@/features/signing/authForm';
import { UnderlinedInput } from '@/features/signing/UnderlinedInput';
import { useTranslation } from '@/i18n/useTranslation';

interface Props {
  username: string;
  error: string;
  isActive: boolean;
  handleChange: (username: string) => void;
  onSubmit: () => void;
}

export const UsernameInputField = ({ username, error, isActive, handleChange, onSubmit }: Props) => {
  const { t } = useTranslation();
  const input = useRef<TextInputInstance>(null);

  useEffect(() => {
    if (!isActive) {
      input.current?.blur();
      return;
    }
    // Opening the keyboard during the form's animation makes both stutter.
    const arrival = setTimeout(() => input.current?.focus(), ANIMATION_DURATION);
    return () => clearTimeout(arrival);
  }, [isActive]);

  return (
    <UnderlinedInput
      ref={input}
      label={t('authentication.idOrUsername')}
      value={username}
      error={error}
      onChange={(text) => {
        if (!/\s/.test(text)) handleChange(text);
      }}
      onSubmitEditing={onSubmit}
      autoCapitalize="characters"
      autoComplete="off"
      automationId="user-id-field"
    />
  );
};
