import type { Page } from 'playwright-core';
import { buildArt } from '../art/build';
import { type ClientPage, openClientPage } from '../lib/clientPage';
import { bundleClient } from '../server/bundle';
import type { GameServerOptions } from '../server/gameServer';
import type * as InPage from './page';

/** The client in a browser, on a realm of its own, ready to be pictured. It prints the page's errors and warnings. */
export class Studio {
  /** Whether an error has been reported. */
  failed = false;
  /** What is being pictured; it heads each report. */
  current = 'start';
  readonly page: Page;

  private readonly _reported = new Set<string>();

  static async open(
    size: { width: number; height: number },
    density: number,
    clock: Pick<GameServerOptions, 'now' | 'startAt'>,
  ): Promise<Studio> {
    // Built before the browser's turn begins, so that nobody else waits for it.
    process.env.BUILDS_VALID_SINCE = String(Date.now());
    const [bundle] = await Promise.all([bundleClient({ page: 'tools/shot/page.ts' }), buildArt()]);
    return new Studio(await openClientPage(size, density, [], { bundle, ...clock }), bundle);
  }

  private constructor(
    private readonly client: ClientPage,
    private readonly bundle: GameServerOptions['bundle'],
  ) {
    this.page = client.page;
    this.page.on('console', (message) => {
      const text = message.text();
      const isNoise = /^Failed to load resource|GPU stall|was preloaded|^\[vite\]/.test(text);
      if (text.includes(' is left out: ')) this.report('warning', text);
      else if (!isNoise && ['error', 'warning'].includes(message.type())) this.report(message.type(), text);
    });
    this.page.on('pageerror', (error) => this.report('error', error.stack ?? error.message));
  }

  report(kind: string, text: string): void {
    if (!this._reported.has(text)) console.log(`${this.current}: ${kind}: ${text}`);
    this._reported.add(text);
    this.failed ||= kind === 'error';
  }

  async logIn(account: string, lang: string): Promise<void> {
    const { page, bundle } = this;
    const crash = page.waitForEvent('pageerror', { timeout: 0 }).then((error) => Promise.reject(error));
    const ready = page
      .goto(`${this.client.url}?${new URLSearchParams({ prefab: '', lang, account })}`)
      .then(() =>
        page.waitForFunction('document.documentElement.dataset.shown', null, { timeout: 90_000, polling: 50 }),
      );
    try {
      await Promise.race([ready, crash]);
    } catch (error) {
      if (!bundle?.size) throw error;
      console.log('The bundle does not start. Loading single modules, which leaves out the broken ones.');
      bundle.clear();
      this.failed = false;
      await this.logIn(account, lang);
    }
  }

  /** Calls a function of page.ts in the browser. */
  inPage<Name extends keyof typeof InPage>(
    name: Name,
    ...args: Parameters<(typeof InPage)[Name]>
  ): Promise<Awaited<ReturnType<(typeof InPage)[Name]>>> {
    const module = this.bundle?.size ? '/bundle/page.js' : '/tools/shot/page.ts';
    return this.page.evaluate(`import('${module}').then((page) => page.${name}(...${JSON.stringify(args)}))`);
  }

  /** The current frame as a PNG. */
  async capture(): Promise<Buffer> {
    const png = await this.inPage('draw');
    return png ? Buffer.from(png, 'base64') : this.page.screenshot();
  }

  close(): Promise<void> {
    return this.client.close();
  }
}
