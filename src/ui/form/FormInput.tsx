// The text field of every form: a card with a floating label.

import XIcon from 'lucide-react-native/icons/x';
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { testID } from '@/core/testID';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { IconButton } from '@/ui/buttons/IconButton';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { forInput, Typography } from '@/ui/theme/typography';
import { FieldLabel } from './FieldLabel';
import { focusedColors } from './focusedColors';

export interface FormInputHandle {
  focus: () => void;
}

interface Props extends Pick<TextInputProps, 'autoCapitalize' | 'keyboardType' | 'maxLength' | 'multiline'> {
  label?: string;
  /** For a long label: it stays above the value and takes the lines it needs. */
  wrapsLabel?: boolean;
  /** The label stays raised once the field has been entered. */
  keepsLabelRaised?: boolean;
  raisedLabelColor?: string;
  value?: string;
  /** Leaving the field also reports the value, without the spaces around it. */
  onChange: (value: string) => void;
  /** A unit or an icon at the right end, where the clear button replaces it. */
  suffix?: ReactNode;
  /** Shows the suffix beside the clear button. */
  keepsSuffix?: boolean;
  /** Shows the clear button outside the field's focus too. */
  keepsClearButton?: boolean;
  /** A small text inside the card, at its bottom. */
  bottomLabel?: string;
  /** Shown below the card. */
  helperText?: ReactNode;
  /** False for a value that can only be read. */
  editable?: boolean;
  /** Dims the field, which can't be edited then. */
  disabled?: boolean;
  hasErrorBorder?: boolean;
  /** The field stands on a white surface, such as a dialog. */
  onWhite?: boolean;
  style?: StyleProp<ViewStyle>;
  automationId?: string;
  onFocus?: () => void;
  onBlur?: () => void;
  /** The Enter key. */
  onSubmit?: () => void;
  ref?: Ref<FormInputHandle>;
}

interface EndProps {
  onClear?: () => void;
  suffix: ReactNode;
  /** Level with a value that a raised label has moved down. */
  isLow: boolean;
}

const FieldEnd = ({ onClear, suffix, isLow }: EndProps) => {
  const spoken = useSpokenText();
  return (
    <>
      {onClear ? (
        <View style={[styles.end, Boolean(suffix) && isLow && styles.low]}>
          <IconButton keepsFocus icon={XIcon} size={18} label={spoken('clear')} onPress={onClear} />
        </View>
      ) : null}
      {suffix ? <View style={[styles.end, isLow && styles.low]}>{suffix}</View> : null}
    </>
  );
};

export const FormInput = ({
  label,
  wrapsLabel = false,
  keepsLabelRaised = false,
  raisedLabelColor,
  value = '',
  onChange,
  suffix,
  keepsSuffix = false,
  keepsClearButton = false,
  bottomLabel,
  helperText,
  editable = true,
  disabled = false,
  hasErrorBorder = false,
  onWhite = false,
  style,
  automationId,
  onFocus,
  onBlur,
  onSubmit,
  ref,
  ...input
}: Props) => {
  const { colorThemeTokens } = useTheme();
  const field = useRef<TextInputInstance>(null);
  const [isFocused, setIsFocused] = useState(false);
  const [wasFocused, setWasFocused] = useState(false);

  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }), []);

  const isEditable = editable && !disabled;
  const isRaised = Boolean(value) || isFocused || (wasFocused && keepsLabelRaised);
  const isClearable = Boolean(value) && isEditable && (isFocused || keepsClearButton);
  const labelColor = (isRaised && raisedLabelColor) || colorThemeTokens.textFormPlaceholder;
  const restingColors = {
    backgroundColor: onWhite
      ? colorThemeTokens.backgroundChampDefault
      : colorThemeTokens.backgroundWhiteDefault,
    borderColor: 'transparent',
  };

  const enter = () => {
    setIsFocused(true);
    setWasFocused(true);
    onFocus?.();
  };

  const leave = () => {
    if (value) onChange(value.trim());
    setIsFocused(false);
    onBlur?.();
  };

  return (
    <>
      <Paper
        style={[
          style,
          styles.card,
          wrapsLabel && styles.wrapping,
          isFocused ? focusedColors(colorThemeTokens, onWhite) : restingColors,
          disabled && styles.disabled,
          hasErrorBorder && { borderColor: colorThemeTokens.errorContent },
          Boolean(bottomLabel) && styles.withBottomLabel,
        ]}
      >
        <FieldLabel
          label={label}
          color={labelColor}
          wraps={wrapsLabel}
          isRaised={isRaised}
          disabled={disabled}
        />
        <TextInput
          autoCapitalize="none"
          {...input}
          ref={field}
          aria-label={label}
          aria-disabled={disabled}
          value={value}
          onChangeText={onChange}
          onFocus={enter}
          onBlur={leave}
          onSubmitEditing={onSubmit}
          editable={isEditable}
          submitBehavior="blurAndSubmit"
          returnKeyType="done"
          maxFontSizeMultiplier={1}
          style={[
            styles.field,
            { color: colorThemeTokens.textIconPrimary },
            !label && styles.withoutLabel,
            wrapsLabel && styles.belowLabel,
            input.multiline && growingWithText,
          ]}
          {...testID(automationId)}
        />
        <FieldEnd
          onClear={isClearable ? () => onChange('') : undefined}
          suffix={isClearable && !keepsSuffix ? null : suffix}
          isLow={isRaised && !wrapsLabel}
        />
        {bottomLabel ? (
          <Text numberOfLines={1} variant="P12" style={[styles.bottomLabel, { color: labelColor }]}>
            {bottomLabel}
          </Text>
        ) : null}
      </Paper>
      {typeof helperText === 'string' ? (
        <Text variant="P12" tone="secondary" style={styles.helperText}>
          {helperText}
        </Text>
      ) : (
        helperText
      )}
    </>
  );
};

const HEIGHT = 64;

/** A browser needs `fieldSizing` for what Android does by itself. The margin keeps any scrolled text below the label. */
const growingWithText = { marginTop: 26, paddingTop: 0, paddingBottom: 10, fieldSizing: 'content' } as const;

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', minHeight: HEIGHT, borderWidth: 1 },
  disabled: { opacity: 0.5 },
  withBottomLabel: { minHeight: HEIGHT + 14, paddingBottom: 18 },
  field: {
    ...forInput(Typography.paragraphText.P16),
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingHorizontal: 14,
    paddingTop: 18,
    paddingBottom: 0,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  wrapping: { flexWrap: 'wrap' },
  belowLabel: { height: 44, paddingTop: 0 },
  withoutLabel: { paddingTop: 0 },
  end: { marginRight: 14 },
  low: { paddingTop: 14 },
  bottomLabel: { position: 'absolute', left: 14, right: 14, bottom: 8 },
  helperText: { marginVertical: Sizing.spacer.extraSmall, marginHorizontal: Sizing.spacer.base },
});
