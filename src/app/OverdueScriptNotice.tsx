// Says that a part of the application can't be loaded. It has its own texts, since a language file may be what is missing.
import { useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { useMayRestart } from '@/core/changes/useMayRestart';
import type { LocalizedText } from '@/core/localizedText';
import {
  isScriptOverdue,
  isScriptSilent,
  isVersionReplaced,
  subscribeToOverdueScripts,
} from '@/core/scripts';
import { log } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { restartWithUpdate } from '@/platform/updates';
import { Announcement } from '@/ui/accessibility/Announcement';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { AboveWindows } from '@/ui/layout/AboveWindows';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * Shows a notice above the other windows while a script is overdue. The state comes from outside
 * React: one subscription serves three flags, of which the first decides whether the notice
 * exists, and the other two choose its text and button. From the translations it takes just the
 * language code, which picks an entry of the texts below, so each of them needs all three
 * languages.
 */
const connectionMessage: LocalizedText = {
  et: 'Laadimine ei õnnestu. Kontrolli ühendust, proovime uuesti.',
  en: 'This can’t be loaded. Check your connection. We keep trying.',
  ru: 'Не удается загрузить. Проверьте соединение, мы пробуем снова.',
};
const versionMessage: LocalizedText = {
  et: 'Uus äpi versioon on saadaval.',
  en: 'A new version of the app is available.',
  ru: 'Доступна новая версия приложения.',
};
const updateTitle: LocalizedText = { et: 'Uuendan', en: 'Update', ru: 'Обновить' };
const reloadTitle: LocalizedText = { et: 'Laadi uuesti', en: 'Load again', ru: 'Загрузить снова' };

/**
 * A replaced version gives the version text and 'Update'. Otherwise the connection text is shown,
 * with 'Load again' if the script is silent and with no button if it isn't. Whatever the case, the
 * button is left out while a restart isn't allowed, and the text remains.
 */
const Notice = () => {
  const { language } = useTranslation();
  const { warningBackground } = useTheme().colorThemeTokens;
  const mayRestart = useMayRestart();
  const isReplaced = useSyncExternalStore(subscribeToOverdueScripts, isVersionReplaced);
  const isSilent = useSyncExternalStore(subscribeToOverdueScripts, isScriptSilent);
  return (
    <AboveWindows>
      <Announcement style={[styles.notice, { backgroundColor: warningBackground }]}>
        <Text variant="P14" align="center">
          {(isReplaced ? versionMessage : connectionMessage)[language]}
        </Text>
        {(isReplaced || isSilent) && mayRestart ? (
          <SecondaryButton
            title={(isReplaced ? updateTitle : reloadTitle)[language]}
            handleClick={() => void restartWithUpdate().catch(log)}
          />
        ) : null}
      </Announcement>
    </AboveWindows>
  );
};

/**
 * Stays mounted for as long as the application's root, while the hooks of `Notice` run only when
 * there is something to show. React renders again only if the flag's value differs from the last
 * one.
 */
export const OverdueScriptNotice = () =>
  useSyncExternalStore(subscribeToOverdueScripts, isScriptOverdue) ? <Notice /> : null;

const styles = StyleSheet.create({
  notice: {
    position: 'absolute',
    // Below the header of a screen, and of a sheet.
    top: 160,
    left: Sizing.spacer.base,
    right: Sizing.spacer.base,
    gap: Sizing.spacer.medium,
    padding: Sizing.spacer.base,
    borderRadius: Sizing.borderRadius.base,
  },
});
