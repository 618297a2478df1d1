import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Sprite } from '../draw/sprite';
import { game } from '../game';
import { Node } from '../node';
import { assets } from './assets';
import { downloads, inTurn, setFiles, Unreachable, WebFiles, type Files } from './files';
import type { AssetIndex, AtlasFile } from './format';
import type { SpriteAtlas } from './spriteAtlas';
import type { SpriteFrame } from './spriteFrame';

const atlas = (name: string): AtlasFile => ({
  images: [`${name}.png`],
  scale: 2,
  frames: {
    [name]: { rect: [10, 20, 60, 40], trim: { size: [100, 80], offset: [20, 0] } },
    line: { rect: [0, 0, 8, 8], border: [2, 2, 2, 2] },
  },
});

const index: AssetIndex = {
  bundles: {
    main: {
      'sprite/atlas/a': [{ kind: 'atlas', uuid: 'id-a', file: 'a' }],
      'sprite/atlas/b': [{ kind: 'atlas', uuid: 'id-b', file: 'b' }],
      'sprite/atlas/alsoA': [{ kind: 'atlas', uuid: 'id-a', file: 'a' }],
      title: [{ kind: 'json', uuid: 'id-title', file: 'title-zh' }],
    },
    i18n_en: { 'title-en': [{ kind: 'json', uuid: 'id-title-en', file: 'title-en' }] },
  },
};

/** Pending downloads, which the test completes by hand. */
const due = new Map<string, () => void>();
const files: Files = {
  index: () => Promise.resolve(index),
  json: (file) => new Promise((resolve) => due.set(file, () => resolve(file.length === 1 ? atlas(file) : { file }))),
  text: () => Promise.resolve(''),
  image: () => Promise.resolve(null),
  url: (file) => file,
};
const arrive = async (file: string) => {
  await vi.waitFor(() => expect(due.has(file)).toBe(true), 10_000);
  due.get(file)!();
  due.delete(file);
  await new Promise((resolve) => setTimeout(resolve));
};

beforeEach(() => {
  assets.reset();
  setFiles(files);
});
afterEach(() => {
  assets.replacement = (uuid) => uuid;
});

test('an asset is loaded once for all callers and freed with its last reference', async () => {
  const [first, second, progress] = [vi.fn(), vi.fn(), vi.fn()];
  assets.load('sprite/atlas/a', 'atlas', first, progress);
  assets.load('sprite/atlas/alsoA', 'atlas', second);
  await arrive('a');
  const loaded = first.mock.lastCall![1] as SpriteAtlas;
  expect(second).toHaveBeenCalledWith(null, loaded);
  expect(progress).toHaveBeenLastCalledWith(2, 2);
  expect([assets.uuidOf(loaded), assets.getByUuid('id-a'), assets.count]).toEqual(['id-a', loaded, 1]);
  expect(loaded.frame('a')).toMatchObject({
    size: { width: 50, height: 40 },
    trim: { x: 10, y: 0, width: 30, height: 20 },
  });

  let atOnce = false;
  assets.load('sprite/atlas/a', 'atlas', () => (atOnce = true));
  expect(atOnce).toBe(true);
  assets.addRef(loaded);
  assets.addRef('id-a');
  assets.release('id-a');
  assets.collect();
  expect(assets.get('sprite/atlas/a', 'atlas')).toBe(loaded);
  assets.release(loaded);
  assets.release(loaded);
  expect([assets.get('sprite/atlas/a', 'atlas'), assets.count]).toEqual([null, 0]);
});

test('an asset can be released while other callers still wait for it', async () => {
  const got = vi.fn();
  assets.load('sprite/atlas/a', 'atlas', (_error, loaded) => {
    assets.addRef(loaded!);
    assets.release(loaded!);
  });
  assets.load('sprite/atlas/a', 'atlas', (_error, loaded) => got(assets.get('sprite/atlas/a', 'atlas') === loaded));
  await arrive('a');
  expect([got.mock.lastCall, assets.count]).toEqual([[true], 0]);
});

test('a localised asset replaces the original in the current language', async () => {
  assets.replacement = (uuid) => (uuid === 'id-title' ? 'id-title-en' : uuid);
  await new Promise((resolve) => assets.openBundle('i18n_en', resolve));
  assets.load('title', 'json');
  await arrive('title-en');
  expect(assets.get('title', 'json')).toEqual({ json: { file: 'title-en' } });
  expect(assets.uuidOf(assets.get('title', 'json')!)).toBe('id-title');
});

test('a sprite shows the last requested frame and holds no other asset', async () => {
  const node = new Node();
  game.root.addChild(node);
  const sprite = node.addComponent(Sprite, { frame: 'a:a' });
  sprite.frame = 'b:b';
  await arrive('b');
  await arrive('a');
  expect([sprite.shownFrame?.name, node.width]).toEqual(['b', 50]);
  expect(['a', 'b'].map((name) => assets.refsOf(`id-${name}`))).toEqual([0, 1]);

  sprite.frame = 'a:line';
  expect((sprite.shownFrame as SpriteFrame).border).toEqual([1, 1, 1, 1]);
  expect(assets.get('sprite/atlas/b', 'atlas')).toBe(null);
  node.destroy();
  game.step();
  expect(assets.count).toBe(0);
});

test('an asset that arrives for a destroyed sprite is freed by the next collection', async () => {
  const node = new Node();
  node.addComponent(Sprite, { frame: 'a:a' });
  node.destroy();
  game.step();
  await arrive('a');
  expect([assets.count, assets.refsOf('id-a')]).toEqual([1, 0]);
  assets.collect();
  expect(assets.count).toBe(0);
});

test('downloads queue, and are tried again after a broken connection but not after a refusal', async () => {
  vi.useFakeTimers();
  const open = new Set<string>();
  let most = 0;
  const asked: string[] = [];
  vi.stubGlobal('fetch', async (url: string) => {
    asked.push(url);
    open.add(url);
    most = Math.max(most, open.size);
    await new Promise((resolve) => setTimeout(resolve, 10));
    open.delete(url);
    if (url === 'shaky' && asked.filter((one) => one === url).length < 3) throw new TypeError('connection lost');
    return new Response('{}', { status: url === 'gone' ? 404 : 200 });
  });
  downloads.limit = 2;
  const web = new WebFiles('');
  const results = Promise.allSettled(['shaky', 'gone', 'x', 'y', 'z'].map((file) => web.json(file)));
  await vi.advanceTimersByTimeAsync(5000);
  expect((await results).map(({ status }) => status)).toEqual([
    'fulfilled',
    'rejected',
    'fulfilled',
    'fulfilled',
    'fulfilled',
  ]);
  await expect(web.json('gone')).rejects.toThrow('404');
  expect([most, asked.filter((url) => url === 'shaky').length, asked.filter((url) => url === 'gone').length]).toEqual([
    2, 3, 1,
  ]);
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a lowered limit also holds for downloads that were queued before', async () => {
  downloads.limit = 3;
  const open: (() => void)[] = [];
  const all = Array.from({ length: 6 }, () => inTurn(() => new Promise<void>((end) => open.push(end))));
  downloads.limit = 1;
  const counts: number[] = [];
  for (const load of all) {
    counts.push(open.length);
    open.shift()!();
    await load;
    await Promise.resolve();
  }
  expect(counts).toEqual([3, 2, 1, 1, 1, 1]);
});

test('while the connection is lost, a scene fails to load, and a sprite asks for its picture again', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  let isOnline = false;
  setFiles({
    ...files,
    index: async () => {
      if (isOnline) return index;
      throw new Unreachable('connection lost');
    },
    json: async (file) => atlas(file),
  });
  const loadScene = () => new Promise((resolve) => assets.load('scene/scupdate', 'prefab', resolve));
  const sprite = new Node().addComponent(Sprite);
  vi.useFakeTimers();
  sprite.frame = 'sprite/atlas/a:line';
  await vi.advanceTimersByTimeAsync(1000);
  isOnline = true;
  await vi.advanceTimersByTimeAsync(5000);
  vi.useRealTimers();
  expect(sprite.shownFrame?.name).toBe('line');
  assets.reset();
  isOnline = false;
  expect(await loadScene()).toBeInstanceOf(Unreachable);
  isOnline = true;
  expect(await loadScene()).toBeNull();
  warn.mockRestore();
});
