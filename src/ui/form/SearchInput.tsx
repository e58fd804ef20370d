// A list's search field. It reports each change; the caller does the filtering.

import SearchIcon from 'lucide/dist/esm/icons/search.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { testID } from '@/core/testID';
import { isTabbing } from '@/platform/focus';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { IconButton } from '@/ui/buttons/IconButton';
import type { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { forInput, Typography } from '@/ui/theme/typography';

type InputHandle = ReturnType<typeof utilizeFocusAndBlur>;

interface Props {
  /**
   * Decides the icon too: with text it is the cross, without text the magnifier.
   */
  value?: string;
  /**
   * Doubles as the accessible name of the field.
   */
  placeholder?: string;
  handleInputChange: (text: string) => void;
  /** Called with true each time the user goes to the field. One who tabs may be passing it, until they type. */
  handleFieldClick: (isFocused: boolean) => void;
  inputRef: InputHandle;
  onDarkBackground?: boolean;
  /**
   * Applied before the frame for the focus state, so the border and background set there win over
   * the caller's.
   */
  style?: StyleProp<ViewStyle>;
}

type IconProps = Pick<Props, 'value' | 'inputRef' | 'handleInputChange'>;

/**
 * Both buttons end with the focus in the field. Clearing reports an empty text first, then returns
 * the focus so the user can type on.
 */
const SearchIcons = ({ value, inputRef, handleInputChange }: IconProps) => {
  const spoken = useSpokenText();
  const clear = () => {
    handleInputChange('');
    inputRef.setFocus();
  };
  return value ? (
    <IconButton keepsFocus icon={XIcon} label={spoken('clear')} onPress={clear} />
  ) : (
    <IconButton keepsFocus icon={SearchIcon} label={spoken('search')} onPress={inputRef.setFocus} />
  );
};

const MAX_LENGTH = 50;

/**
 * The text lives in the parent, and only the focus is tracked here. Going to the field and
 * changing its text are reported separately, through handleFieldClick and handleInputChange.
 */
export const SearchInput = ({
  value,
  placeholder,
  handleInputChange,
  handleFieldClick,
  inputRef,
  onDarkBackground = true,
  style,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  const [isFocused, setIsFocused] = useState(false);
  const { ref } = inputRef;

  // True from a focus reached by tabbing until the first typed change. It is a ref because nothing
  // drawn depends on it.
  const isPassing = useRef(false);

  // The frame lights up for every focus, but the parent hears of it at once only when the user did
  // not tab here.
  const onFocus = () => {
    setIsFocused(true);
    isPassing.current = isTabbing();
    if (!isPassing.current) handleFieldClick(true);
  };

  // Makes up for the report held back on focus. After tabbing in, typing "a" calls
  // handleFieldClick(true) and then handleInputChange("a"); typing on calls only the latter.
  const onChangeText = (text: string) => {
    if (isPassing.current) handleFieldClick(true);
    isPassing.current = false;
    handleInputChange(text);
  };

  // On a dark background the white fill sets the field apart, so no border is drawn at rest.
  const restingFrame = onDarkBackground
    ? undefined
    : { borderWidth: 1, borderColor: colorThemeTokens.borderBlack200 };
  // The border is 1 pixel wide in both variants; only the colours depend on the background.
  const focusedFrame = {
    borderWidth: 1,
    ...(onDarkBackground
      ? { backgroundColor: colorThemeTokens.bgFormWhiteFocus, borderColor: colorThemeTokens.borderFormFocus }
      : {
          backgroundColor: colorThemeTokens.bgFormChampFocus,
          borderColor: colorThemeTokens.borderFormChampFocus,
        }),
  };

  return (
    <View
      style={[
        styles.frame,
        { backgroundColor: colorThemeTokens.backgroundWhiteDefault },
        style,
        isFocused ? focusedFrame : restingFrame,
      ]}
    >
      <TextInput
        ref={ref}
        role="searchbox"
        aria-label={placeholder}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={colorThemeTokens.textFormPlaceholder}
        onChangeText={onChangeText}
        onFocus={onFocus}
        onBlur={() => setIsFocused(false)}
        maxLength={MAX_LENGTH}
        autoCorrect={false}
        maxFontSizeMultiplier={1}
        style={[styles.field, { color: colorThemeTokens.textIconPrimary }]}
        {...testID(AutomationIds.searchInput)}
      />
      <SearchIcons value={value} inputRef={inputRef} handleInputChange={handleInputChange} />
    </View>
  );
};

/**
 * The field's negative left margin cancels the frame's padding and its own padding restores it:
 * the text stays in place, while a touch at the left edge still lands in the input.
 */
const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: Sizing.spacer.mediumBase,
    borderRadius: Sizing.borderRadius.base,
  },
  field: {
    ...forInput(Typography.paragraphText.P16),
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    marginLeft: -Sizing.spacer.mediumBase,
    paddingLeft: Sizing.spacer.mediumBase,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
});
