import '@/engine/headless';
import type { Page } from 'playwright-core';
import { type GameServerOptions, startGameServer } from '../server/gameServer';
import { openBrowser } from './browser';

export interface ClientPage {
  page: Page;
  url: string;
  close(): Promise<void>;
}

/** A browser page beside a game server of its own, for tools that look at the client or measure it. */
export async function openClientPage(
  size: { width: number; height: number },
  density = 1,
  browserArgs: string[] = [],
  serverOptions: GameServerOptions = {},
): Promise<ClientPage> {
  const [server, browser] = await Promise.all([
    startGameServer({ port: 0, quiet: true, ...serverOptions }),
    openBrowser(browserArgs),
  ]);
  const page = await browser.newPage({ viewport: size, deviceScaleFactor: density });
  return {
    page,
    url: server.url,
    async close() {
      await browser.close();
      await server.close();
    },
  };
}
