import { expect, it } from 'vitest';
import { arrange, cutConnection, enter, isOpen, layer, loseNextReply, me, open, refuseNext, takeTips } from '#play';
import { amountOf, give, pay } from '#realm/server/goods';
import { EStatusCode } from '@/core/constants/statusCode';
import { BagProto } from './bagData';

const ELIXIR = 1004;
const CASKET_OF_CHOICE = 1303;

/** The bag of a new player who owns nothing but these goods. */
async function bagWith(id: number, num: number) {
  await enter('new', { arrange: ({ data }) => (data.bag = {}) });
  await arrange((player) => give(player, [[id, num]]));
  return open('lyBag');
}

it('uses as many of an item as the player chooses', async () => {
  const bag = await bagWith(ELIXIR, 5);
  await bag.tap('pfItem');
  const detail = layer('lyItemDetail2');
  expect(detail.textOf('name')).toBe('Golden elixir');
  await detail.tap('sub');
  await detail.tap('sub');
  await detail.tap('useBtn');

  expect(isOpen('lyItemDetail2')).toBe(false);
  expect(bag.textOf('grid num')).toBe('2');
  expect(amountOf(me(), ELIXIR)).toBe(2);
});

it('opens a casket of choice only once something is chosen', async () => {
  const bag = await bagWith(CASKET_OF_CHOICE, 1);
  await bag.tap('pfItem');
  const casket = layer('lyItemDetailBox');
  await casket.tap('useBtn');
  expect(amountOf(me(), CASKET_OF_CHOICE)).toBe(1);

  await casket.tap('pfItem', 1);
  await casket.tap('useBtn');
  expect(layer('lyShowReward').textOf('name')).toBe('Star soul');
  expect(amountOf(me(), CASKET_OF_CHOICE)).toBe(0);
  await layer('lyShowReward').tap('ribbon');
  expect(isOpen('lyShowReward')).toBe(false);
});

it('says that a tab is empty, and closes', async () => {
  const bag = await bagWith(ELIXIR, 1);
  expect(bag.textOf('title')).toBe('Bag');
  await bag.tapText('Gear');
  expect(bag.texts).toContain('No Gear here yet');
  await bag.tap('btnClose');
  expect(isOpen('lyBag')).toBe(false);
});

it('keeps the item and tells the player when the realm refuses', async () => {
  const bag = await bagWith(ELIXIR, 5);
  await bag.tap('pfItem');
  refuseNext(BagProto.ITEM_USE, EStatusCode.NOT_ENOUGH_ITEM);
  await layer('lyItemDetail2').tap('useBtn');
  expect(takeTips()).toEqual([expect.stringMatching(/enough/i)]);
  expect(bag.textOf('grid num')).toBe('5');
});

it('catches up with the realm after a lost connection', async () => {
  const bag = await bagWith(ELIXIR, 5);
  await cutConnection(() => arrange((player) => pay(player, [[ELIXIR, 2]])));
  expect(bag.textOf('grid num')).toBe('3');

  await bag.tap('pfItem');
  loseNextReply(BagProto.ITEM_USE);
  await layer('lyItemDetail2').tap('useBtn');
  expect(bag.has('pfItem')).toBe(false);
});
