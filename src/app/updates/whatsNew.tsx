// Shows the installed version's release notes once.
import { StyleSheet, View } from 'react-native';
import { DEFAULT_CONFIG } from '@/core/configuration/configuration';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { expoVersion } from '@/core/device/device';
import { removeAndroidCertificatesValidationStateToStorage } from '@/core/device/deviceState';
import {
  EXPO_FEATURE_SHOW_FOR_VERSION,
  getItemData,
  LAST_KNOWN_EXPO_VERSION,
  setItemData,
} from '@/core/storage';
import { i18n, t } from '@/i18n/i18n';
import { addBreadcrumb } from '@/platform/errorReports';
import type { ModalOperations } from '@/ui/modal/ModalProvider';
import { openWhenFree } from '@/ui/navigation/unasked';
import { Bullet } from '@/ui/text/Bullet';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';

const MOST_LINES = 5;

const logBreadcrumb = (message: string) =>
  addBreadcrumb({ category: 'checkExpoUpdate', message, level: 'info' });

/**
 * Shows the first five lines at most. Each line is also its own React key, so the lines should
 * differ from one another.
 */
const Notes = ({ lines }: { lines: string[] }) => (
  <View style={styles.notes}>
    <TextContent text={t('newExpoUpdateNewFeatures')} />
    {lines.slice(0, MOST_LINES).map((line) => (
      <Bullet key={line}>
        <TextContent text={line} />
      </Bullet>
    ))}
  </View>
);

/** Resolves when the user has closed the notes. */
const showNotes = (lines: string[], { showDialog }: ModalOperations) =>
  new Promise<void>((resolve) => {
    const options = { title: t('newExpoUpdateTitle'), status: 'success' } as const;
    // The promise settles only after the dialog has had its turn and been closed, so a caller that
    // awaits it waits for both.
    openWhenFree(() => showDialog(() => <Notes lines={lines} />, options).then(() => resolve()));
  });

/**
 * Records the running version, shows the notes if there are any, and then empties the list in the
 * configuration so that the next call finds nothing to show.
 */
export const checkExpoUpdate = async (modals: ModalOperations) => {
  // Must be read before it is overwritten below, or the log would name the running version twice.
  const knownVersion = await getItemData(LAST_KNOWN_EXPO_VERSION);
  logBreadcrumb(`Known version ${knownVersion}, running version ${expoVersion}`);
  void setItemData(LAST_KNOWN_EXPO_VERSION, expoVersion);
  // Makes the next key store check query the bank again.
  removeAndroidCertificatesValidationStateToStorage();

  const { featuresList, expoList } = getConfiguration();
  // Blank entries are dropped, so a list such as ['', ''] counts as empty and opens no dialog.
  const lines = featuresList[i18n.language].filter(Boolean);
  logBreadcrumb(lines.length > 0 ? 'Showing features list' : 'NOT showing features list');
  // What follows waits until the notes are closed. If the application is ended while they are
  // open, the list isn't cleared.
  if (lines.length > 0) await showNotes(lines, modals);
  void setItemData(EXPO_FEATURE_SHOW_FOR_VERSION, expoList);
  // The stored list counts only once the bank's has been fetched anew.
  changeConfiguration({ featuresList: DEFAULT_CONFIG.featuresList });
};

const styles = StyleSheet.create({ notes: { gap: Sizing.spacer.small } });
