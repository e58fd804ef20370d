// Over-the-air updates of the application's JavaScript.
import * as Updates from 'expo-updates';

/** Resolves to whether an update has been downloaded and waits for a restart. */
export const downloadUpdate = async (): Promise<boolean> => {
  if (!Updates.isEnabled || !(await Updates.checkForUpdateAsync()).isAvailable) return false;
  await Updates.fetchUpdateAsync();
  return true;
};

export const restartWithUpdate = (): Promise<void> => Updates.reloadAsync();
