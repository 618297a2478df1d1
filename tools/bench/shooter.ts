/** Measures the frame cost of the god travel shooter, and whether it keeps creating actors. */
import type { Figure } from '../bench';
import { openClientPage } from '../lib/clientPage';

export default async function shooter(): Promise<Figure[]> {
  const client = await openClientPage({ width: 390, height: 844 }, 1);
  try {
    client.page.on('pageerror', (error) => console.log(error));
    await client.page.goto(`${client.url}?prefab=lySYMain&account=rich-bench`);
    await client.page.waitForFunction(() => document.documentElement.dataset.shown, undefined, { timeout: 60_000 });
    return await client.page.evaluate(
      async (module) => ((await import(module)) as { default(): Promise<Figure[]> }).default(),
      '/tools/bench/pages/shooter.ts',
    );
  } finally {
    await client.close();
  }
}
