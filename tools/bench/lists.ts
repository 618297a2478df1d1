/** Whether a long list costs more than a short one. */
import type { Figure } from '../bench';
import { openClientPage } from '../lib/clientPage';

export default async function lists(): Promise<Figure[]> {
  // Small, since what fills the pixels is not what is measured.
  const client = await openClientPage({ width: 90, height: 160 }, 1);
  try {
    client.page.on('pageerror', (error) => console.log(error));
    await client.page.goto(`${client.url}?bench`);
    return await client.page.evaluate(
      async (module) => ((await import(module)) as { default(): Promise<Figure[]> }).default(),
      '/tools/bench/pages/lists.tsx',
    );
  } finally {
    await client.close();
  }
}
