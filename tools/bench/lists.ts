/** Whether a long list costs more than a short one. */
import type { Figure } from '../bench';
import { measureInPage } from '../lib/benchPage';

export default async function lists(): Promise<Figure[]> {
  // A small viewport, because fill rate isn't being measured.
  return measureInPage('lists.tsx', { size: { width: 90, height: 160 } });
}
