import { deviceStorage } from './deviceStorage';

/** Stores values on the device as strings. A value is parsed back into the type of the caller's default. */
export class StorageData {
  private prefix = '';

  constructor(host = '') {
    this.host = host;
  }

  /** Sets the namespace of this store's keys. Without one, keys are used unchanged. */
  set host(host: string) {
    this.prefix = host ? `${host}$` : '';
  }

  get<T>(key: string, fallback: T): T {
    const text = deviceStorage().getItem(this.prefix + key);
    return text ? (decode(text, fallback) as T) : fallback;
  }

  set(key: string, value: string | number | boolean | object | null): void {
    deviceStorage().setItem(this.prefix + key, typeof value === 'object' ? JSON.stringify(value) : String(value));
  }

  /** One field of a stored record. */
  subValue<T = unknown>(key: string, field: string): T | undefined {
    return this.get<Record<string, T> | null>(key, {})?.[field];
  }

  remove(key: string): void {
    deviceStorage().removeItem(this.prefix + key);
  }

  /** Removes all values of this store's host. Without one, it does nothing, since the other hosts' keys are there too. */
  clear(): void {
    const storage = deviceStorage();
    for (const key of storage.keys()) if (this.prefix && key.startsWith(this.prefix)) storage.removeItem(key);
  }
}

function decode(text: string, fallback: unknown): unknown {
  switch (typeof fallback) {
    case 'string':
      return text;
    case 'number': {
      const value = Number(text);
      return Number.isNaN(value) ? fallback : value;
    }
    case 'boolean':
      return text === 'true';
    case 'object':
      try {
        return JSON.parse(text);
      } catch {
        return fallback;
      }
    default:
      return fallback;
  }
}
