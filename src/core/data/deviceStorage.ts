/** A synchronous store of texts. */
export type TextStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

const kept = new Map<string, string>();
const memory: TextStorage = {
  getItem: (key) => kept.get(key) ?? null,
  setItem: (key, value) => void kept.set(key, value),
  removeItem: (key) => void kept.delete(key),
};

/** Something could not be stored: the device has no room left, or the browser's settings forbid it. */
let refuses = false;
export const isStorageRefused = (): boolean => refuses;

/** The browser's store; what it refuses lasts as long as the page. */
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
};

function attempt<T>(action: (storage: Storage) => T): T | undefined {
  try {
    return action(window.localStorage);
  } catch {
    refuses = true;
    return undefined;
  }
}

/** The browser's local storage; where there is none, as in tests, texts last as long as the process. */
export const deviceStorage = (): TextStorage => (typeof window === 'undefined' ? memory : browser);

/** Empties the storage that stands in for the browser's, so that a test starts on a new device. */
export const clearMemoryStorage = (): void => kept.clear();
