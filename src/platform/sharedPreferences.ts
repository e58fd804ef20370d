// Settings that the application's native side can read, such as the language of the wallet's screens.
import { NativeModules } from 'react-native';

type SharedPreferences = {
  set(key: string, value: string): Promise<void>;
  get(key: string): Promise<string | null>;
};

const module: SharedPreferences = NativeModules.SharedPreferencesModule;

export const setSharedPreference = async (key: string, value: string) => module.set(key, value);
export const getSharedPreference = async (key: string) => module.get(key);
