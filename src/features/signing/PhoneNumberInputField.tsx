// Asks for the number that receives Mobile-ID requests.
import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import type { TextInputInstance } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import type { FormInputHandle } from '@/ui/form/FormInput';
import { Text } from '@/ui/text/Text';
import { withoutPrefix } from './mobileNumber';
import { inputText, UnderlinedInput } from './UnderlinedInput';

interface Props {
  phoneNumber: string;
  /** The field loses the focus when this turns false. */
  isActive: boolean;
  /** Receives the number without spaces or the country prefix. */
  handleChange: (phoneNumber: string) => void;
  onSubmit?: () => void;
  error?: string | false;
  ref?: Ref<FormInputHandle>;
}

export const PhoneNumberInputField = ({
  phoneNumber,
  isActive,
  handleChange,
  onSubmit,
  error,
  ref,
}: Props) => {
  const { t } = useTranslation();
  const input = useRef<TextInputInstance>(null);
  // Hands the parent `focus` alone, not the native input. The ref is read at the time of the call,
  // so the handle never goes stale, and a call without a mounted input does nothing.
  useImperativeHandle(ref, () => ({ focus: () => input.current?.focus() }), []);

  // Works one way: turning active again does not bring the focus back.
  useEffect(() => {
    if (!isActive) input.current?.blur();
  }, [isActive]);

  // The prefix is drawn beside the text, so it is taken off the value to not show twice. As
  // `tidy`, the same function strips it from typed or pasted text before `handleChange`.
  return (
    <UnderlinedInput
      ref={input}
      label={t('authentication.phoneNumber')}
      value={withoutPrefix(phoneNumber)}
      tidy={withoutPrefix}
      onChange={handleChange}
      prefix={<Text style={inputText}>+372</Text>}
      onSubmitEditing={onSubmit}
      error={error}
      keyboardType="phone-pad"
      isReplaceable
      autoComplete="off"
      automationId="phone-number-field"
    />
  );
};
