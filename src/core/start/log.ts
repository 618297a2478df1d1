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

type LogMethod = 'debug' | 'log' | 'info' | 'warn' | 'error' | 'time' | 'timeEnd';
export type Logger = Record<LogMethod, (...values: readonly unknown[]) => void>;

/** Returns a console whose lines begin with their kind and the tag. It is silent if debug is off when it is made. */
export function getLogger(tag: string): Logger {
  const writer = (method: LogMethod, kind = method.toUpperCase()) =>
    env.GAME_DEBUG
      ? (...values: readonly unknown[]) => (console as Logger)[method](`[${kind}] ${tag}`, ...values)
      : () => {};
  return {
    debug: writer('debug'),
    log: writer('log'),
    info: writer('info'),
    warn: writer('warn'),
    error: writer('error'),
    time: writer('time'),
    // A timer ends by the label that it began with.
    timeEnd: writer('timeEnd', 'TIME'),
  };
}
