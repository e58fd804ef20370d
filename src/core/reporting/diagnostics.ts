/** Logs to the console (off in release builds). Never pass personal data. */
export const diagnose = (message: string, error: unknown) => console.warn(message, error);
