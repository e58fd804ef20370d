/** A browser loads the current build with the page, so there is never one to download. */
export const downloadUpdate = async (): Promise<boolean> => false;

export const restartWithUpdate = async (): Promise<void> => location.reload();
