// Every npm script comes through here: it installs the packages when they are missing or out of date,
// then runs tools/<name>.ts. Plain JavaScript, since it must run before anything is installed.
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const [name, ...args] = process.argv.slice(2);

const run = (command, parameters) =>
  spawnSync(command, parameters, { cwd: root, stdio: 'inherit', shell: process.platform === 'win32' }).status ?? 1;

const lock = readFileSync(`${root}/package-lock.json`, 'utf8');
const stamp = `${root}/node_modules/.installed-lock`;
if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== lock) {
  console.log('Installing packages …');
  const failed = run('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error']);
  if (failed) process.exit(failed);
  writeFileSync(stamp, lock);
}
process.exit(run('node', ['--import', 'tsx', `tools/${name}.ts`, ...args]));
