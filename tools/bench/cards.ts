/** How the card screen and the cards' red dots cope with a large collection. */
import type { Figure } from '../bench';
import { openClientPage } from '../lib/clientPage';

export default async function cards(): Promise<Figure[]> {
  const client = await openClientPage({ width: 390, height: 844 }, 1);
  try {
    client.page.on('pageerror', (error) => console.log(error));
    await client.page.goto(`${client.url}?prefab=lySMMain&account=rich-bench`);
    await client.page.waitForFunction(() => document.documentElement.dataset.shown, undefined, { timeout: 60_000 });
    return await client.page.evaluate(
      async (module) => ((await import(module)) as { default(): Promise<Figure[]> }).default(),
      '/tools/bench/pages/cards.ts',
    );
  } finally {
    await client.close();
  }
}
