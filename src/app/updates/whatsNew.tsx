// Shows the installed version's release notes once.
import { StyleSheet, View } from 'react-native';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { expoVersion } from '@/core/device/device';
import { removeAndroidCertificatesValidationStateToStorage } from '@/core/device/deviceState';
import {
  EXPO_FEATURE_SHOW_FOR_VERSION,
  getItemData,
  LAST_KNOWN_EXPO_VERSION,
  setItemData,
} from '@/core/storage';
import { noop } from '@/core/values';
import { i18n, t } from '@/i18n/i18n';
import { addBreadcrumb } from '@/platform/errorReports';
import { waitForModalToClose } from '@/ui/modal/afterModalCloses';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import type { ModalOperations } from '@/ui/modal/modalService';
import { Bullet } from '@/ui/text/Bullet';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';

const MOST_LINES = 5;

const logBreadcrumb = (message: string) =>
  addBreadcrumb({ category: 'checkExpoUpdate', message, level: 'info' });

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

/** Resolves to false when a sign-out came first. */
const showNotes = async (lines: string[], { closeAllOpenModals, showRegularModal }: ModalOperations) => {
  closeAllOpenModals();
  if (!(await waitForModalToClose())) return false;
  const title = t('newExpoUpdateTitle');
  await showRegularModal(() => <Notes lines={lines} />, { title, type: ModalHeaderType.SUCCESS }).catch(noop);
  await waitForModalToClose();
  return true;
};

export const checkExpoUpdate = async (modals: ModalOperations) => {
  const knownVersion = await getItemData(LAST_KNOWN_EXPO_VERSION);
  logBreadcrumb(`Known version ${knownVersion}, running version ${expoVersion}`);
  void setItemData(LAST_KNOWN_EXPO_VERSION, expoVersion);
  // Makes the next key store check query the bank again.
  removeAndroidCertificatesValidationStateToStorage();

  const { featuresList, expoList } = getConfiguration();
  const lines = featuresList[i18n.language].filter(Boolean);
  logBreadcrumb(lines.length > 0 ? 'Showing features list' : 'NOT showing features list');
  if (lines.length > 0 && !(await showNotes(lines, modals))) return;
  void setItemData(EXPO_FEATURE_SHOW_FOR_VERSION, expoList);
};

const styles = StyleSheet.create({ notes: { gap: Sizing.spacer.small } });
