// Lets somebody who isn't signed in choose the language.
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { useTranslation } from '../../i18n/useTranslation';
import { LanguageBubbleGrid } from '../../settings/LanguageBubbleGrid';
import { CustomSafeArea } from '../../ui/safeArea';
import { useTheme } from '../../ui/theme';
import { Typography } from '../../ui/typography';
import { useUpdateHeader } from '../../ui/useUpdateHeader';

/**
 * Setting the language is left to the grid. This screen only answers the choice, by going back to
 * the screen it was opened from.
 */
export const LanguagesView = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { colorThemeTokens } = useTheme();
  const { updateHeader } = useUpdateHeader(false);

  // The empty dependency list makes this run once, on mount, and not with each render. The short
  // arrow also hands React whatever updateHeader returns, so that must stay either undefined or a
  // cleanup function.
  useEffect(() => updateHeader(''), []);

  return (
    <CustomSafeArea
      excludesTopInset
      style={[styles.screen, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}
    >
      <Text role="heading" style={[styles.title, { color: colorThemeTokens.textIconPrimary }]}>
        {t('languageSelection.choose_Language')}
      </Text>
      <LanguageBubbleGrid onLanguageSelect={() => navigation.goBack()} />
    </CustomSafeArea>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  title: { ...Typography.paragraphText.P26, textAlign: 'center' },
});
