import { expect, it } from 'vitest';
import { enter, isOpen, layer, open } from '#play';
import { give } from '#realm/server/goods';

const [LANTERN, THRESHOLD_STONE, CASKET] = [1101, 3002, 1302];

it('sells the item at once, and leads to its shop', async () => {
  await enter('rich');
  const source = await open('lyItemSource', { id: LANTERN, num: 0 });
  await source.tap('strip btn');
  await layer('lyShangHuiSelect').tap('max');
  await layer('lyShangHuiSelect').tap('btnGo');
  // The sold-out good has moved behind the one that is still on sale.
  expect([source.textOf('sellTipTxt', 0), source.textOf('sellTipTxt', 1)]).toEqual(['Weekly: 0/3', 'Daily: 3/3']);

  await source.tap('links btn');
  expect(isOpen('lyItemSource')).toBe(false);
  expect(layer('lyShangHuiMain').texts).toContain('Soul lantern');
});

it('offers a held casket until it is used up, and no closed shop', async () => {
  await enter('new', { arrange: (player) => give(player, [[CASKET, 1]]) });
  const source = await open('lyItemSource', { id: THRESHOLD_STONE });
  expect(source.textOf('links btn')).toBe('Closed');
  await source.tap('strip btn');
  await layer('lyItemDetailBox').tap('useBtn');
  await layer('lyShowReward').tap('ribbon');
  expect(source.has('strip')).toBe(false);

  await open('lyItemSource', { id: LANTERN });
  expect(source.textOf('head name')).toBe('Soul lantern');
});
