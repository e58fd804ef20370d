// The language picker for signed-out users.

import { useNavigation } from '@react-navigation/native';
import { useTranslation } from '@/i18n/useTranslation';
import { LanguageBubbleGrid } from '@/ui/form/LanguageBubbleGrid';
import { Screen } from '@/ui/layout/Screen';
import { Text } from '@/ui/text/Text';

/**
 * The callback takes nothing from the grid and just returns to the screen below, so applying the
 * chosen language isn't done here. The picker has to be opened on top of another screen, or there
 * is nothing to go back to.
 */
export const LanguagesView = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();

  return (
    <Screen>
      <Text role="heading" variant="P26" align="center">
        {t('languageSelection.choose_Language')}
      </Text>
      <LanguageBubbleGrid onLanguageSelect={() => navigation.goBack()} />
    </Screen>
  );
};
