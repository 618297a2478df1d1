/** How long a player waits, on the production build, and how much the client loads for it. */
import '@/engine/headless';
import type { BrowserContext, Page } from 'playwright-core';
import type { Figure } from '../bench';
import { openBrowser } from '../lib/browser';
import { startGameServer } from '../server/gameServer';

/** Small, since the pictures are drawn without a graphics card here. */
const SIZE = { width: 216, height: 432 };
/** Where the button that enters the game lies. */
const ENTER = { x: SIZE.width / 2, y: SIZE.height - 89 };
/** An ordinary mobile connection: 80 ms and 20 Mbit/s. */
const LINE = { offline: false, latency: 80, downloadThroughput: 2_500_000, uploadThroughput: 625_000 };
const MEGABYTE = 1_048_576;

/** What came over the network, by kind of file. */
interface Traffic {
  script: number;
  pictures: number;
  all: number;
}

export default async function startup(): Promise<Figure[]> {
  const [server, browser] = await Promise.all([startGameServer({ built: true, port: 0, quiet: true }), openBrowser()]);
  try {
    const context = await browser.newContext({ viewport: SIZE, locale: 'zh-CN' });
    // Somebody who has been here before, with a character.
    await context.addInitScript(() => Object.assign(localStorage, { agreement_xy: 'true', ACCOUNT: 'rich' }));
    const first = await visit(context, server.url, LINE);
    const again = await visit(context, server.url);
    return [
      { name: 'until something shows', value: again.shown / 1000, limit: 1, unit: 's' },
      { name: 'until the main screen, of a returning player', value: again.entered / 1000, limit: 5, unit: 's' },
      {
        name: 'until the main screen, with an empty cache at 80 ms and 20 Mbit/s',
        value: first.entered / 1000,
        limit: 6.5,
        unit: 's',
      },
      { name: 'script until then, on the first visit', value: first.traffic.script / MEGABYTE, limit: 3, unit: 'MB' },
      {
        name: 'pictures until then, on the first visit',
        value: first.traffic.pictures / MEGABYTE,
        limit: 4,
        unit: 'MB',
      },
      { name: 'everything until then, on the first visit', value: first.traffic.all / MEGABYTE, limit: 9, unit: 'MB' },
      {
        name: 'everything until then, of a returning player',
        value: again.traffic.all / MEGABYTE,
        limit: 2,
        unit: 'MB',
      },
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}

async function visit(
  context: BrowserContext,
  url: string,
  line?: typeof LINE,
): Promise<{ shown: number; entered: number; traffic: Traffic }> {
  const page = await context.newPage();
  page.on('pageerror', (error) => console.log(error));
  const traffic = await countTraffic(page, line);
  await page.goto(url, { waitUntil: 'commit' });
  const entered = await enter(page);
  const shown = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0]!.startTime);
  const result = { shown, entered, traffic: { ...traffic } };
  await page.close();
  return result;
}

async function countTraffic(page: Page, line?: typeof LINE): Promise<Traffic> {
  const traffic: Traffic = { script: 0, pictures: 0, all: 0 };
  const session = await page.context().newCDPSession(page);
  const kinds = new Map<string, 'script' | 'pictures'>();
  session.on('Network.responseReceived', ({ requestId, type, response }) => {
    if (type === 'Script') kinds.set(requestId, 'script');
    else if (response.mimeType.startsWith('image/')) kinds.set(requestId, 'pictures');
  });
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    traffic.all += encodedDataLength;
    const kind = kinds.get(requestId);
    if (kind) traffic[kind] += encodedDataLength;
  });
  await session.send('Network.enable');
  if (line) await session.send('Network.emulateNetworkConditions', line);
  return traffic;
}

/** Taps on the button until it is there and leads into the game; gives the milliseconds since the page began to load. */
async function enter(page: Page): Promise<number> {
  for (;;) {
    const entered = await page
      .evaluate(() => (document.documentElement.dataset.scene === 'scmain' ? performance.now() : 0))
      .catch(() => 0);
    if (entered) return entered;
    await page.mouse.click(ENTER.x, ENTER.y);
    await page.waitForTimeout(100);
  }
}
