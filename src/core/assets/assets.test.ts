import { beforeEach, expect, it, vi } from 'vitest';
import { assets } from '@/engine/assets/assets';
import { registerKind } from '@/engine/assets/kinds';
import { Node } from '@/engine/node';
import { game } from '@/engine/game';
import { UIBase } from '@/ui/frame/base/uiBase';
import { eventDispatcher } from '../events/eventDispatcher';
import { commonAssetLoader } from '@/ui/frame/common/commonAssetLoader';
import { loader } from './loader';

/** The callbacks that complete pending loads, by path. */
const answers = new Map<string, () => void>();
registerKind('text', {
  load: ({ file }) => new Promise((resolve) => answers.set(file, () => resolve({ text: file }))),
  blank: () => ({ text: '' }),
});
const arrive = async (path: string) => {
  await vi.waitFor(() => expect(answers.has(path)).toBe(true), 10_000);
  answers.get(path)!();
  answers.delete(path);
  await new Promise((resolve) => setTimeout(resolve));
};
const isLoaded = (path: string) => !!assets.get(path, 'text');

const screen = () => {
  const node = new Node();
  game.root.addChild(node);
  return node.addComponent(UIBase);
};

beforeEach(() => {
  assets.reset();
  loader.clear();
});

it('an asset stays loaded as long as its screen, however often the screen loaded it', async () => {
  const [first, second] = [screen(), screen()];
  const got = vi.fn();
  for (const owner of [first, first, second]) owner.load('a', 'text', null, got);
  await arrive('a');
  expect([got.mock.calls.length, assets.refsOf(assets.get('a', 'text')!)]).toEqual([3, 2]);
  first.node.destroy();
  game.step();
  expect(isLoaded('a')).toBe(true);
  second.node.destroy();
  game.step();
  expect(isLoaded('a')).toBe(false);
});

it('nothing is freed during a load, and a destroyed screen gets no callback', async () => {
  const owner = screen();
  const got = vi.fn();
  owner.load('a', 'text', null, got);
  await arrive('a');
  owner.load('b', 'text', null, got);
  loader.load('c', 'text', null);
  owner.node.destroy();
  game.step();
  await arrive('b');
  expect([isLoaded('a'), isLoaded('b'), got.mock.calls.length]).toEqual([true, true, 1]);
  await arrive('c');
  expect([isLoaded('a'), isLoaded('b')]).toEqual([false, false]);
});

it('a destroyed screen destroys what it owns and receives no more events', () => {
  const owner = screen();
  const [list, kept] = [{ destroy: vi.fn() }, { destroy: vi.fn() }];
  owner.autoDestroy(list);
  owner.autoDestroy(kept);
  owner.autoDestroy(kept, true);
  const heard = vi.fn();
  owner.on(['global-game-hide', 'global-game-show'], heard);
  owner.node.destroy();
  eventDispatcher.dispatchEvent('global-game-hide');
  game.step();
  eventDispatcher.dispatchEvent('global-game-show');
  expect([
    list.destroy.mock.calls.length,
    kept.destroy.mock.calls.length,
    heard.mock.calls.length,
    owner.events.length,
  ]).toEqual([1, 0, 0, 0]);
});

it('a shared asset that is missing does not hold up the others', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const load = vi.spyOn(loader, 'load').mockImplementation((path, _type, _progress, callback) => {
    if (path.endsWith('equips')) callback?.(new Error('missing'), null);
    else callback?.(null, {} as never);
  });
  expect(commonAssetLoader.progress).toEqual({ cur: 0, max: 0 });
  commonAssetLoader.start();
  commonAssetLoader.check();
  const { cur, max } = commonAssetLoader.progress;
  expect([commonAssetLoader.finished, cur]).toEqual([true, max]);
  // What has failed gets another turn once the server answers.
  commonAssetLoader.start();
  expect(commonAssetLoader.progress).toEqual({ cur: max - 1, max });
  commonAssetLoader.check();
  expect(commonAssetLoader.finished).toBe(true);
  load.mockRestore();
});

it('shared assets that are fetched ahead stay loaded until their turn comes', async () => {
  commonAssetLoader.start();
  await commonAssetLoader.prefetch();
  assets.collect();
  expect(assets.get('sprite/atlas/items', 'atlas')).not.toBeNull();
});
