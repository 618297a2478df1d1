import { spawnSync } from 'node:child_process';

/**
 * Runs a script under Node.js in the project, with its output shown, and returns its exit status. Packages' commands are
 * called by their files, since Windows finds "npx" only through its shell, which splits arguments at spaces.
 */
export const run = (...args: string[]): number => spawnSync(process.execPath, args, { stdio: 'inherit' }).status ?? 1;
