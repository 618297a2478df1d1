/** How long a player waits, on the production build, and how much the client loads for it. */
import type { BrowserContext, Page } from 'playwright-core';
import type { Figure } from '../bench';
import { builtGameUrl, enterGame, playerProfile } from '../lib/benchPage';

/** An ordinary mobile connection: 80 ms and 20 Mbit/s. */
const LINE = { offline: false, latency: 80, downloadThroughput: 2_500_000, uploadThroughput: 625_000 };
const MEGABYTE = 1_048_576;
/** Figures come from the visit that took the median time of so many. */
const [FIRST_VISITS, LATER_VISITS] = [3, 5];

/** The network traffic by file type. */
interface Traffic {
  script: number;
  /** How many files the script came in. */
  scriptFiles: number;
  pictures: number;
  all: number;
}

interface Visit {
  /** Milliseconds until the page shows something, and until the main screen does. */
  shown: number;
  entered: number;
  traffic: Traffic;
}

export default async function startup(): Promise<Figure[]> {
  const url = await builtGameUrl();
  const firstVisits: Visit[] = [];
  while (firstVisits.length < FIRST_VISITS - 1) {
    const newcomer = await playerProfile('rich');
    firstVisits.push(await visit(newcomer, url, LINE));
    await newcomer.close();
  }
  const context = await playerProfile('rich');
  try {
    const first = median([...firstVisits, await visit(context, url, LINE)]);
    const second = await visit(context, url);
    // Browsers keep compiled code from the second visit on, and use it from the third.
    const later: Visit[] = [];
    while (later.length < LATER_VISITS) later.push(await visit(context, url));
    const again = median(later);
    return [
      { name: 'until something shows', value: again.shown / 1000, limit: 1, unit: 's' },
      { name: 'until the main screen, of a returning player', value: again.entered / 1000, limit: 3.8, unit: 's' },
      { name: 'until the main screen, on the second visit', value: second.entered / 1000, limit: 3.9, unit: 's' },
      {
        name: 'until the main screen, with an empty cache at 80 ms and 20 Mbit/s',
        value: first.entered / 1000,
        limit: 5.9,
        unit: 's',
      },
      { name: 'script until then, on the first visit', value: first.traffic.script / MEGABYTE, limit: 3, unit: 'MB' },
      { name: 'script files until then', value: first.traffic.scriptFiles, limit: 10, unit: '' },
      {
        name: 'pictures until then, on the first visit',
        value: first.traffic.pictures / MEGABYTE,
        limit: 3.5,
        unit: 'MB',
      },
      {
        name: 'everything until then, on the first visit',
        value: first.traffic.all / MEGABYTE,
        limit: 7.5,
        unit: 'MB',
      },
      {
        name: 'everything until then, of a returning player',
        value: again.traffic.all / MEGABYTE,
        limit: 2,
        unit: 'MB',
      },
    ];
  } finally {
    await context.close();
  }
}

const median = (visits: Visit[]): Visit => visits.toSorted((a, b) => a.entered - b.entered)[visits.length >> 1]!;

async function visit(context: BrowserContext, url: string, line?: typeof LINE): Promise<Visit> {
  const page = await context.newPage();
  const traffic = await countTraffic(page, line);
  const entered = await enterGame(page, url);
  const shown = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0]!.startTime);
  const result = { shown, entered, traffic: { ...traffic } };
  await page.close();
  return result;
}

async function countTraffic(page: Page, line?: typeof LINE): Promise<Traffic> {
  const traffic: Traffic = { script: 0, scriptFiles: 0, pictures: 0, all: 0 };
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
    if (kind === 'script') traffic.scriptFiles++;
  });
  await session.send('Network.enable');
  if (line) await session.send('Network.emulateNetworkConditions', line);
  return traffic;
}
