import { getLocales } from 'expo-localization';

/** The language tag that the phone's user prefers, such as "et-EE". */
export const getDeviceLocale = () => getLocales()[0]?.languageTag ?? '';

/** Android's screen reader reads every text in the phone's own language. */
export const setPageLanguage = (_code: string) => undefined;
