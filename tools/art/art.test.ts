/*
 * Tests the art pipeline from packing boxes, through drawing and encoding, to the files on disk.
 * The packing, spacing and encoding tests work in memory. The last two write into one temporary
 * folder, whose `memory` part carries over what earlier runs have made, so the steps that expect a
 * redraw or none depend on the calls before them. `readTest` and `middleOf` then check the result
 * by reading the written files back.
 */
import { mkdtemp, readdir, readFile, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import type { AssetIndex, AtlasFile } from '@/engine/assets/format';
import { atlas, picture, type Drawing, type Source } from '#content/art/source';
import { drawAtlas, frameBitmap } from './atlas';
import { pack } from './pack';
import { decode, encodePng, encodeWebp, type Bitmap } from './bitmap';
import { writeAssets } from './write';

/**
 * The random suffix keeps parallel runs apart. `afterAll` removes the folder with everything below
 * it.
 */
const folder = await mkdtemp(join(tmpdir(), 'art-'));
const folders = { assets: join(folder, 'assets'), memory: join(folder, 'memory') };
afterAll(() => rm(folder, { recursive: true }));

/**
 * `inset` leaves a transparent margin on each side: at 2, the filled part is 6 by 4 within 10 by
 * 8.
 */
const square = (fill: string, inset = 0, border?: number): Drawing => ({
  width: 10,
  height: 8,
  svg: `<rect x="${inset}" y="${inset}" width="${10 - 2 * inset}" height="${8 - 2 * inset}" fill="${fill}"/>`,
  ...(border ? { border } : {}),
});

it('packs without overlaps and starts another page when one is full', () => {
  // The remainders give varied sizes that are the same on every run, 10 to 99 wide and 10 to 79
  // high. Together they cover roughly 700,000 pixels, while a page of 512 by 512 holds 262,144.
  const boxes = Array.from({ length: 300 }, (_, index) => ({
    width: 10 + ((index * 37) % 90),
    height: 10 + ((index * 53) % 70),
  }));
  const { pages, placed } = pack(boxes, 512);
  expect(pages.length).toBeGreaterThan(1);
  // One counter for each pixel of a page; a count of 2 reveals an overlap.
  const taken = pages.map(({ width, height }) => new Uint8Array(width * height));
  boxes.forEach(({ width, height }, index) => {
    const { page, x, y } = placed[index];
    // This check must come before the counting: a box beyond the right edge would count into the
    // next row, and writes past the end of the array are silently dropped.
    expect(x + width <= pages[page].width && y + height <= pages[page].height).toBe(true);
    for (let row = y; row < y + height; row++)
      for (let column = x; column < x + width; column++) taken[page][row * pages[page].width + column]++;
  });
  expect(taken.every((page) => page.every((count) => count < 2))).toBe(true);
  expect(() => pack([{ width: 600, height: 5 }], 512)).toThrow('larger than a page');
});

it('leaves the room around a frame empty that it asks for', async () => {
  const light = { ...square('#ffffff', 2), room: 9 };
  const plates = Object.fromEntries(Array.from({ length: 20 }, (_, index) => [`plate${index}`, square('#ff0000')]));
  const { pages, file } = await drawAtlas(atlas('test', { ...plates, light }), () => undefined);
  const [x, y, width, height] = file.frames.light!.rect;
  // The byte offsets at which the rows of a window begin that reaches 9 pixels beyond the frame on
  // every side.
  const rows = Array.from({ length: height + 18 }, (_, row) => ((y - 9 + row) * pages[0]!.width + x - 9) * 4);
  // Keeps the nonzero opacity bytes. Every slice is a multiple of 4 bytes long, so `at % 4` still
  // finds the channel after joining. The count equals the frame's area only if the frame is filled
  // and the margin is empty.
  const visible = rows
    .flatMap((at) => [...pages[0]!.data.subarray(at, at + (width + 18) * 4)])
    .filter((_, at) => at % 4 === 3 && _);
  expect(visible).toHaveLength(width * height);
});

it('keeps opacity exactly and colours closely', async () => {
  // A gold gradient that fades out, with a thin line across.
  const [width, height] = [64, 48];
  // `at >> 2` is the pixel and `at % 4` its channel. Byte 5120 is pixel 1280, at x 0 and y 20, so
  // it gets the line's red, 250. Opacity falls from 255 to 67 and never reaches 0, so every pixel
  // has a visible colour to compare.
  const data = Uint8Array.from({ length: width * height * 4 }, (_, at) => {
    const [x, y] = [(at >> 2) % width, Math.floor((at >> 2) / width)];
    return [y === 20 ? 250 : 120 + x, y === 20 ? 225 : 80 + x, 60, 255 - y * 4][at % 4]!;
  });
  const drawn: Bitmap = { width, height, data };
  expect(differences(await decode(await encodePng(drawn)), drawn)).toEqual({ colour: 0, opacity: 0 });
  const { colour, opacity } = differences(
    await decode(await encodeWebp(drawn, (await encodePng(drawn)).length)),
    drawn,
  );
  expect(opacity).toBe(0);
  expect(colour).toBeLessThan(3);
});

it('writes atlases and pictures with their index, and draws again only what changed', async () => {
  // The two sources named "test" end up in one atlas, which is why `made` lists it once. Only the
  // gem's colour varies between builds.
  const build = (colour: string): Source[] => [
    atlas('test', { plate: square('#ff0000', 0, 3), gem: square(colour, 2) }, 2),
    atlas('test', { more: square('#0000ff') }, 2),
    picture('sprite/back', square('#00ff00'), 0.5),
  ];
  expect((await writeAssets(build('#00ff00'), folders, '')).made).toEqual(['sprite/atlas/test', 'sprite/back']);
  expect((await writeAssets(build('#00ff00'), folders, '')).made).toEqual([]);
  const first = await readTest();
  // Measures are multiplied by the atlas's scale of 2: the border of 3 becomes 6, and the gem's
  // filled 6 by 4 becomes 12 by 8, at offset 4 in a full size of 20 by 16.
  expect(first.frames.plate.border).toEqual([6, 6, 6, 6]);
  expect(first.frames.gem).toMatchObject({
    rect: [expect.anything(), expect.anything(), 12, 8],
    trim: { size: [20, 16], offset: [4, 4] },
  });
  expect(first.index.bundles.main['sprite/back']).toMatchObject([{ kind: 'picture', scale: 0.5 }]);

  // A new gem colour redraws the whole atlas but not the picture. The other frames must come
  // through unchanged.
  expect((await writeAssets(build('#ffff00'), folders, '')).made).toEqual(['sprite/atlas/test']);
  const second = await readTest();
  expect(middleOf(second, 'gem')).toEqual([255, 255, 0, 255]);
  expect(middleOf(second, 'plate')).toEqual([255, 0, 0, 255]);
  expect(middleOf(second, 'more')).toEqual([0, 0, 255, 255]);
  expect((await readdir(folder, { recursive: true })).filter((file) => file.endsWith('.part'))).toEqual([]);
});

it('keeps the first of two frames with the same name and reports the clash', async () => {
  // A clash is reported in `problems` and does not throw; the white gem from the first source is
  // kept.
  const twice = [atlas('test', { gem: square('#ffffff') }), atlas('test', { gem: square('#000000') })];
  expect((await writeAssets(twice, folders, '')).problems).toEqual(['sprite/atlas/test has two frames "gem"']);
  expect(middleOf(await readTest(), 'gem')).toEqual([255, 255, 255, 255]);
});

async function readTest() {
  const index = JSON.parse(await readFile(join(folders.assets, 'index.json'), 'utf8')) as AssetIndex;
  const { frames, images } = JSON.parse(
    await readFile(join(folders.assets, index.bundles.main['sprite/atlas/test'][0].file), 'utf8'),
  ) as AtlasFile;
  // Decodes the first page only, so the test atlas has to fit on one.
  return { index, frames, pages: [await decode(join(folders.assets, images[0]))] };
}

function middleOf({ frames, pages }: Awaited<ReturnType<typeof readTest>>, name: string): number[] {
  const { width, height, data } = frameBitmap(pages, frames[name]);
  // Needs an even width and height to hit a whole pixel: 12 by 8 gives pixel 4 × 12 + 6 = 54, byte
  // 216.
  const at = ((height / 2) * width + width / 2) * 4;
  return [...data.subarray(at, at + 4)];
}

/** The mean difference of a colour value, and the greatest one in opacity. */
function differences(one: Bitmap, other: Bitmap): { colour: number; opacity: number } {
  let [sum, opacity] = [0, 0];
  one.data.forEach((value, at) => {
    const difference = Math.abs(value - other.data[at]!);
    if (at % 4 === 3) opacity = Math.max(opacity, difference);
    else sum += difference;
  });
  // Three of every four bytes are colour, so the sum is divided by that share. The mean tolerates
  // small scattered errors, whereas the maximum for opacity lets a single wrong pixel show.
  return { colour: sum / ((one.data.length * 3) / 4), opacity };
}
