/** A synchronous store of texts. */
export type TextStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

const kept = new Map<string, string>();
const memory: TextStorage = {
  getItem: (key) => kept.get(key) ?? null,
  setItem: (key, value) => void kept.set(key, value),
  removeItem: (key) => void kept.delete(key),
};

/** The browser's local storage; where there is none, as in tests, texts last as long as the process. */
export const deviceStorage = (): TextStorage => (typeof window === 'undefined' ? memory : window.localStorage);
