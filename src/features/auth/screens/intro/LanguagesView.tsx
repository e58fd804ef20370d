// Lets somebody who isn't signed in choose the language.
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { LanguageBubbleGrid } from '@/ui/form/LanguageBubbleGrid';
import { useUpdateHeader } from '@/ui/headers/useUpdateHeader';
import { CustomSafeArea } from '@/ui/layout/safeArea';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/theme';

export const LanguagesView = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { colorThemeTokens } = useTheme();
  const { updateHeader } = useUpdateHeader(false);

  useEffect(() => updateHeader(''), []);

  return (
    <CustomSafeArea
      excludesTopInset
      style={[styles.screen, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}
    >
      <Text role="heading" variant="P26" align="center">
        {t('languageSelection.choose_Language')}
      </Text>
      <LanguageBubbleGrid onLanguageSelect={() => navigation.goBack()} />
    </CustomSafeArea>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
});
