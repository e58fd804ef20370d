// The browser phone's non-extractable keys, stored in IndexedDB.
const STORE = 'keys';

type KeyStorage = {
  read(name: string): Promise<unknown>;
  write(name: string, key: unknown): Promise<unknown>;
  remove(name: string): Promise<unknown>;
};

/**
 * Turns the request's two events into a promise.
 */
const settle = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const openDatabase = (): KeyStorage => {
  const opening = indexedDB.open('phone', 1);
  // Called only when the browser has no database of this version yet. With a higher version it
  // would run on existing databases too, where creating the same store again throws.
  opening.onupgradeneeded = () => opening.result.createObjectStore(STORE);
  const database = settle(opening);
  // Calls made before the database is open wait for it. Each gets its own transaction, and the
  // request follows without an await in between, since an idle transaction closes by itself.
  const use = async (work: (store: IDBObjectStore) => IDBRequest) =>
    settle(work((await database).transaction(STORE, 'readwrite').objectStore(STORE)));
  return {
    read: (name) => use((store) => store.get(name)),
    write: (name, key) => use((store) => store.put(key, name)),
    remove: (name) => use((store) => store.delete(name)),
  };
};

/** Fallback without IndexedDB: the keys last as long as the page. */
const openMemory = (): KeyStorage => {
  const keys = new Map<string, unknown>();
  return {
    read: async (name) => keys.get(name),
    write: async (name, key) => keys.set(name, key),
    remove: async (name) => keys.delete(name),
  };
};

let storage: KeyStorage | undefined;

export const getKeyStorage = () => {
  // Chosen at the first call and then kept, so that all callers share one database connection or
  // one map.
  storage ??= typeof indexedDB === 'undefined' ? openMemory() : openDatabase();
  return storage;
};
