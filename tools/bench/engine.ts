/** What the engine's own layer costs over the renderer beneath it, and whether it gives back what it takes. */
import type { Figure } from '../bench';
import { openClientPage } from '../lib/clientPage';

export default async function engine(): Promise<Figure[]> {
  const client = await openClientPage({ width: 360, height: 640 }, 1, [
    '--js-flags=--expose-gc',
    '--enable-precise-memory-info',
  ]);
  const { page, url } = client;
  const measure = (name: string) =>
    page.evaluate(
      async (module) => ((await import(module)) as { default(): Promise<Figure[]> }).default(),
      `/tools/bench/pages/${name}.ts`,
    );
  try {
    page.on('pageerror', (error) => console.log(error));
    await page.goto(`${url}?bench`);
    const figures = await measure('engine');
    await page.goto(`${url}?prefab=lyBag`);
    await page.waitForFunction(() => document.documentElement.dataset.shown, undefined, { timeout: 60_000 });
    return [...figures, ...(await measure('layers'))];
  } finally {
    await client.close();
  }
}
