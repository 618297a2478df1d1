import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import type { AssetIndex, AtlasFile } from '@/engine/assets/format';
import { atlas, picture, type Drawing, type Source } from '#content/art/source';
import { frameBitmap } from './atlas';
import { pack } from './pack';
import { decodePng, encodePng } from './png';
import { writeAssets } from './write';

const folder = await mkdtemp(join(tmpdir(), 'art-'));
afterAll(() => rm(folder, { recursive: true }));

const square = (fill: string, inset = 0, border?: number): Drawing => ({
  width: 10,
  height: 8,
  svg: `<rect x="${inset}" y="${inset}" width="${10 - 2 * inset}" height="${8 - 2 * inset}" fill="${fill}"/>`,
  ...(border ? { border } : {}),
});

it('packs without overlaps and starts another page when one is full', () => {
  const boxes = Array.from({ length: 300 }, (_, index) => ({ width: 10 + ((index * 37) % 90), height: 10 + ((index * 53) % 70) }));
  const { pages, placed } = pack(boxes, 512);
  expect(pages.length).toBeGreaterThan(1);
  const taken = pages.map(({ width, height }) => new Uint8Array(width * height));
  boxes.forEach(({ width, height }, index) => {
    const { page, x, y } = placed[index];
    expect(x + width <= pages[page].width && y + height <= pages[page].height).toBe(true);
    for (let row = y; row < y + height; row++) for (let column = x; column < x + width; column++) taken[page][row * pages[page].width + column]++;
  });
  expect(taken.every((page) => page.every((count) => count < 2))).toBe(true);
  expect(() => pack([{ width: 600, height: 5 }], 512)).toThrow('larger than a page');
});

it.each([255, 90])('keeps every pixel of a picture file (opacity %i)', async (opacity) => {
  const data = Uint8Array.from({ length: 31 * 17 * 4 }, (_, index) => (index % 4 === 3 ? opacity : (index * index) % 251));
  expect(decodePng(await encodePng({ width: 31, height: 17, data }))).toEqual({ width: 31, height: 17, data });
});

it('writes atlases and pictures with their index, and draws again only what changed', async () => {
  const build = (colour: string): Source[] => [
    atlas('test', { plate: square('#ff0000', 0, 3), gem: square(colour, 2) }),
    atlas('test', { more: square('#0000ff') }),
    picture('sprite/back', square('#00ff00'), 0.5),
  ];
  expect((await writeAssets(build('#00ff00'), folder, '')).made).toEqual(['sprite/atlas/test', 'sprite/back']);
  expect((await writeAssets(build('#00ff00'), folder, '')).made).toEqual([]);
  const first = await readTest();
  expect(first.frames.plate.border).toEqual([6, 6, 6, 6]);
  expect(first.frames.gem).toMatchObject({ rect: [expect.anything(), expect.anything(), 12, 8], trim: { size: [20, 16], offset: [4, 4] } });
  expect(first.index.bundles.main['sprite/back']).toMatchObject([{ kind: 'picture', scale: 0.5 }]);

  expect((await writeAssets(build('#ffff00'), folder, '')).made).toEqual(['sprite/atlas/test']);
  const second = await readTest();
  expect(middleOf(second, 'gem')).toEqual([255, 255, 0, 255]);
  expect(middleOf(second, 'plate')).toEqual([255, 0, 0, 255]);
  expect(middleOf(second, 'more')).toEqual([0, 0, 255, 255]);
  expect((await readdir(folder)).filter((file) => file.endsWith('.part'))).toEqual([]);
});

it('keeps the first of two frames with one name and tells', async () => {
  const twice = [atlas('test', { gem: square('#ffffff') }), atlas('test', { gem: square('#000000') })];
  expect((await writeAssets(twice, folder, '')).problems).toEqual(['sprite/atlas/test has two frames "gem"']);
  expect(middleOf(await readTest(), 'gem')).toEqual([255, 255, 255, 255]);
});

async function readTest() {
  const index = JSON.parse(await readFile(join(folder, 'index.json'), 'utf8')) as AssetIndex;
  const { frames, images } = JSON.parse(await readFile(join(folder, index.bundles.main['sprite/atlas/test'][0].file), 'utf8')) as AtlasFile;
  return { index, frames, pages: [decodePng(await readFile(join(folder, images[0])))] };
}

function middleOf({ frames, pages }: Awaited<ReturnType<typeof readTest>>, name: string): number[] {
  const { width, height, data } = frameBitmap(pages, frames[name]);
  const at = ((height / 2) * width + width / 2) * 4;
  return [...data.subarray(at, at + 4)];
}
