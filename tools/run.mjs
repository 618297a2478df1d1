// Every npm script comes through here: it installs the packages when some are missing or out of date,
// then runs tools/<name>.ts. Plain JavaScript, since it must run before anything is installed. It keeps to what Node.js 12
// can read (no "?." or "??"), so that an old version gets as far as the message that asks for a newer one.
import { spawn, spawnSync } from 'node:child_process';
import { accessSync, constants, existsSync, readFileSync } from 'node:fs';
import os from 'node:os';
import { isatty } from 'node:tty';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const [name, ...args] = process.argv.slice(2);

if (args.includes('--help') || args.includes('-h')) {
  const source = readFileSync(`${root}/tools/${name}.ts`, 'utf8');
  // A script with a USAGE text prints that itself.
  if (!source.includes('USAGE')) {
    const [, comment] = /\/\*\*([^]*?)\*\//.exec(source);
    console.log(comment.replace(/^ ?\*? ?/gm, '').trim());
    process.exit();
  }
}

const { engines } = JSON.parse(readFileSync(`${root}/package.json`, 'utf8'));
const [oldest, own] = [engines.node.slice(2), process.versions.node];
if (own.localeCompare(oldest, 'en', { numeric: true }) < 0) {
  console.error(`Velmora needs Node.js ${oldest} or newer, and this is ${own}. Get it from https://nodejs.org.`);
  process.exit(1);
}

// Vite reads the paths of modules as addresses, and takes a colon that isn't a drive's for a trick of an attacker.
const unfit = /[#?*]|..:/.exec(root);
if (unfit) {
  console.error(
    `Velmora can't run in ${root}, because of the "${unfit[0].slice(-1)}" in the path. Move or rename the folder.`,
  );
  process.exit(1);
}

/** Whether the file or folder is there, but another user's. */
function isForeign(path) {
  try {
    accessSync(root + path, constants.W_OK);
    return false;
  } catch ({ code }) {
    return code === 'EACCES';
  }
}

// A single start with "sudo" leaves such files behind, and the next one would fail minutes later.
const packages = existsSync(`${root}/node_modules/.vite`) ? 'node_modules/.vite' : 'node_modules';
const foreign = ['', packages, '.cache', 'saves', 'saves/realm.db'].find(isForeign);
if (foreign !== undefined) {
  console.error(
    `You may not write to ${root}${foreign}, which belongs to another user. To make the whole folder yours, run: ` +
      `sudo chown -R "$(id -u)" "${root}"`,
  );
  process.exit(1);
}

// Servers and containers often set it to "production". npm would then leave out what the tools need, and the page would
// lack what is for developers.
delete process.env.NODE_ENV;

/** A process that was ended by a signal has no status. */
const exitCodeOf = (status) => (status === null ? 1 : status);

/** Whether a package is made for this system and processor. On another one, npm leaves it out. */
const isForThisMachine = ({ os: systems, cpu, libc }) =>
  systems && cpu && !libc && systems.includes(process.platform) && cpu.includes(process.arch);

/**
 * Whether npm's own record of what it installed holds each package that the lock file asks for. In a folder that came
 * from another system, or is shared with one, those for this machine are missing.
 */
function isInstalled() {
  const record = `${root}/node_modules/.package-lock.json`;
  if (!existsSync(record)) return false;
  const wanted = JSON.parse(readFileSync(`${root}/package-lock.json`, 'utf8')).packages;
  const found = JSON.parse(readFileSync(record, 'utf8')).packages;
  return Object.entries(wanted).every(
    ([path, entry]) =>
      !path || (entry.optional && !isForThisMachine(entry)) || (found[path] && found[path].version === entry.version),
  );
}

if (!isInstalled()) {
  console.log('Installing packages …');
  // Windows finds "npm" only through a shell.
  const install = 'npm install --include=dev --no-audit --no-fund --loglevel=error';
  const failed = exitCodeOf(spawnSync(install, { cwd: root, stdio: 'inherit', shell: true }).status);
  if (failed) process.exit(failed);
}
// The build compresses textures on Node.js's thread pool, which has four threads unless told otherwise.
process.env.UV_THREADPOOL_SIZE = process.env.UV_THREADPOOL_SIZE || String(Math.max(4, os.availableParallelism()));
// On Linux each of these threads would otherwise keep the memory that it has freed, which takes a gigabyte more.
process.env.MALLOC_ARENA_MAX = process.env.MALLOC_ARENA_MAX || '2';

const tool = spawn(process.execPath, ['--import', 'tsx', `tools/${name}.ts`, ...args], { cwd: root, stdio: 'inherit' });
tool.on('exit', (status) => process.exit(exitCodeOf(status)));
process.on('exit', () => tool.kill());
process.on('SIGTERM', () => tool.kill());
// The terminal has interrupted the tool as well, and a second time would cut short how it ends.
process.on('SIGINT', () => setTimeout(() => tool.kill('SIGINT'), 1000));
// A server must also end with the npm that started it. Its script begins with "exec", since a shell between the two would
// keep an interrupt of npm to itself. If npm is killed, this process gets another parent.
const npm = process.ppid;
const watch = process.env.npm_lifecycle_event && setInterval(() => process.ppid === npm || tool.kill(), 1000);
// A closed terminal ends the tool, unless it was started by "nohup". Node.js undoes that command's protection, in npm as
// well, so all that still tells of it is that the input is no terminal.
process.on('SIGHUP', () => (isatty(0) ? tool.kill('SIGHUP') : clearInterval(watch)));
