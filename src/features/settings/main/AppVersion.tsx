// The version line, and the offer to restart once an over-the-air update has been downloaded.
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMayRestart } from '@/core/changes/useMayRestart';
import { expoVersion } from '@/core/device/device';
import { Events, emit } from '@/core/events';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { nativeVersion } from '@/platform/application';
import { captureMessage } from '@/platform/errorReports';
import { downloadUpdate, restartWithUpdate } from '@/platform/updates';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

/**
 * Closes the modal before the application reloads. A restart that fails is reported as a warning
 * and nothing is shown to the user.
 */
const restart = () => {
  emit(Events.CLOSE_MODAL);
  restartWithUpdate().catch(() => captureMessage('could not reload application', 'warning'));
};

export const AppVersion = () => {
  // Becomes true only when the download resolves to true. Until then, and after a failure, there
  // is just the version line.
  const [isUpdateReady, setUpdateReady] = useState(false);
  // Separate from the download, as an update can be ready at a moment when restarting isn't
  // allowed. The button needs both, and goes away again if the permission does.
  const mayRestart = useMayRestart();
  const { t } = useTranslation();

  // Starts the download once for each time this component is mounted. A failure is only reported,
  // as the settings work without the update.
  useEffect(() => {
    downloadUpdate().then(setUpdateReady, (error: unknown) =>
      captureMessage(`Fetching the latest update in settings failed: ${String(error)}`, 'info'),
    );
  }, []);

  return (
    <View style={styles.version}>
      <Text variant="L12" tone="secondary" {...testID('app-version')}>
        {`${nativeVersion} (${expoVersion})`}
      </Text>
      {isUpdateReady && mayRestart ? (
        <TransparentButton title={t('restart')} handleClick={restart} brandedButton />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({ version: { alignItems: 'center', marginTop: Sizing.spacer.small } });
