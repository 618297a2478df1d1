import { expect, it, vi } from 'vitest';
import { arrange, closeAll, enter, isOpen, layer, me, open, wait } from '#play';
import { amountOf, give } from '#realm/server/goods';
import { cardMgr } from '@/cards/cardMgr';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { ESpecialRewardType, EXlsName, getTxt, type Goods, gui, gxls, showRewardsByLY, UIEvent } from '@/game';
import { part } from '@/ui';
import { EBagUseType, ITEM_DETAIL_TYPE } from '../itemTypes';
import { LyShowReward } from '../rewards/lyShowReward';
import { boxOdds, poolOdds } from './odds';

it.each([
  [[1, 1, 1], [33.33, 33.33, 33.33], ['33.3%', '33.3%', '33.3%']],
  [[1, 2], [33.33, 66.66], ['33.3%', '66.7%']],
  [[1, 7], [12.5, 87.5], ['12.5%', '87.5%']],
  [[57, 43], [57, 43], ['57.0%', '43.0%']],
  [[0], [0], ['0.0%']],
])('turns the weights %j into odds', (weights, ofPool, ofBox) => {
  const pool = weights.map((weight): Goods => [201, 1, weight]);
  expect([poolOdds(pool), boxOdds(pool)]).toEqual([ofPool, ofBox]);
}); // prettier-ignore

it("shows the player's rank with the rewards of its band, on the tabs that have one", async () => {
  await enter('rich');
  const data = [
    { rankMin: 1, rankMax: 3, reward: 1301 },
    { rankMin: 4, rankMax: 9999, reward: 1303 },
  ];
  const popup = await open('lyRewardsPopup', {
    data: [
      { tabTxt: 'Solo', data, myRank: 7 },
      { tabTxt: 'Sect', data },
    ],
  });
  expect(popup.part('myItem').texts).toEqual(['7', '300', '5', '1']);
  expect(popup.texts).toContain('4+');
  await popup.tapText('Sect');
  expect(popup.has('myItem')).toBe(false);
});

it('names a card among the rewards, and calls back once when two rows close', async () => {
  await enter('rich');
  const { uniqueId } = formationMgr.get(EFormationType.DEFAULT)[0]!;
  showRewardsByLY([uniqueId], ESpecialRewardType.CARD);
  await wait(0.5);
  const card = gxls.getter.getByIdAndName('txtCard', cardMgr.getCardByUuid(uniqueId)!.id);
  expect(layer('lyShowReward').textOf('name')).toBe(card!.name);
  gui.closeLayer('lyShowReward');

  const closeCB = vi.fn();
  const rows = await open('lyShowReward2', { items1: [], items2: [{ id: 201, num: 5 }], closeCB });
  await rows.tap('ribbon');
  expect([closeCB.mock.calls.length, isOpen('lyShowReward2')]).toEqual([1, false]);
});

it('adds rewards that arrive while others are shown or the pop-up is still loading', async () => {
  await enter('new');
  showRewardsByLY([[201, 5]]);
  showRewardsByLY([[202, 5]]);
  await wait(0.5);
  showRewardsByLY([[203, 5]]);
  await wait(0.5);
  showRewardsByLY([[203, 5]]);
  await wait(0.5);
  expect(layer('lyShowReward').texts.filter((text) => text === '5')).toHaveLength(4);
  const events = vi.spyOn(eventDispatcher, 'dispatchEvent');
  const rewards = layer('lyShowReward');
  part(rewards.node, '.', LyShowReward).scheduleOnce(() => showRewardsByLY([[201, 7]]), 0.15);
  await rewards.tap('ribbon');
  // The new ones came while it closed, so it stays open for them alone.
  expect(rewards.texts).toContain('7');
  expect(events).toHaveBeenCalledWith(UIEvent.CENTER_TIP_XIUWEI, { type: 1, upNum: 10 });
});

it('returns the picked choice', async () => {
  await enter('rich');
  const callback = vi.fn();
  const dialog = await open('lySelectItem', {
    items: [
      [201, 1],
      [202, 1],
    ],
    defaultIdx: -1,
    callback,
  });
  await dialog.tap('pfItem', 1);
  await dialog.tap('btnOK');
  expect(callback.mock.calls).toEqual([[1]]);
});

it('confirms a cost only once the player can pay it', async () => {
  await enter('new');
  const okCb = vi.fn();
  const dialog = await open('lyOperatorResource', { resourceId: 1202, consumeNum: 3, okCb });
  await dialog.tap('btnOK');
  await layer('lyItemSource').tap('btnClose');
  expect(okCb).not.toHaveBeenCalled();
  await arrange((player) => give(player, [[1202, 3]]));
  await dialog.tap('btnOK');
  expect([okCb.mock.calls.length, isOpen('lyOperatorResource')]).toEqual([1, false]);
});

it('gives what was chosen under a camp tab of a casket', async () => {
  await enter('new', { arrange: (player) => give(player, [[1304, 1]]) });
  const casket = await open('lyItemDetailBox', { id: 1304, num: 1, detailType: ITEM_DETAIL_TYPE.BAG });
  await casket.tap('HUO');
  await casket.tap('pfItem');
  await casket.tap('btnInfo');
  gui.closeLayer('lyItemDetail2');
  await casket.tap('useBtn');
  const [fragment] = gxls.getter.getRewardById(1304)!.find(([id]) => amountOf(me(), id))!;
  expect(gxls.getter.getByIdAndName('globalItem', fragment)!.campType).toBe(4);
});

it.each([
  [ESpecialRewardType.SHEN_QI, EXlsName.SHEN_QI],
  [ESpecialRewardType.LING_BAO, EXlsName.LING_BAO],
] as const)('names a treasure of the kind %i that the player lacks, and opens its details', async ($type, table) => {
  await enter('new');
  const [row] = Object.values<{ id: number; name: number }>(gxls.getter.getConfigByName(table)!);
  const name = getTxt(EXlsName.TXT_ITEM, row.name);
  const popUp = await open('lyShowReward', { items: [{ id: row.id, num: -1, $type }] });
  expect(popUp.texts).toContain(name);
  await popUp.tap('pfItem');
  expect(layer('lyItemDetail2').text).toContain(name);
});

it('keeps the button of every box on the screen, however much the box may hold', async () => {
  await enter('rich');
  const boxes = Object.values(gxls.getter.getConfigByName(EXlsName.GLOBAL_ITEM)!).filter(
    ({ effect }) => effect === EBagUseType.RANDOM_GIFT || effect === EBagUseType.SPECIAL_GIFT,
  );
  const outOfSight: number[] = [];
  for (const { id } of boxes) {
    const box = await open('lyItemDetailBox', { id, num: 1, detailType: ITEM_DETAIL_TYPE.BAG });
    if (box.part('useBtn').node.worldBounds().y < 0) outOfSight.push(id);
    closeAll();
  }
  expect(outOfSight).toEqual([]);
});
