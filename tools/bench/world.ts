/** Measures the cost of walking on the world map, and checks it for leaks. */
import type { Figure } from '../bench';
import { measureInPage } from '../lib/benchPage';

export default async function world(): Promise<Figure[]> {
  return measureInPage('world.ts', { prefab: 'lyBag' });
}
