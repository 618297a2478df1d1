import { spawnSync } from 'node:child_process';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, type BrowserServer, chromium, type LaunchOptions } from 'playwright-core';
import { lock } from './lock';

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

/** Headless and with software rendering, so that it works on any machine. */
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

/** Each browser keeps several cores busy, so further ones on this machine wait for their turn. */
const takeTurn = () =>
  lock(join(tmpdir(), 'velmora-browser'), { slots: 3, onWait: () => console.log('Waiting for a free browser …') });

export async function openBrowser(args: readonly string[] = []): Promise<Browser> {
  const release = await takeTurn();
  return (await chromium.launch(launchOptions(args))).once('disconnected', release);
}

/** Opens a browser that other processes connect to. */
export async function openSharedBrowser(args: readonly string[] = []): Promise<BrowserServer> {
  const release = await takeTurn();
  return (await chromium.launchServer(launchOptions(args))).once('close', release);
}
