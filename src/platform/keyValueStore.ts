import AsyncStorage from '@react-native-async-storage/async-storage';

/** The package runs them one at a time, in call order: the last write stays. */
export const { getItem, setItem, removeItem, getAllKeys, multiRemove } = AsyncStorage;
