// Asks for the number that receives Mobile-ID requests.
import { useEffect, useRef } from 'react';
import { Text, type TextInputInstance } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { useTheme } from '@/ui/theme/theme';
import { withoutPrefix } from './mobileNumber';
import { inputText, UnderlinedInput } from './UnderlinedInput';

interface Props {
  phoneNumber: string;
  /** The field loses the focus when this turns false. */
  isActive: boolean;
  /** Gets the number without spaces and without the country's prefix. */
  handleChange: (phoneNumber: string) => void;
}

export const PhoneNumberInputField = ({ phoneNumber, isActive, handleChange }: Props) => {
  const { t } = useTranslation();
  const { colorThemeTokens } = useTheme();
  const input = useRef<TextInputInstance>(null);

  useEffect(() => {
    if (!isActive) input.current?.blur();
  }, [isActive]);

  return (
    <UnderlinedInput
      ref={input}
      label={t('authentication.phoneNumber')}
      value={withoutPrefix(phoneNumber)}
      onChange={(text) => handleChange(withoutPrefix(text))}
      prefix={<Text style={[inputText, { color: colorThemeTokens.textIconPrimary }]}>+372</Text>}
      keyboardType="phone-pad"
      autoComplete="off"
      automationId="phone-number-field"
    />
  );
};
