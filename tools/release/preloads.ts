import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { AssetIndex, AtlasFile } from '@/engine/assets/format';

/** The atlases that the first two scenes draw. */
const FIRST_ATLASES = ['ui', 'scene', 'light', 'startup', 'people-seated'];
const FIRST_SCRIPTS = /^(start|skeletons|fonts)-.*\.js$/;
const FONT_SHEETS = /^fonts-.*\.css$/;
const LATIN_FONTS = /^(noto-sans-sc|philosopher)-latin-\d+-.*\.woff2$/;

/**
 * Names the first scenes' files in the page. The browser then requests them together, while the client would discover
 * them one round trip after another. The page also names the configuration archive that was built with it.
 */
export function addPreloads(folder: string, archive: string): void {
  const read = <T>(file: string) => JSON.parse(readFileSync(join(folder, 'assets', file), 'utf8')) as T;
  const named = (pattern: RegExp) => readdirSync(join(folder, 'assets')).filter((file) => pattern.test(file));
  const links = (files: string[], attributes: string) =>
    files.map((file) => `<link href="assets/${file}" ${attributes} crossorigin>`);

  const entries = read<AssetIndex>('index.json').bundles.main!;
  const atlases = FIRST_ATLASES.map((name) => entries[`sprite/atlas/${name}`]![0]!.file);
  const textures = atlases.flatMap((file) => read<AtlasFile>(file).images);
  const tags = [
    `<meta name="config-archive" content="${archive}">`,
    ...links(named(FIRST_SCRIPTS), 'rel="modulepreload"'),
    ...links(named(FONT_SHEETS), 'rel="preload" as="style"'),
    // The client's entry module activates these, so that they take no bandwidth from its code.
    '<template id="textures">',
    ...links([...textures, ...atlases], 'rel="preload" as="fetch"'),
    ...links(named(LATIN_FONTS), 'rel="preload" as="font"'),
    '</template>',
  ];
  const page = join(folder, 'index.html');
  writeFileSync(page, readFileSync(page, 'utf8').replace('</head>', `${tags.join('\n')}\n</head>`));
}
