/** What the engine's own layer costs over the renderer beneath it, and whether it gives back what it takes. */
import type { Figure } from '../bench';
import { openClientPage } from '../lib/clientPage';

export default async function engine(): Promise<Figure[]> {
  const client = await openClientPage({ width: 360, height: 640 }, 1, ['--js-flags=--expose-gc', '--enable-precise-memory-info']);
  try {
    client.page.on('pageerror', (error) => console.log(error));
    await client.page.goto(`${client.url}?bench`);
    return await client.page.evaluate(async (module) => ((await import(module)) as { default(): Promise<Figure[]> }).default(), '/tools/bench/pages/engine.ts');
  } finally {
    await client.close();
  }
}
