/** Measures the engine's overhead over the bare renderer, and checks it for leaks. */
import type { Figure } from '../bench';
import { measureInPage } from '../lib/benchPage';

export default async function engine(): Promise<Figure[]> {
  const page = { size: { width: 360, height: 640 }, readsHeap: true };
  return [
    ...(await measureInPage('engine.ts', page)),
    ...(await measureInPage('layers.ts', { ...page, prefab: 'lyBag' })),
  ];
}
