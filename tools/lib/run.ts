import { spawnSync } from 'node:child_process';

/** Runs a command in the project with its output shown; returns its exit status. */
export function run(command: string, args: string[]): number {
  return spawnSync(command, args, { stdio: 'inherit', shell: process.platform === 'win32' }).status ?? 1;
}
