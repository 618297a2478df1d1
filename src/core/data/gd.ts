import { StorageData } from './storageData';

/** Data that systems share, the server clock, and what is stored on the device. */
class GlobalData {
  /** The server's time in milliseconds since 1970. */
  sysTs = Date.now();
  /** Storage for this device. */
  readonly local = new StorageData();
  /** Storage for the current player on this device; the login sets its host to the user id. */
  readonly user = new StorageData();

  private transients = new Map<string, unknown>();
  private readonly lasting = new Map<string, unknown>();

  /** Reads or sets a value that the next first login clears. */
  val<T = unknown>(key: string): T | undefined;
  val(key: string, value: unknown): void;
  val(...args: [string, unknown?]): unknown {
    return access(this.transients, args);
  }

  /** Reads or sets a value that lasts for the whole run. */
  statics<T = unknown>(key: string): T | undefined;
  statics(key: string, value: unknown): void;
  statics(...args: [string, unknown?]): unknown {
    return access(this.lasting, args);
  }

  /** Clears the values set with `val`. */
  reset(): void {
    this.transients = new Map();
  }
}

function access(values: Map<string, unknown>, args: [string, unknown?]): unknown {
  if (args.length === 1) return values.get(args[0]);
  values.set(args[0], args[1]);
  return undefined;
}

export const gd = new GlobalData();
