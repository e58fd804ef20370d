// Settings that native code can read, such as the language of the wallet's screens.
import { phoneServices } from './phoneServices';

export const setSharedPreference = (key: string, value: string) => phoneServices.setPreference(key, value);
export const getSharedPreference = (key: string) => phoneServices.getPreference(key);
