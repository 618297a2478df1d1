import { appendFileSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../lib/cachedBuild';

/** The licences of everything in the build. They must go wherever it is published. */
export const LICENSES = 'licenses.txt';

/** The bundler lists the packages whose code it bundles. This adds the pictures, and the font of `english.css`. */
export function completeLicenses(folder: string): void {
  const texts = ['node_modules/@fontsource/source-sans-3/LICENSE', 'content/art/CREDITS.md'].map((file) =>
    readFileSync(join(root, file), 'utf8'),
  );
  appendFileSync(join(folder, LICENSES), `\n## @fontsource/source-sans-3 (OFL-1.1)\n\n${texts.join('\n')}`);
}
