// The field for a personal code or a username issued by the bank.
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { withoutBlanks } from '@/core/oneLine';
import { checkIdentityCode } from '@/core/validation/personalCode';
import { ANIMATION_DURATION } from '@/features/signing/authForm';
import { UnderlinedInput } from '@/features/signing/UnderlinedInput';
import { useTranslation } from '@/i18n/useTranslation';
import type { FormInputHandle } from '@/ui/form/FormInput';

interface Props {
  username: string;
  /**
   * False, an empty string and undefined all stand for no error.
   */
  error?: string | false;
  /**
   * Moves the focus: turning true focuses the field after the animation, turning false blurs it at
   * once.
   */
  isActive: boolean;
  handleChange: (username: string) => void;
  onSubmit: () => void;
  ref?: Ref<FormInputHandle>;
}

export const UsernameInputField = ({ username, error, isActive, handleChange, onSubmit, ref }: Props) => {
  const { t } = useTranslation();
  const input = useRef<TextInputInstance>(null);
  // Gives the parent nothing but focus(). The input is looked up when focus() is called, so the
  // handle never needs rebuilding and the dependency list can stay empty.
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), []);

  useEffect(() => {
    if (!isActive) {
      input.current?.blur();
      return;
    }
    // Opening the keyboard during the form's animation makes both stutter.
    const arrival = setTimeout(() => input.current?.focus(), ANIMATION_DURATION);
    // A form that closes or unmounts before the animation ends must not take the focus afterwards,
    // which would open the keyboard over another view.
    return () => clearTimeout(arrival);
  }, [isActive]);

  return (
    <UnderlinedInput
      ref={input}
      label={t('authentication.idOrUsername')}
      value={username}
      error={error}
      tidy={withoutBlanks}
      isReplaceable={checkIdentityCode(username) ? 'always' : true}
      onChange={handleChange}
      onSubmitEditing={onSubmit}
      autoCapitalize="characters"
      autoComplete="off"
      automationId="user-id-field"
    />
  );
};
