/** Whether a long list costs more than a short one. */
import type { Figure } from '../bench';
import { openClientPage } from '../lib/clientPage';

export default async function lists(): Promise<Figure[]> {
  const client = await openClientPage({ width: 360, height: 640 }, 1);
  try {
    client.page.on('pageerror', (error) => console.log(error));
    await client.page.goto(`${client.url}?bench`);
    return await client.page.evaluate(async (module) => ((await import(module)) as { default(): Promise<Figure[]> }).default(), '/tools/bench/pages/lists.tsx');
  } finally {
    await client.close();
  }
}
