/** Whether a long list costs more than a short one. */
import type { Figure } from '../bench';
import { measureInPage } from '../lib/benchPage';

export default async function lists(): Promise<Figure[]> {
  // Small, since what fills the pixels is not what is measured.
  return measureInPage('lists.tsx', { size: { width: 90, height: 160 } });
}
