export const getDeviceLocale = () => navigator.language;
