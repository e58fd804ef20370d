// A single-line text field, with a label above and an underline.
import { type ReactNode, type Ref, useId, useState } from 'react';
import { StyleSheet, type TextInputInstance, View } from 'react-native';
import { testID } from '@/core/testID';
import type { ReplaceableInputProps } from '@/ui/form/BareInput';
import { useErrorProps, WithFieldError } from '@/ui/form/FieldError';
import { ReplaceableInput } from '@/ui/form/ReplaceableInput';
import { type Replaceable, useTypedText } from '@/ui/form/useTypedText';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { forInput, Typography } from '@/ui/theme/typography';

interface Props
  extends Pick<
    ReplaceableInputProps,
    'keyboardType' | 'inputMode' | 'autoCapitalize' | 'autoComplete' | 'onSubmitEditing'
  > {
  label: string;
  value: string;
  onChange: (text: string) => void;
  /** Applied to each text before `onChange` gets it: see `useTypedText`. */
  tidy?: (text: string) => string;
  /**
   * Goes through `useTypedText` first: the input gets the hook's `isReplaceable`, not this one.
   */
  isReplaceable?: Replaceable;
  /** Rendered before the text. */
  prefix?: ReactNode;
  error?: string | false;
  automationId: string;
  ref?: Ref<TextInputInstance>;
}

/**
 * The error does not arrive as a prop. `useErrorProps` is called without arguments and has to run
 * below `WithFieldError`, so this must stay a component of its own and not be merged into
 * `UnderlinedInput`.
 */
const Field = ({
  label,
  value,
  onChange,
  tidy,
  prefix,
  keyboardType,
  isReplaceable,
  automationId,
  ref,
  ...input
}: Omit<Props, 'error'>) => {
  const { colorThemeTokens } = useTheme();
  const [isFocused, setIsFocused] = useState(false);
  const errorProps = useErrorProps();
  // Ties the visible label to the input. The label itself is hidden from screen readers, so that
  // it is not read a second time on its own.
  const labelId = useId();
  // The input shows `typed.text` and reports to `typed.change`, never to `onChange` directly;
  // otherwise `tidy` would be passed over.
  const typed = useTypedText({ value, onChange, tidy, isReplaceable });
  const { textIconPrimary, textIconSecondary, borderFormFocus, errorContent } = colorThemeTokens;
  // Counts only while there is no error: the error color wins over the focus color in the
  // underline.
  const restingColor = isFocused ? borderFormFocus : textIconSecondary;

  // `typed` has to hear of the blur too, so a handler that replaces this one must keep both calls.
  const onLeft = () => {
    setIsFocused(false);
    typed.leave();
  };

  // `input` is spread after the fixed props and would win over them. The names that `Props` picks
  // do not clash with those set above it, so the focus handlers stay in force.
  return (
    <>
      <Text id={labelId} aria-hidden variant="L14" tone="secondary">
        {label}
      </Text>
      <View style={[styles.line, { borderBottomColor: errorProps ? errorContent : restingColor }]}>
        {prefix}
        <ReplaceableInput
          isReplaceable={typed.isReplaceable}
          ref={ref}
          aria-label={label}
          // Android reads a filled field without its `aria-label`.
          accessibilityLabelledBy={labelId}
          value={typed.text}
          onChange={typed.change}
          keyboardType={keyboardType}
          onFocus={() => setIsFocused(true)}
          onBlur={onLeft}
          autoCorrect={false}
          spellCheck={false}
          allowFontScaling={false}
          style={[styles.input, { color: textIconPrimary }]}
          {...input}
          {...testID(automationId)}
        />
      </View>
    </>
  );
};

export const UnderlinedInput = ({ error, ...field }: Props) => (
  <View>
    <WithFieldError error={error} style={styles.error}>
      <Field {...field} />
    </WithFieldError>
  </View>
);

/**
 * Exported so that a `prefix` can match the typed text, as the country code in
 * `PhoneNumberInputField` does.
 */
export const inputText = forInput(Typography.paragraphText.P20);

/**
 * `minWidth: 0` lets the input shrink beside a prefix. With the outline at zero width, the
 * underline is what shows the focus.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, gap: Sizing.spacer.small },
  error: { marginBottom: 0, paddingHorizontal: 0 },
  input: {
    ...inputText,
    flex: 1,
    minWidth: 0,
    height: 44,
    padding: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
