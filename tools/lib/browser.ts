import { spawnSync } from 'node:child_process';
import { type Browser, type BrowserServer, chromium, type LaunchOptions } from 'playwright-core';

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The browser named by CHROMIUM, or the first that is found on the PATH. */
export function findBrowser(): string | null {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  const find = process.platform === 'win32' ? 'where' : 'which';
  for (const name of NAMES) {
    const { status, stdout } = spawnSync(find, [name], { encoding: 'utf8' });
    if (status === 0) return stdout.split('\n')[0]!.trim();
  }
  return null;
}

/** Without a window, and drawing on the processor, so that it works on any machine. */
function launchOptions(args: readonly string[]): LaunchOptions {
  const executablePath = findBrowser();
  if (!executablePath) throw new Error('No Chromium found: install it, or set CHROMIUM to its path');
  return {
    executablePath,
    args: [
      '--no-sandbox',
      '--use-gl=angle',
      '--use-angle=swiftshader',
      '--enable-unsafe-swiftshader',
      '--mute-audio',
      ...args,
    ],
  };
}

export const openBrowser = async (args: readonly string[] = []): Promise<Browser> =>
  chromium.launch(launchOptions(args));

/** One that other processes connect to. */
export const openSharedBrowser = async (args: readonly string[] = []): Promise<BrowserServer> =>
  chromium.launchServer(launchOptions(args));
