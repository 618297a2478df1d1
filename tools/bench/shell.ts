/** Measures the cost of the idle main screen. */
import type { Figure } from '../bench';
import { measureInPage } from '../lib/benchPage';

export default async function shell(): Promise<Figure[]> {
  return measureInPage('shell.ts', { prefab: 'scmain' });
}
