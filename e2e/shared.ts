import type { TestProject } from 'vitest/node';
import { openSharedBrowser } from '../tools/lib/browser';
import { startGameServer } from '../tools/server/gameServer';

declare module 'vitest' {
  interface ProvidedContext {
    /** The client's address, with a slash at its end. */
    url: string;
    browser: string;
  }
}

/** Opens what all browser tests share, and closes it after the last one. */
export default async function setup({ provide }: TestProject): Promise<() => Promise<void>> {
  const [server, browser] = await Promise.all([startGameServer({ port: 0, quiet: true }), openSharedBrowser()]);
  provide('url', server.url);
  provide('browser', browser.wsEndpoint());
  return async () => {
    await browser.close();
    await server.close();
  };
}
