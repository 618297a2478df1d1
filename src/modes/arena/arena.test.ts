import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  cutConnection,
  enter,
  finishBattle,
  layer,
  me,
  open,
  refuseNext,
  requestsTo,
  skip,
  startAtLevel,
  takeTips,
  wait,
} from '#play';
import { give } from '#realm/server/goods';
import { placeOf } from '#realm/social/rankings';
import { EStatusCode } from '@/core/constants/statusCode';
import { ERankingType } from '@/core/constants/rankings';
import { LLArenaProto } from './arenaProto';

const LEVEL = 45;
const DUEL_LETTER = 2100001;
const place = () => placeOf(me(), ERankingType.LL);

async function enterArena(rich = false) {
  await enter(rich ? 'rich' : 'new', rich ? {} : { arrange: (player) => startAtLevel(player, LEVEL) });
  const hub = await open('lyLLArenaMain');
  await hub.tapText('Duels');
  return layer('lyLLArenaNormalMain');
}

it('leads from the hub to a duel, its result, the record and the chest', async () => {
  const arena = await enterArena();
  expect(arena.parts('rival')).toHaveLength(4);
  const before = place();
  for (const _ of [1, 2, 3]) {
    await arena.part('rival', 3).tap('btnDuel');
    if (alert.text) await alert.confirm();
    const result = await finishBattle();
    expect(result.text).toMatch(/Your rank among the duellists/);
    await result.tap('btnClose');
  }
  expect(arena.textOf('tries')).toBe('Free duels: 2');
  expect(place().score).not.toBe(before.score);

  await arena.tap('pfBaoXiangItem');
  expect(layer('lyShowReward').text).toContain('Renown');
  await layer('lyShowReward').tap('ribbon');
  await arena.tapText('Record');
  expect(arena.parts('duel')).toHaveLength(3);
});
