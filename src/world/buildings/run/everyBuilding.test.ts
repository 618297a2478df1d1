import { expect, it } from 'vitest';
import '#content/testing';
import { enter, isOpen, layer, me } from '#play';
import { npcOf } from '#realm/world/npcs.system';
import { EXlsName } from '@/game';
import { seed } from '@/battle/sim/random';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { enterBuilding, forgetBuildings, move, playOn, savedRun } from '../testing';

const MOST_MOVES = 80;

const buildings = getConfigByFilter(EXlsName.WORLD_BUILDING, ({ type }) => type !== EWorldBuildingType.TRANSMISSION);

it.each(buildings)('building $id can be played to its end by random choices', { timeout: 60_000 }, async ({ id }) => {
  await enter('rich', {
    arrange(player) {
      forgetBuildings(player);
      player.data.worldNpcs[id] = { isUnlock: true };
    },
  });
  const random = seed(id);
  await enterBuilding(id);
  for (let moves = 0; moves < MOST_MOVES && !isOpen('lyBuildingEventOver'); moves++) {
    await move((count) => Math.floor(random() * count));
    await playOn();
  }
  expect(layer('lyBuildingEventOver').textOf('verdict')).toBe('Journey’s End');
  await layer('lyBuildingEventOver').tap('btnClose');
  expect([isOpen('lyBuildingEventMain'), savedRun(id), npcOf(me(), id).isPass]).toEqual([false, undefined, true]);
});
