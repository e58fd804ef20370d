// Shows the current language and opens the language picker.
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { Text } from '@/ui/text/Text';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

/**
 * The caller gives the colour, so the button can stand on different backgrounds; onPress has to
 * open the picker.
 */
interface Props {
  color: string;
  title: string;
  onPress: () => void;
}

export const LanguageButton = ({ color, title, onPress }: Props) => {
  const { t } = useTranslation();
  // Used for the visible text and the start of the spoken label alike, so that voice control finds
  // the button by what it shows.
  const name = title.toUpperCase();
  return (
    <Pressable
      role="button"
      aria-label={`${name}, ${t('languageSelection.choose_Language')}`}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text variant="P14Bold" style={{ color }}>
        {name}
      </Text>
    </Pressable>
  );
};

/**
 * The minimum size keeps a short name easy to hit, with the text centred in the area.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: MIN_TOUCH_SIZE,
    minHeight: MIN_TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.5 },
});
