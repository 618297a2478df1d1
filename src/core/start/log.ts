import { env } from './env';

/** To the console, in debug runs. */
export const glog = (...values: readonly unknown[]): void => console.log(...values);

/** From now on `console.log` and `console.debug` print in debug runs only, also when that is switched later. */
export function muteLog(): void {
  for (const output of ['log', 'debug'] as const) {
    const print = console[output].bind(console);
    console[output] = (...values: unknown[]) => {
      if (env.GAME_DEBUG) print(...values);
    };
  }
}
