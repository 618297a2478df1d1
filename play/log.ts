import { format } from 'node:util';

let problems: string[] = [];

const note = (...parts: unknown[]) => void problems.push(format(...parts));

/** Collects the errors and warnings of client and realm, and silences their log. The result puts the console back. */
export function watchConsole(): () => void {
  const { log, warn, error } = console;
  problems = [];
  Object.assign(console, { log() {}, warn: note, error: note });
  return () => Object.assign(console, { log, warn, error });
}

/** The errors and warnings since the last call. Those that a test has not taken by its end make it fail. */
export const takeProblems = (): string[] => problems.splice(0);
