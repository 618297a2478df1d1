import { readFileSync } from 'node:fs';

/** The layers, pages and routes that the client refers to and that are not built yet. */
export const waiting: ReadonlySet<string> = new Set(
  readFileSync(new URL('./waiting.txt', import.meta.url), 'utf8')
    .split('\n')
    .map((line) => line.trim())
    .filter((line) => line && !line.startsWith('#')),
);

/** Whether a logged line only says that one of them is missing. */
export const isAboutWaiting = (line: string): boolean =>
  /can't be loaded|no handler/.test(line) && line.split(/[^\w.]+/).some((word) => waiting.has(word));
