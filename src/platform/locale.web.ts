export const getDeviceLocale = () => navigator.language;

/** Tells screen readers which voice to read the page in. */
export const setPageLanguage = (code: string) => {
  document.documentElement.lang = code;
};
