// Says that a part of the application can't be loaded. It has its own texts, since a language file may be what is missing.
import { useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import type { LocalizedText } from '@/core/localizedText';
import { isScriptOverdue, subscribeToOverdueScripts } from '@/core/scripts';
import { useTranslation } from '@/i18n/useTranslation';
import { Announcement } from '@/ui/accessibility/Announcement';
import { AboveWindows } from '@/ui/layout/AboveWindows';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

const message: LocalizedText = {
  et: 'Laadimine ei õnnestu. Kontrolli ühendust, proovime uuesti.',
  en: 'This can’t be loaded. Check your connection, we keep trying.',
  ru: 'Не удается загрузить. Проверьте соединение, мы пробуем снова.',
};

export const OverdueScriptNotice = () => {
  const isOverdue = useSyncExternalStore(subscribeToOverdueScripts, isScriptOverdue);
  const { language } = useTranslation();
  const { warningBackground } = useTheme().colorThemeTokens;
  if (!isOverdue) return null;
  return (
    <AboveWindows>
      <Announcement urgent style={[styles.notice, { backgroundColor: warningBackground }]}>
        <Text variant="P14" align="center">
          {message[language]}
        </Text>
      </Announcement>
    </AboveWindows>
  );
};

const styles = StyleSheet.create({
  notice: {
    position: 'absolute',
    left: Sizing.spacer.base,
    right: Sizing.spacer.base,
    top: 96,
    padding: Sizing.spacer.base,
    borderRadius: Sizing.borderRadius.base,
    pointerEvents: 'none',
  },
});
