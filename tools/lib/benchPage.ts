/** Pages for the benchmarks. All groups share their servers, since starting one takes longer than most measurements. */
import '@/engine/headless';
import type { Browser, BrowserContext, BrowserContextOptions, JSHandle, Page } from 'playwright-core';
import type { Figure } from '../bench';
import { type GameServer, startGameServer } from '../server/gameServer';
import { openBrowser, openProfile } from './browser';
import { steadyClock } from './steadyClock';

let development: Promise<GameServer> | undefined;
let built: Promise<GameServer> | undefined;

export interface BenchPage {
  /** The layer or scene to open with a rich account. Without one the page has only the engine. */
  prefab?: string;
  size?: { width: number; height: number };
  /** The module collects garbage and reads the heap's size. */
  readsHeap?: boolean;
  /** The module needs a world without the accounts of other groups, or changes its time. */
  ownRealm?: boolean;
}

/** Runs a module of tools/bench/pages/ in the development client and returns its figures. */
export async function measureInPage(file: string, options: BenchPage = {}): Promise<Figure[]> {
  const { prefab, size = { width: 390, height: 844 }, readsHeap, ownRealm } = options;
  const start = () => startGameServer({ port: 0, quiet: true });
  const server = await (ownRealm ? start() : (development ??= start()));
  const browser = await openBrowser(readsHeap ? ['--js-flags=--expose-gc', '--enable-precise-memory-info'] : []);
  try {
    const page = await browser.newPage({ viewport: size });
    page.on('pageerror', (error) => console.log(error));
    // Each module has its own account, so that groups don't affect each other.
    const query = prefab ? `prefab=${prefab}&account=rich-${file.split('.')[0]}` : 'bench';
    await page.goto(`${server.url}?${query}`);
    if (prefab)
      await page.waitForFunction(() => document.documentElement.dataset.shown, undefined, { timeout: 60_000 });
    return await page.evaluate(
      async (module) => ((await import(module)) as { default(): Promise<Figure[]> }).default(),
      `/tools/bench/pages/${file}`,
    );
  } finally {
    await browser.close();
    if (ownRealm) await server.close();
  }
}

/** Small, since the pictures are drawn without a graphics card here. */
const SIZE = { width: 216, height: 432 };
/** How high above the lower edge the button that enters the game lies, as a share of the page's width. */
const ENTER_HEIGHT = 0.41;

/** The address of the production build. */
export const builtGameUrl = async (): Promise<string> =>
  (await (built ??= startGameServer({ built: true, port: 0, quiet: true, now: steadyClock() }))).url;

const PLAYER = { viewport: SIZE, locale: 'zh-CN' };

/** What the browser remembers of somebody who has a character and has accepted the agreement. */
const remember = (context: BrowserContext, account: string): Promise<unknown> =>
  context.addInitScript((ACCOUNT) => Object.assign(localStorage, { agreement_xy: 'true', ACCOUNT }), account);

/** The browser of somebody who has a character. Its cache is empty. */
export async function playerContext(
  browser: Browser,
  account: string,
  device: BrowserContextOptions = {},
): Promise<BrowserContext> {
  const context = await browser.newContext({ ...PLAYER, ...device });
  await remember(context, account);
  return context;
}

/** The same, but with a profile on the disk, and with a page open, so that the browser itself has finished starting. */
export async function playerProfile(account: string): Promise<BrowserContext> {
  const context = await openProfile(PLAYER);
  await context.pages()[0]!.evaluate(() => void document.createElement('canvas').getContext('webgl2'));
  await remember(context, account);
  return context;
}

/** Runs in the page and stores when it has drawn the main screen for the first time. */
const noteEntry = () => {
  // Observers are called after the frame that has changed the scene.
  new MutationObserver((_, observer) => {
    if (document.documentElement?.dataset.scene !== 'scmain') return;
    observer.disconnect();
    performance.mark('entered');
  }).observe(document, { subtree: true, attributeFilter: ['data-scene'] });
};

/** Loads the game and taps the start button until the main screen shows. Returns the milliseconds that this took. */
export async function enterGame(page: Page, url: string): Promise<number> {
  page.on('pageerror', (error) => console.log(error));
  await page.addInitScript(noteEntry);
  await page.goto(url, { waitUntil: 'commit' });
  const { width, height } = page.viewportSize()!;
  for (;;) {
    const entered = await page
      .evaluate(() => performance.getEntriesByName('entered')[0]?.startTime ?? 0)
      .catch(() => 0);
    if (entered) return entered;
    await page.mouse.click(width / 2, height - ENTER_HEIGHT * width);
    await page.waitForTimeout(25);
  }
}

/** An object of the production build by its class. The build shortens the names under which its files export it. */
export const builtObject = <T extends object>(page: Page, file: string, className: string): Promise<JSHandle<T>> =>
  page.evaluateHandle(
    async ([start, wanted]) => {
      const { name } = performance.getEntriesByType('resource').find((entry) => entry.name.includes(`/${start}-`))!;
      const exported = Object.values<object | undefined>(await import(name));
      return exported.find((value) => value?.constructor?.name === wanted) as T;
    },
    [file, className] as const,
  ) as Promise<JSHandle<T>>;
