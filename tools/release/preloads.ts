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
 * them one round trip after another.
 */
export function addPreloads(folder: string): void {
  const read = <T>(file: string) => JSON.parse(readFileSync(join(folder, 'assets', file), 'utf8')) as T;
  const named = (pattern: RegExp) => readdirSync(join(folder, 'assets')).filter((file) => pattern.test(file));
  const links = (files: string[], attributes: string) =>
    files.map((file) => `<link href="assets/${file}" ${attributes} crossorigin>`);

  const entries = read<AssetIndex>('index.json').bundles.main!;
  const atlases = FIRST_ATLASES.map((name) => entries[`sprite/atlas/${name}`]![0]!.file);
  const pictures = atlases.flatMap((file) => read<AtlasFile>(file).images.map((image) => `assets/${image}`));
  const tags = [
    ...links(named(FIRST_SCRIPTS), 'rel="modulepreload"'),
    ...links(named(FONT_SHEETS), 'rel="preload" as="style"'),
    // These take no bandwidth from the code.
    ...links(atlases, 'rel="preload" as="fetch" fetchpriority="low"'),
    ...links(named(LATIN_FONTS), 'rel="preload" as="font" fetchpriority="low"'),
    // Not as links: the body of a preloaded picture of 640 kB once never reached the client, which stood still.
    `<meta name="first-pictures" content="${pictures.join(' ')}">`,
    `<script>\n${readFileSync(join(import.meta.dirname, 'firstScene.js'), 'utf8')}</script>`,
  ];
  const page = join(folder, 'index.html');
  writeFileSync(page, readFileSync(page, 'utf8').replace('</head>', `${tags.join('\n')}\n</head>`));
}
