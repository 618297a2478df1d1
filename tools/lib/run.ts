import { spawnSync } from 'node:child_process';

/** What to spawn for a command. Windows finds "npx" only through its shell, which takes the arguments as one text. */
export const spawnable = (command: string, args: string[]): [string, string[], { shell: boolean }] =>
  process.platform === 'win32'
    ? [[command, ...args.map((arg) => `"${arg}"`)].join(' '), [], { shell: true }]
    : [command, args, { shell: false }];

/** Runs a command in the project with its output shown; returns its exit status. */
export function run(command: string, args: string[]): number {
  const [file, rest, options] = spawnable(command, args);
  return spawnSync(file, rest, { ...options, stdio: 'inherit' }).status ?? 1;
}
