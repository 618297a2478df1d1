import { expect, it } from 'vitest';
import { enter, isOpen, layer, open, wait } from '#play';
import { give } from '#realm/server/goods';
import { EXlsName, gui, gxls } from '@/game';
import { isMainTab } from '@/core/constants/layers';
import { uiLink } from '@/shell/links/uiLink';
import { gotoItemSource } from '../cells/showItemDetail';
import { EShopId } from '../shop/shopTypes';
import { stripOf } from './sourceStrip';

const [LANTERN, THRESHOLD_STONE, CASKET] = [1101, 3002, 1302];

it('sells the item at once, and leads to its shop', async () => {
  await enter('rich');
  const source = await open('lyItemSource', { id: LANTERN });
  await source.tap('strip btn');
  await layer('lyShangHuiSelect').tap('max');
  await layer('lyShangHuiSelect').tap('btnGo');
  // The sold-out good has moved behind those that are still on sale.
  expect(source.textOf('sellTipTxt', 0)).toBe('Weekly: 0/3');
  expect(stripOf(LANTERN).at(-1)?.shopId).toBe(EShopId.SHOP1);

  await source.tap('links btn');
  expect(isOpen('lyItemSource')).toBe(false);
  expect(layer('lyShangHuiMain').texts).toContain('Soul lantern');
});

it('shows what the player holds, not what a cost asks for', async () => {
  await enter('new');
  const cost = { id: LANTERN, num: 99 };
  gotoItemSource(cost);
  await wait(1);
  expect(layer('lyItemSource').textOf('owned num')).toBe('10');
});

it('opens the screen of every source with nothing but the item', async () => {
  await enter('rich');
  const items = Object.values(gxls.getter.getConfigByName(EXlsName.GLOBAL_ITEM)!);
  const sources = new Map(items.flatMap(({ id, link = [] }) => link.map((source) => [Number(source), id] as const)));
  const closed: number[] = [];
  for (const [link, id] of sources) {
    const { key } = gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, link)!;
    // The tabs of the main screen are no layers, and some activities don't run at present.
    if (isMainTab(key) || !uiLink.checkLink(link)) continue;
    uiLink.open(link, undefined, { id });
    await wait(0.5);
    if (!gui.checkLayer(key)) closed.push(link);
    gui.closeLayer('all');
  }
  expect(closed).toEqual([]);
});

it('offers a held casket until it is used up, and no closed shop', async () => {
  await enter('new', { arrange: (player) => give(player, [[CASKET, 1]]) });
  const source = await open('lyItemSource', { id: THRESHOLD_STONE });
  expect(source.textOf('links btn')).toBe('Closed');
  await source.tap('strip btn');
  expect(layer('lyItemDetailBox').texts).toEqual(expect.arrayContaining(['8.0%', 'Threshold stone']));
  await layer('lyItemDetailBox').tap('useBtn');
  await layer('lyShowReward').tap('ribbon');
  expect(source.has('strip')).toBe(false);

  await open('lyItemSource', { id: LANTERN });
  expect(source.textOf('head name')).toBe('Soul lantern');
});
