// A code field of digit cells. An invisible text input lies over the cells and takes the taps and keys.
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { withoutBlanks } from '@/core/oneLine';
import { testID } from '@/core/testID';
import { noop } from '@/core/values';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useBackStep } from '@/ui/flow/backSteps';
import { Text } from '@/ui/text/Text';
import { fw, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { BareInput } from './BareInput';

interface Props {
  /** The accessible name of the field. */
  label: string;
  length?: number;
  /** Shows dots in place of the digits. */
  isSecret?: boolean;
  /** The Enter key. */
  onSubmit?: () => void;
  /** Called with the code once it is complete. */
  onChange: (code: string) => void;
  /** Called after every change that leaves the code incomplete. */
  onClear?: () => void;
  /** Lets the phone fill in a code received by text message. */
  otpPrefillEnabled?: boolean;
  /** The field is refocused when this becomes true. */
  initialRequestEnded?: boolean;
}

/** Lets the screen's or step's entry animation finish first. */
const FOCUS_DELAY = 300;

const DisplayEnteredSecretCode = ({ digit, isActive }: { digit: string; isActive: boolean }) => {
  const { borderChamp500, backgroundInteractiveBlue } = useTheme().colorThemeTokens;
  const borderColor = isActive ? backgroundInteractiveBlue : borderChamp500;
  return (
    <View
      style={[styles.cell, { backgroundColor: borderChamp500, borderColor }]}
      {...testID(AutomationIds.cards.inputCell)}
    >
      <Text variant="P24Bold">{digit}</Text>
    </View>
  );
};

export const MaskedSecretsInput = ({
  label,
  length = 4,
  isSecret = false,
  onSubmit,
  onChange,
  onClear = noop,
  otpPrefillEnabled = false,
  initialRequestEnded = false,
}: Props) => {
  const [code, setCode] = useState('');
  const [isFocused, setFocused] = useState(false);
  const field = useRef<TextInputInstance>(null);
  useBackStep({ hasEntries: code !== '' });

  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), initialRequestEnded ? 0 : FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, [initialRequestEnded]);

  const changeCode = (text: string) => {
    const digits = withoutBlanks(text);
    if (!/^\d*$/.test(digits) || digits.length > length) return;
    setCode(digits);
    if (digits.length === length) onChange(digits);
    else onClear();
  };

  // The ring stands in for the caret.
  const activeIndex = isFocused ? Math.min(code.length, length - 1) : code.length - 1;
  const positions = Array.from({ length }, (_, position) => position);
  return (
    <View>
      <View aria-hidden style={styles.cells}>
        {positions.map((position) => (
          <DisplayEnteredSecretCode
            key={position}
            digit={isSecret && position < code.length ? '•' : code.charAt(position)}
            isActive={position === activeIndex}
          />
        ))}
      </View>
      <BareInput
        ref={field}
        aria-label={label}
        value={code}
        onChangeText={changeCode}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        keyboardType="number-pad"
        autoComplete={otpPrefillEnabled ? 'one-time-code' : 'off'}
        autoCorrect={false}
        secureTextEntry={isSecret}
        onSubmitEditing={onSubmit}
        caretHidden
        style={styles.field}
      />
    </View>
  );
};

const CELL = fw(48);

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', justifyContent: 'center', gap: fw(Sizing.spacer.small) },
  cell: {
    width: CELL,
    height: CELL,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: Sizing.borderRadius.max,
  },
  field: { ...StyleSheet.absoluteFill, opacity: 0 },
});
