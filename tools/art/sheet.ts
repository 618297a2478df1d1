/**
 * `npx tsx tools/art/sheet.ts ATLAS [PART OF A NAME]` draws a built atlas's frames with their names, at one pixel per
 * unit and with nine-slices stretched, and prints the output file's name. It also accepts an image's path or a
 * backdrop's name.
 */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import type { AssetEntry, AssetIndex, AtlasFile, AtlasFrame } from '@/engine/assets/format';
import { scenes, type SceneLayer } from '#content/art/scenes/scenes';
import { frameBitmap } from './atlas';
import { assetFolder, buildArt, root } from './build';
import { decode, encodePng, type Bitmap } from './bitmap';

const sheetWidth = 1440;
const gap = 18;

await buildArt();
const [name = 'ui', part = ''] = process.argv.slice(2);
const index = JSON.parse(readFileSync(join(assetFolder, 'index.json'), 'utf8')) as AssetIndex;
const scene = (scenes as Record<string, SceneLayer[]>)[name];
const entry = (index.bundles.main[`sprite/atlas/${scene ? 'scene' : name}`] ?? index.bundles.main[name])?.[0];
if (!entry) {
  console.error(
    `Nothing is named "${name}". There are:\n${[...Object.keys(scenes), ...Object.keys(index.bundles.main)].join('\n')}`,
  );
  process.exit(1);
}
const out = join(root, 'shots', `art-${name.replaceAll('/', '-')}${part && `-${part}`}.png`);
mkdirSync(join(root, 'shots'), { recursive: true });
const svg = scene
  ? await sceneSheet(entry, scene)
  : entry.kind === 'atlas'
    ? await atlasSheet(entry)
    : await pictureSheet(entry);
writeFileSync(out, new Resvg(svg, { font: { loadSystemFonts: true } }).render().asPng());
console.log(out);

async function readAtlas({ file }: AssetEntry) {
  const atlas = JSON.parse(readFileSync(join(assetFolder, file), 'utf8')) as AtlasFile;
  return { atlas, pages: await Promise.all(atlas.images.map((page) => decode(join(assetFolder, page)))) };
}

async function dataOf(bitmap: Bitmap): Promise<string> {
  return `data:image/png;base64,${(await encodePng(bitmap)).toString('base64')}`;
}

/** A whole screen, as the client composes it. */
async function sceneSheet(atlasEntry: AssetEntry, layers: SceneLayer[]): Promise<string> {
  const { atlas, pages } = await readAtlas(atlasEntry);
  const parts: string[] = [];
  for (const { frame, x = 0, y = 0, width = 0, height = 0, opacity = 1, fill, edge } of layers) {
    const data = await dataOf(frameBitmap(pages, atlas.frames[frame]));
    const middle = edge === 'top' ? y + height / 2 : edge === 'bottom' ? 1440 - y - height / 2 : 720 - y;
    const place = fill
      ? 'width="720" height="1440"'
      : `x="${360 + x - width / 2}" y="${middle - height / 2}" width="${width}" height="${height}"`;
    parts.push(`<image ${place} opacity="${opacity}" preserveAspectRatio="none" xlink:href="${data}"/>`);
  }
  return sheet(720, 1440, parts.join(''));
}

async function atlasSheet(atlasEntry: AssetEntry): Promise<string> {
  const { atlas, pages } = await readAtlas(atlasEntry);
  let [x, y, line] = [gap, gap, 0];
  const parts: string[] = [];
  for (const [frameName, frame] of Object.entries(atlas.frames)) {
    if (!frameName.includes(part)) continue;
    // Figure parts are small shapes on a large canvas, so show only the trimmed area.
    const bitmap = frameBitmap(pages, { ...frame, trim: undefined });
    const [width, height] = shownSize(bitmap, frame, atlas.scale);
    const room = Math.max(width, frameName.length * 6.2);
    if (x + room > sheetWidth - gap) [x, y, line] = [gap, y + line + gap + 14, 0];
    const shown = frame.border
      ? stretch(bitmap, frame.border, Math.round(width * atlas.scale), Math.round(height * atlas.scale))
      : bitmap;
    parts.push(image(await dataOf(shown), x, y, width, height));
    parts.push(
      `<text x="${x}" y="${y + height + 12}" font-size="10" font-family="DejaVu Sans" fill="#9fb8ac">${frameName}</text>`,
    );
    x += room + gap;
    line = Math.max(line, height);
  }
  return sheet(sheetWidth, y + line + gap + 14, parts.join(''));
}

async function pictureSheet({ file, scale = 1 }: AssetEntry): Promise<string> {
  const bitmap = await decode(join(assetFolder, file));
  const [width, height] = [bitmap.width / scale, bitmap.height / scale];
  return sheet(width, height, image(await dataOf(bitmap), 0, 0, width, height));
}

/** Stretched frames are shown somewhat larger than they are stored. */
function shownSize(bitmap: Bitmap, { border }: AtlasFrame, scale: number): [number, number] {
  const [width, height] = [bitmap.width / scale, bitmap.height / scale];
  if (!border) return [width, height];
  const tall = height - (border[0] + border[2]) / scale;
  return [Math.max(200, width), tall > 12 && height < 100 && width > 44 ? height * 1.6 : height];
}

/** Applies nine-slice scaling as the client does. */
function stretch(
  from: Bitmap,
  [top, right, bottom, left]: [number, number, number, number],
  width: number,
  height: number,
): Bitmap {
  const source = (at: number, size: number, full: number, start: number, end: number) => {
    if (at < start) return at;
    if (at >= full - end) return size - (full - at);
    return start + Math.floor(((at - start) / (full - start - end)) * (size - start - end));
  };
  const to = { width, height, data: new Uint8Array(width * height * 4) };
  for (let y = 0; y < height; y++) {
    const row = source(y, from.height, height, top, bottom) * from.width;
    for (let x = 0; x < width; x++) {
      const at = (row + source(x, from.width, width, left, right)) * 4;
      to.data.set(from.data.subarray(at, at + 4), (y * width + x) * 4);
    }
  }
  return to;
}

function image(data: string, x: number, y: number, width: number, height: number) {
  return `<image x="${x}" y="${y}" width="${width}" height="${height}" xlink:href="${data}"/>`;
}

function sheet(width: number, height: number, inside: string) {
  return (
    `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" width="${width}" height="${height}">` +
    `<rect width="100%" height="100%" fill="#1f3630"/>${inside}</svg>`
  );
}
