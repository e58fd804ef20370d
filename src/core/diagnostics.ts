/** The one way to the developer's console, which a release switches off. Never hand it anything of a person. */
export const diagnose = (message: string, error?: unknown) => {
  // biome-ignore lint/suspicious/noConsole: every other file comes here
  console.warn(message, error);
};
