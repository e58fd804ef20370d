/**
 * Asks nothing of the browser: the promise always resolves to true.
 */
export const HelperModule: { webViewEnabled(): Promise<unknown> } = { webViewEnabled: async () => true };
