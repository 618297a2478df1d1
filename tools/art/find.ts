/** `npx tsx tools/art/find.ts sword fire` lists the silhouettes whose names hold any of the words, and draws them. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import icons from '@iconify-json/game-icons/icons.json';
import { Resvg } from '@resvg/resvg-js';
import { icon } from '#content/art/draw/shapes';
import { ownSilhouettes } from '#content/art/draw/silhouettes';
import { root } from './build';

const words = process.argv.slice(2);
/**
 * A name matches if it contains at least one word, with case taken into account. Without words
 * nothing matches, so the message below is printed. A name present in both sets is listed once.
 */
const names = Object.keys({ ...icons.icons, ...ownSilhouettes }).filter((name) =>
  words.some((word) => name.includes(word)),
);
if (!names.length) {
  console.log('No silhouette has such a name. Try a shorter word.');
  process.exit();
}
console.log(names.join('  '));

const columns = 8;
const cell = 170;
/**
 * All matches are printed above, but only the first 200 are drawn. Cells fill rows of eight: index
 * 9 goes to column 1 of row 1, so its corner is at x = 170, y = 110.
 */
const cells = names.slice(0, 200).map((name, index) => {
  const [x, y] = [(index % columns) * cell, Math.floor(index / columns) * 110];
  return `${icon(name, x + cell / 2, y + 45, 70, '#efe2bd')}<text x="${x + cell / 2}" y="${y + 98}" font-size="12" text-anchor="middle" font-family="DejaVu Sans" fill="#9fb8ac">${name}</text>`;
});
/**
 * Nine cells need two rows, so the picture is 230 pixels high.
 */
const height = Math.ceil(cells.length / columns) * 110 + 10;
const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${columns * cell}" height="${height}"><rect width="100%" height="100%" fill="#16241f"/>${cells.join('')}</svg>`;
const out = join(root, 'shots/icons.png');
mkdirSync(join(root, 'shots'), { recursive: true });
writeFileSync(out, new Resvg(svg).render().asPng());
console.log(out);
