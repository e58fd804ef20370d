import AsyncStorage from '@react-native-async-storage/async-storage';
import { createQueue } from './queue';

/** The package gives each call a thread of its own: without a queue, an earlier write could end last. */
const enqueue = createQueue();

const afterWrites = async <Result>(read: () => Promise<Result>) => {
  await enqueue(async () => undefined);
  return read();
};

export const getItem = (key: string) => afterWrites(() => AsyncStorage.getItem(key));
export const setItem = (key: string, value: string) => enqueue(() => AsyncStorage.setItem(key, value));
export const removeItem = (key: string) => enqueue(() => AsyncStorage.removeItem(key));
export const getAllKeys = () => afterWrites(() => AsyncStorage.getAllKeys());
export const multiRemove = (keys: string[]) => enqueue(() => AsyncStorage.removeMany(keys));
