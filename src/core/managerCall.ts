import type { EMgr, Managers } from './registry';

/** A part of a server record. Only the receiving manager knows its shape, so it fits any object parameter. */
export type ServerValue = object | null | undefined;

type Loosened<Parameters extends unknown[]> = {
  [I in keyof Parameters]: Parameters[I] extends string | boolean | undefined ? Parameters[I] : ServerValue;
};

/** For each method of a built manager, the arguments it can be called with. An unbuilt manager accepts any call. */
export type Operations<K extends EMgr> = K extends keyof Managers
  ? {
      [Name in keyof Managers[K] & string]: Managers[K][Name] extends (...args: infer Parameters) => unknown
        ? [...Loosened<Parameters>, ...unknown[]]
        : never;
    }
  : Record<string, unknown[]>;

type Call<K, Name, Arguments> = Arguments extends unknown[] ? [K, Name, ...Arguments] : never;

/**
 * A call by name, as the push tables write it: manager, method, arguments. It covers only the methods in `Names`, since a
 * union of all methods of all managers is too large for the compiler.
 */
export type ManagerCall<Names extends string> = {
  [K in EMgr]: { [Name in Names & keyof Operations<K>]: Call<K, Name, Operations<K>[Name]> }[Names &
    keyof Operations<K>];
}[EMgr];

/** The managers whose method `Name` accepts these arguments. */
export type ManagerTaking<Name extends string, Arguments extends unknown[]> = {
  [K in EMgr]: Name extends keyof Operations<K> ? (Arguments extends Operations<K>[Name] ? K : never) : never;
}[EMgr];
