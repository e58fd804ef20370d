// A list's search field. It reports each change; the caller does the filtering.

import SearchIcon from 'lucide-react-native/icons/search';
import XIcon from 'lucide-react-native/icons/x';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputInstance,
  View,
  type ViewStyle,
} from 'react-native';
import { testID } from '@/core/testID';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { IconButton } from '@/ui/buttons/IconButton';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { forInput, Typography } from '@/ui/theme/typography';
import { focusedColors } from './focusedColors';

export interface SearchInputHandle {
  focus: () => void;
  blur: () => void;
}

interface Props {
  value: string;
  placeholder: string;
  onChange: (text: string) => void;
  onFocus?: () => void;
  /** The field stands on a white surface, such as a dialog. */
  onWhite?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<SearchInputHandle>;
}

const MAX_LENGTH = 50;

export const SearchInput = ({
  value,
  placeholder,
  onChange,
  onFocus,
  onWhite = false,
  style,
  ref,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  const spoken = useSpokenText();
  const field = useRef<TextInputInstance>(null);
  const [isFocused, setIsFocused] = useState(false);
  const focus = () => field.current?.focus();

  useImperativeHandle(ref, () => ({ focus, blur: () => field.current?.blur() }));

  return (
    <View
      style={[
        styles.frame,
        { backgroundColor: colorThemeTokens.backgroundWhiteDefault },
        style,
        (isFocused || onWhite) && { borderWidth: 1, borderColor: colorThemeTokens.borderBlack200 },
        isFocused && focusedColors(colorThemeTokens, onWhite),
      ]}
    >
      <TextInput
        ref={field}
        role="searchbox"
        aria-label={placeholder}
        value={value}
        placeholder={placeholder}
        placeholderTextColor={colorThemeTokens.textFormPlaceholder}
        onChangeText={onChange}
        onFocus={() => {
          setIsFocused(true);
          onFocus?.();
        }}
        onBlur={() => setIsFocused(false)}
        maxLength={MAX_LENGTH}
        autoCorrect={false}
        maxFontSizeMultiplier={1}
        style={[styles.field, { color: colorThemeTokens.textIconPrimary }]}
        {...testID(AutomationIds.searchInput)}
      />
      {value ? (
        <IconButton keepsFocus icon={XIcon} label={spoken('clear')} onPress={() => onChange('')} />
      ) : (
        <IconButton keepsFocus icon={SearchIcon} label={spoken('search')} onPress={focus} />
      )}
    </View>
  );
};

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
