// The text field of every form: a card with a floating label.

import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { type ReactNode, type Ref, useId, useImperativeHandle, useRef, useState } from 'react';
import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  type TextInputInstance,
  View,
  type ViewStyle,
} from 'react-native';
import { testID } from '@/core/testID';
import { noop } from '@/core/values';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { IconButton } from '@/ui/buttons/IconButton';
import { Pressable } from '@/ui/buttons/Pressable';
import { Text } from '@/ui/text/Text';
import { IS_TINY, Sizing } from '@/ui/theme/sizing';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';
import { forInput, Typography } from '@/ui/theme/typography';
import { useErrorProps } from './FieldError';
import { FieldLabel } from './FieldLabel';
import { ReplaceableInput } from './ReplaceableInput';
import { type Replaceable, useTypedText } from './useTypedText';

/**
 * All that a parent can do through `ref`: the native input itself stays inside.
 */
export interface FormInputHandle {
  focus: () => void;
}

interface Props {
  label?: string;
  /** For a long label: it stays above the value and takes the lines it needs. */
  wrapsLabel?: boolean;
  /**
   * Owned by the caller. What the field displays is the text that `useTypedText` makes of it.
   */
  value?: string;
  onChange: (value: string) => void;
  /** Applied to each text before `onChange` gets it: see `useTypedText`. */
  tidy?: (text: string) => string;
  /** A small text inside the card, at its bottom. */
  bottomLabel?: string;
  style?: StyleProp<ViewStyle>;
  multiLineEnabled?: boolean;
  /**
   * Goes through `useTypedText`, which decides what the input is told at the moment.
   */
  isReplaceable?: Replaceable;
  keyboardType?: KeyboardTypeOptions;
  maxLength?: number;
  /** Upper-cases the input. */
  autoCapitalize?: boolean;
  /** A unit or an icon at the right end. */
  suffix?: ReactNode;
  /** Keeps the suffix beside the clear button. */
  suffixVisible?: boolean;
  editable?: boolean;
  automationId?: string;
  /**
   * For the raised label, and for `bottomLabel` at the same time. A resting label keeps the
   * placeholder's colour.
   */
  activeLabelColor?: string;
  /** When false, the label stays raised after the first focus. */
  animateOnBlur?: boolean;
  disabled?: boolean;
  /** Always shows the clear button beside a value. */
  hasDismissActive?: boolean;
  /** Shown below the card. */
  helperText?: ReactNode;
  onDarkBackground?: boolean;
  /**
   * Wins over the resting and the focused background, so focus then shows in the border alone.
   */
  inputBackgroundColor?: string;
  /**
   * Applied to the clear button only while the suffix stands beside it.
   */
  visibleSuffixDismissBtnStyle?: StyleProp<ViewStyle>;
  onBlur?: () => void;
  /**
   * Started after `onBlur` and not awaited. A rejection is swallowed, so the caller has to handle
   * its own failures.
   */
  asyncOnBlur?: () => Promise<unknown>;
  onFocus?: () => void;
  /** The Enter key. */
  onSubmit?: () => void;
  ref?: Ref<FormInputHandle>;
}

/**
 * The border is transparent rather than absent: focus or an error can colour it without moving the
 * content.
 */
const restingColors = (tokens: ColorTokens, onDarkBackground: boolean) => ({
  backgroundColor: onDarkBackground ? tokens.backgroundWhiteDefault : tokens.backgroundChampDefault,
  borderColor: 'transparent',
});

/**
 * Has the same shape as `restingColors`, because the card picks one of the two functions and calls
 * it with the same arguments.
 */
const focusedColors = (tokens: ColorTokens, onDarkBackground: boolean) =>
  onDarkBackground
    ? { backgroundColor: tokens.bgFormWhiteFocus, borderColor: tokens.borderFormFocus }
    : { backgroundColor: tokens.bgFormChampFocus, borderColor: tokens.borderFormChampFocus };

/**
 * A component of its own, so the hook for its spoken name runs only where a cross is shown.
 * `keepsFocus` belongs to a button that is pressed in the middle of typing.
 */
const ClearButton = ({ onPress }: { onPress: () => void }) => {
  const spoken = useSpokenText();
  return <IconButton keepsFocus icon={XIcon} size={18} label={spoken('clear')} onPress={onPress} />;
};

/**
 * Typing goes through `typed.change`, which is where `tidy` and `onChange` come in, and the result
 * returns as `value`. Focus is the only state kept here; label, cross, suffix and colours are
 * worked out from it and the text on each render.
 */
export const FormInput = ({
  label,
  wrapsLabel = false,
  value = '',
  onChange,
  tidy,
  bottomLabel,
  style,
  multiLineEnabled = false,
  isReplaceable,
  keyboardType,
  maxLength,
  autoCapitalize = false,
  suffix,
  suffixVisible = false,
  editable = true,
  automationId,
  activeLabelColor,
  animateOnBlur = true,
  disabled = false,
  hasDismissActive = false,
  helperText,
  onDarkBackground = true,
  inputBackgroundColor,
  visibleSuffixDismissBtnStyle,
  onBlur,
  asyncOnBlur,
  onFocus,
  onSubmit,
  ref,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  // Undefined unless an enclosing `WithFieldError` has an error. Here it serves as a flag for the
  // card's border.
  const errorProps = useErrorProps();
  const labelId = useId();
  const field = useRef<TextInputInstance>(null);
  const [isFocused, setIsFocused] = useState(false);
  // Set at the first focus and never reset. It matters only when `animateOnBlur` is false.
  const [wasFocused, setWasFocused] = useState(false);
  const typed = useTypedText({ value, onChange, tidy, isReplaceable });
  const { text } = typed;

  const focus = () => field.current?.focus();
  // The empty dependency list is fine because `field.current` is read at the time of the call, not
  // when the handle is made.
  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus() }), []);

  // The label has to make way for a text or a cursor, as it rests where they appear. An empty
  // field that is left lowers it again, unless `animateOnBlur` is false.
  const isRaised = Boolean(text) || isFocused || (wasFocused && !animateOnBlur);
  // Beside a cross and a unit, a tiny screen cuts an amount off.
  const hasRoomForCross = !(IS_TINY && suffixVisible);
  // Needs a text to clear and the right to change it. "50" in a field that isn't focused gets a
  // cross only with `hasDismissActive`.
  const hasClearCross = Boolean(text) && editable && hasRoomForCross && (isFocused || hasDismissActive);
  // Cross and suffix share the right end. With the suffix "EUR" and a focused "12", the cross
  // takes its place; with `suffixVisible` both show, or the suffix alone on a tiny screen.
  const hasSuffix = Boolean(suffix) && (!hasClearCross || suffixVisible);
  const labelColor = (isRaised && activeLabelColor) || colorThemeTokens.textFormPlaceholder;

  const onFieldFocused = () => {
    setIsFocused(true);
    setWasFocused(true);
    onFocus?.();
  };

  // `typed.leave()` comes first, so the hook deals with the end of typing before the caller's
  // callbacks run.
  const onFieldLeft = () => {
    typed.leave();
    setIsFocused(false);
    onBlur?.();
    asyncOnBlur?.().catch(noop);
  };

  // Calls `onChange` directly, so `tidy` isn't applied to the empty text. With `hasDismissActive`
  // the cross can be pressed in a field without focus, hence the call to `focus`, which lets the
  // user type on at once.
  const clear = () => {
    onChange('');
    focus();
  };

  // The card takes a press anywhere and passes focus to the input, but is hidden as a control so
  // that keyboard and screen reader meet one field, not two. In its style list later entries win:
  // `styles.card` over the caller's `style`, and the error's border over the focused one, so a
  // mistake stays visible while it is corrected.
  return (
    <>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={focus}
        style={[
          style,
          styles.card,
          wrapsLabel && styles.wrapping,
          (isFocused ? focusedColors : restingColors)(colorThemeTokens, onDarkBackground),
          disabled && styles.disabled,
          errorProps && { borderColor: colorThemeTokens.errorContent },
          Boolean(bottomLabel) && styles.withBottomLabel,
          Boolean(inputBackgroundColor) && { backgroundColor: inputBackgroundColor },
        ]}
      >
        <FieldLabel
          id={labelId}
          label={label}
          color={labelColor}
          wraps={wrapsLabel}
          isRaised={isRaised}
          hasSuffix={hasSuffix}
          disabled={disabled}
        />
        <ReplaceableInput
          isReplaceable={typed.isReplaceable}
          ref={field}
          aria-label={label}
          // Android reads a filled field without its `aria-label`.
          accessibilityLabelledBy={label && labelId}
          aria-disabled={disabled}
          value={text}
          onChange={typed.change}
          onFocus={onFieldFocused}
          onBlur={onFieldLeft}
          onSubmitEditing={onSubmit ?? noop}
          editable={editable}
          keyboardType={keyboardType}
          maxLength={maxLength}
          autoCapitalize={autoCapitalize ? 'characters' : 'none'}
          multiline={multiLineEnabled}
          blurOnSubmit
          returnKeyType="done"
          maxFontSizeMultiplier={1}
          style={[
            styles.field,
            { color: colorThemeTokens.textIconPrimary },
            !label && styles.withoutLabel,
            wrapsLabel && styles.belowLabel,
            multiLineEnabled && growingWithText,
          ]}
          {...testID(automationId)}
        />
        {hasClearCross ? (
          <View
            style={[
              styles.end,
              hasSuffix && !wrapsLabel && styles.besideValue,
              hasSuffix && visibleSuffixDismissBtnStyle,
            ]}
          >
            <ClearButton onPress={clear} />
          </View>
        ) : null}
        {hasSuffix ? (
          <View style={[styles.end, isRaised && !wrapsLabel && styles.besideValue]}>{suffix}</View>
        ) : null}
        {bottomLabel ? (
          <Text numberOfLines={1} variant="P12" style={[styles.bottomLabel, { color: labelColor }]}>
            {bottomLabel}
          </Text>
        ) : null}
      </Pressable>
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

/**
 * A minimum, so a wrapped label or several lines can make the card taller. A bottom label raises
 * it to 64 + 14 = 78.
 */
const HEIGHT = 64;

/** A browser needs `fieldSizing` for what Android does by itself. The margin keeps any scrolled text below the label. */
const growingWithText = { marginTop: 26, paddingTop: 0, paddingBottom: 10, fieldSizing: 'content' } as const;

/**
 * The field's `paddingTop` keeps the value below the raised label, and `besideValue` lowers the
 * suffix and the cross to match. Without a label it goes back to 0, which centres the value. With
 * `wrapping`, the full-width label takes a line of its own and the input moves to the next.
 * `minWidth: 0` lets the input shrink in a browser, where it would otherwise push the suffix out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: HEIGHT,
    borderWidth: 1,
    borderRadius: Sizing.borderRadius.base,
    cursor: 'auto',
  },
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
  besideValue: { paddingTop: 14 },
  bottomLabel: { position: 'absolute', left: 14, right: IS_TINY ? 0 : 14, bottom: 8 },
  helperText: {
    marginVertical: Sizing.spacer.extraSmall,
    marginHorizontal: IS_TINY ? Sizing.spacer.small : Sizing.spacer.base,
  },
});
