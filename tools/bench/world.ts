/** What walking on the world map costs, and whether it leaves anything behind. */
import type { Figure } from '../bench';
import { measureInPage } from '../lib/benchPage';

export default async function world(): Promise<Figure[]> {
  return measureInPage('world.ts', { prefab: 'lyBag' });
}
