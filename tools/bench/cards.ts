/** How the card screen and the cards' red dots cope with a large collection. */
import type { Figure } from '../bench';
import { measureInPage } from '../lib/benchPage';

export default async function cards(): Promise<Figure[]> {
  return measureInPage('cards.ts', { prefab: 'lySMMain' });
}
