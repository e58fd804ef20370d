/** The one way to the developer's console, which a release switches off. Never hand it anything of a person. */
export const diagnose = (message: string, error: unknown) => console.warn(message, error);
