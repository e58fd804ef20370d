/** The page itself is blank until the first render. */
export const keepSplashScreen = async (): Promise<void> => undefined;

export const hideSplashScreen = async (): Promise<void> => undefined;
