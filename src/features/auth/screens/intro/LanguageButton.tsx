// Names the language in force, and leads to the others.
import { Pressable, StyleSheet, Text } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { FINGER } from '@/ui/theme/touchArea';
import { Typography } from '@/ui/theme/typography';

interface Props {
  color: string;
  title: string;
  onPress: () => void;
}

export const LanguageButton = ({ color, title, onPress }: Props) => {
  const { t } = useTranslation();
  const name = title.toUpperCase();
  return (
    <Pressable
      role="button"
      aria-label={`${name}, ${t('languageSelection.choose_Language')}`}
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text style={[styles.name, { color }]}>{name}</Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  button: { minWidth: FINGER, minHeight: FINGER, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  name: Typography.paragraphText.P14Bold,
});
