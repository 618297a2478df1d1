/** What the engine's own layer costs over the renderer beneath it, and whether it gives back what it takes. */
import type { Figure } from '../bench';
import { measureInPage } from '../lib/benchPage';

export default async function engine(): Promise<Figure[]> {
  const page = { size: { width: 360, height: 640 }, readsHeap: true };
  return [
    ...(await measureInPage('engine.ts', page)),
    ...(await measureInPage('layers.ts', { ...page, prefab: 'lyBag' })),
  ];
}
