import type { Page } from 'playwright-core';
import type * as InGame from './inGame';
import { openPage } from './openPage';

const PATIENCE = 15_000;

type Operations = typeof InGame;

/** The client in a page, for a new test account that has everything; `layer` is open. */
export class Game {
  private constructor(readonly page: Page) {}

  static async open(layer: string, parameters: Record<string, string> = {}): Promise<Game> {
    const page = await openPage();
    const account = `rich-${Math.random().toString(36).slice(2)}`;
    await page.goto(`?${new URLSearchParams({ prefab: layer, account, ...parameters })}`);
    await page.waitForFunction(() => document.documentElement.dataset.shown, undefined, { timeout: 60_000 });
    return new Game(page);
  }

  /** One of the operations of `inGame.ts`, inside the page. */
  run<Name extends keyof Operations>(name: Name, ...args: Parameters<Operations[Name]>): Promise<Awaited<ReturnType<Operations[Name]>>> {
    return this.page.evaluate(`import('/e2e/inGame.ts').then((module) => module.${name}(...${JSON.stringify(args)}))`);
  }

  /** Taps a node of a layer as a finger would, as soon as it is there and has come to rest. */
  async tap(layer: string, name: string, index = 0): Promise<void> {
    const { x, y } = await this.until(`"${name}" of ${layer}`, () => this.run('placeOf', layer, name, index));
    await this.page.mouse.click(x, y);
  }

  /** Waits for a result that is neither false nor empty. If none comes, "shots/failed.png" shows what there was instead. */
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
