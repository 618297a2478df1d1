import type { Page } from 'playwright-core';
import type * as InGame from './inGame';
import { openPage } from './openPage';

/** Milliseconds that a test waits for one thing. Generous, since only a failing test waits that long. */
const PATIENCE = 180_000;

type Operations = Omit<typeof InGame, 'game'>;

/** The client in a page, for a new test account that has everything; `layer` is open. */
export class Game {
  private constructor(readonly page: Page) {}

  static async open(layer: string, parameters: Record<string, string> = {}): Promise<Game> {
    const page = await openPage();
    const account = `rich-${Math.random().toString(36).slice(2)}`;
    await page.goto(`?${new URLSearchParams({ prefab: layer, account, ...parameters })}`);
    await page.waitForFunction(() => document.documentElement.dataset.shown, undefined, { timeout: 150_000 });
    return new Game(page);
  }

  /** Opens the client as a player would, with `stored` in the device's storage. `prepare` can stub the server. */
  static async start(stored: Record<string, string> = {}, prepare?: (page: Page) => Promise<unknown>): Promise<Game> {
    const page = await openPage();
    if (Object.keys(stored).length) {
      await page.addInitScript((values) => {
        for (const [key, value] of Object.entries(values)) localStorage[key] ??= value;
      }, stored);
    }
    await prepare?.(page);
    await page.goto('');
    const game = new Game(page);
    await game.hasBegun();
    return game;
  }

  async reload(): Promise<void> {
    await this.page.reload();
    await this.hasBegun();
  }

  /** Waits for the first scene, after which `run` can be used. */
  private async hasBegun(): Promise<void> {
    await this.page.waitForFunction(() => document.documentElement.dataset.scene, undefined, { timeout: 120_000 });
  }

  /** Calls a function of `inGame.ts` inside the page. */
  run<Name extends keyof Operations>(
    name: Name,
    ...args: Parameters<Operations[Name]>
  ): Promise<Awaited<ReturnType<Operations[Name]>>> {
    return this.page.evaluate(
      `import('/bundle/inGame.js').then((module) => module.${name}(...${JSON.stringify(args)}))`,
    );
  }

  /** Taps a node of a layer as a finger would, as soon as it is there and has come to rest. */
  async tap(layer: string, name: string, index = 0): Promise<void> {
    const { x, y } = await this.until(`"${name}" of ${layer}`, () => this.run('placeOf', layer, name, index));
    await this.page.mouse.click(x, y);
  }

  /** Waits for a truthy, non-empty result. On timeout, it saves a screenshot as "shots/failed.png". */
  async until<T>(what: string, test: () => Promise<T>): Promise<NonNullable<T>> {
    const end = Date.now() + PATIENCE;
    while (Date.now() < end) {
      const result = await test();
      if (result) return result;
      await this.page.waitForTimeout(100);
    }
    await this.page.screenshot({ path: 'shots/failed.png' });
    throw new Error(`Waited in vain for ${what}`);
  }
}
