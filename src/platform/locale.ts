import { getLocales } from 'expo-localization';

/** The language tag that the phone's user prefers, such as "et-EE". */
export const getDeviceLocale = () => getLocales()[0]?.languageTag ?? '';
