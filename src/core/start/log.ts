import { env } from './env';

/** Logs to the console in debug runs. */
export const glog = (...values: readonly unknown[]): void => console.log(...values);

/** Silences `console.log` and `console.debug` outside debug runs. The debug flag is checked at each call. */
export function muteLog(): void {
  for (const output of ['log', 'debug'] as const) {
    const print = console[output].bind(console);
    console[output] = (...values: unknown[]) => {
      if (env.GAME_DEBUG) print(...values);
    };
  }
}
