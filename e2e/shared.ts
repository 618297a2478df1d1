import type { TestProject } from 'vitest/node';
import { openSharedBrowser } from '../tools/lib/browser';
import { steadyClock } from '../tools/lib/steadyClock';
import { bundleClient } from '../tools/server/bundle';
import { startGameServer } from '../tools/server/gameServer';

declare module 'vitest' {
  interface ProvidedContext {
    /** The client's address, with a slash at its end. */
    url: string;
    browser: string;
  }
}

/** The pages and modules that tests load beside the client; a test imports a module as "/bundle/<name>.js". */
const ENTRIES = {
  demo: 'src/demo/index.html',
  inGame: 'e2e/inGame.ts',
  battles: 'e2e/battles.ts',
  controlPages: 'src/demo/controls/pages.ts',
};

/** Opens what all browser tests share, and closes it after the last one. */
export default async function setup({ provide }: TestProject): Promise<() => Promise<void>> {
  const bundle = await bundleClient(ENTRIES);
  if (!bundle) throw new Error('The client could not be bundled');
  const [server, browser] = await Promise.all([
    startGameServer({ port: 0, quiet: true, bundle, now: steadyClock() }),
    openSharedBrowser(),
  ]);
  provide('url', server.url);
  provide('browser', browser.wsEndpoint());
  return async () => {
    await browser.close();
    await server.close();
  };
}
