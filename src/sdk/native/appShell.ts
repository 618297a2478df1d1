import type { EAccountPlatform } from '../messages/channels';

export type ShellValue = string | number | boolean;

/** The files of the app, by their full path. */
export interface ShellFiles {
  /** The folder that may be written to; ends with "/". */
  readonly writablePath: string;
  exists(path: string): boolean;
  createFolder(path: string): boolean;
  /** Removes the folder recursively. */
  removeFolder(path: string): boolean;
  remove(path: string): boolean;
  rename(from: string, to: string): boolean;
  readText(path: string): string;
  readBytes(path: string): Uint8Array;
  writeText(path: string, text: string): boolean;
  writeBytes(path: string, bytes: Uint8Array): boolean;
}

/** The API that the native app exposes as the global "appShell". */
export interface AppShell {
  readonly system: Exclude<EAccountPlatform, 'web'>;
  /**
   * Calls a static method of one of the app's classes. Android finds it by name and Java signature; on iOS the method is
   * a selector, and there is no signature.
   */
  call(className: string, method: string, signature: string, ...values: ShellValue[]): unknown;
  readonly files: ShellFiles;
  end(): void;
}

/** Returns undefined in a browser. */
export const appShell = (): AppShell | undefined => (globalThis as { appShell?: AppShell }).appShell;
