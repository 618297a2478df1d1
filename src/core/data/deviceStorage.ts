/** A synchronous key-value store for strings. */
export interface TextStorage extends Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> {
  keys(): string[];
}

const kept = new Map<string, string>();
const memory: TextStorage = {
  getItem: (key) => kept.get(key) ?? null,
  setItem: (key, value) => void kept.set(key, value),
  removeItem: (key) => void kept.delete(key),
  keys: () => [...kept.keys()],
};

/** Set once any access has failed, because storage is full or the browser's settings forbid it. */
let refuses = false;
export const isStorageRefused = (): boolean => refuses;

/** Wraps local storage. Values that can't be written are kept in memory until the page closes. */
const browser: TextStorage = {
  getItem: (key) => kept.get(key) ?? attempt((storage) => storage.getItem(key)) ?? null,
  setItem(key, value) {
    kept.delete(key);
    if (attempt((storage) => (storage.setItem(key, value), true))) return;
    kept.set(key, value);
  },
  removeItem(key) {
    kept.delete(key);
    attempt((storage) => storage.removeItem(key));
  },
  keys: () => [...kept.keys(), ...(attempt((storage) => Object.keys(storage)) ?? [])],
};

function attempt<T>(action: (storage: Storage) => T): T | undefined {
  try {
    return action(window.localStorage);
  } catch {
    refuses = true;
    return undefined;
  }
}

/** Returns the browser's local storage, or an in-memory store where there is none, as in tests. */
export const deviceStorage = (): TextStorage => (typeof window === 'undefined' ? memory : browser);

/** What the in-memory store holds, for `resetMemoryStorage`. */
export const memoryStorageEntries = (): [string, string][] => [...kept];

/** Replaces what the in-memory store holds, so that a test starts as on a new device, or on one that was used before. */
export function resetMemoryStorage(entries: readonly [string, string][] = []): void {
  kept.clear();
  for (const [key, value] of entries) kept.set(key, value);
}
