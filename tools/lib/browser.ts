import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import {
  type Browser,
  type BrowserContext,
  type BrowserContextOptions,
  type BrowserServer,
  chromium,
  type LaunchOptions,
} from 'playwright-core';
import { lock } from './lock';
import { run } from './run';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** Where a program is on the PATH. It asks the shell, because small systems have no `which`. */
const find = (name: string) =>
  spawnSync(`${process.platform === 'win32' ? 'where' : 'command -v'} ${name}`, { encoding: 'utf8', shell: true })
    .stdout.split('\n')[0]!
    .trim();
/** Some distributions have a "chromium" that only asks for another package. */
const works = (path: string) => spawnSync(path, ['--version']).status === 0;

/** The browser named by CHROMIUM, the first that is found on the PATH, or the one that was downloaded. */
function findBrowser(): string | undefined {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const downloaded = chromium.executablePath();
  return NAMES.map(find).find((path) => path && works(path)) ?? (existsSync(downloaded) ? downloaded : undefined);
}

/** Installs the distribution's package if it may, and otherwise downloads a browser for this user. */
function installBrowser(): void {
  console.log('No Chromium or Chrome was found. Installing one …');
  const isAllowed = process.getuid?.() === 0 && find('apt-get');
  const aptGet = (...args: string[]) =>
    spawnSync('apt-get', [...args, '-qq'], {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    });
  if (isAllowed) {
    aptGet('update');
    aptGet('install', '-y', '--no-install-recommends', 'chromium');
  }
  if (!findBrowser()) run('node_modules/playwright-core/cli.js', 'install', 'chromium');
}

/** The path of a browser, which is installed first if this machine has none. */
export function browserPath(): string {
  if (!findBrowser()) installBrowser();
  const path = findBrowser();
  if (!path) throw new Error('There is no browser. Install Chromium or Chrome, or set CHROMIUM to its path.');
  return path;
}

/** Headless and with software rendering, so that it works on any machine. */
const launchOptions = (executablePath: string, args: readonly string[]): LaunchOptions => ({
  executablePath,
  args: [
    '--no-sandbox',
    '--use-gl=angle',
    '--use-angle=swiftshader',
    '--enable-unsafe-swiftshader',
    '--mute-audio',
    ...args,
  ],
});

/**
 * Each browser keeps several cores busy, so a user's further ones wait for their turn. Each user has files of his own,
 * since nobody may remove what another one's killed tool has left.
 */
const takeTurn = () =>
  lock(join(tmpdir(), `velmora-browser-${process.getuid?.() ?? 0}`), {
    slots: 3,
    onWait: () => console.log('Waiting for a free browser …'),
  });

/** Launches a browser in its turn. The turn ends with the browser, or at once if it doesn't start. */
async function launch<T>(
  args: readonly string[],
  start: (options: LaunchOptions) => Promise<T>,
): Promise<[T, () => void]> {
  const options = launchOptions(browserPath(), args);
  const release = await takeTurn();
  try {
    return [await start(options), release];
  } catch (error) {
    release();
    throw error;
  }
}

export async function openBrowser(args: readonly string[] = []): Promise<Browser> {
  const [browser, release] = await launch(args, (options) => chromium.launch(options));
  return browser.once('disconnected', release);
}

/** Opens a browser with a new profile on the disk, as players have one. Unlike others it keeps compiled code. */
export async function openProfile(page: BrowserContextOptions): Promise<BrowserContext> {
  const [context, release] = await launch([], (options) =>
    chromium.launchPersistentContext('', { ...options, ...page }),
  );
  return context.once('close', release);
}

/** Opens a browser that other processes connect to. */
export async function openSharedBrowser(): Promise<BrowserServer> {
  const [server, release] = await launch([], (options) => chromium.launchServer(options));
  return server.once('close', release);
}
